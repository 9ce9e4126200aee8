import { StyleSheet, Text, TextInput, View } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { ScannedBarcode, CodeState } from './ArrivalBarcodeCache';

const faces: Record<CodeState, { icon: GlyphName; color: string }> = {
  0: { icon: 'shizhong', color: colours.label },
  1: { icon: 'yitongguo', color: '#3382EE' },
  2: { icon: 'weitongguo', color: '#FF5400' },
};

interface CodeRowProps {
  code: ScannedBarcode;
  /** The server is being asked about it. */
  isWaiting: boolean;
  /** What the user has made of it so far, while he corrects it. */
  typed?: string;
  onType(text: string): void;
  onConfirm(): void;
  onCancel(): void;
  onRetry(): void;
  onDelete(): void;
}

/** A door that was scanned. The user can correct a code that the server refused. */
export const CodeRow = ({ code: { code, type }, isWaiting, typed, ...on }: CodeRowProps) => {
  const { icon, color } = faces[type];
  const button = (name: GlyphName, label: string, press: () => void, tone: string = colours.label) => (
    <Touch aria-label={`${label}${code}`} onPress={press} style={styles.button}>
      <IconFont name={name} size={18} color={tone} />
    </Touch>
  );
  if (typed !== undefined) {
    return (
      <View style={[styles.row, styles.edited]}>
        <IconFont name={icon} size={16} color={color} />
        <TextInput
          autoFocus
          maxLength={18}
          placeholder="请输入条码"
          placeholderTextColor={colours.hint}
          value={typed}
          onChangeText={(text) => on.onType(text.trim())}
          onSubmitEditing={on.onConfirm}
          style={[styles.code, styles.input]}
        />
        {button('check-circle', '保存', on.onConfirm, colours.green)}
        {button('shanchuguanbicha', '取消修改', on.onCancel)}
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <IconFont name={icon} size={16} color={color} />
      <Text style={[styles.code, type === 2 && { color }]}>{code}</Text>
      {isWaiting && <Text style={text.note}>查询中…</Text>}
      {type === 0 && !isWaiting && <RowButton text="重试" onPress={on.onRetry} />}
      {type === 2 && button('edit', '修改', () => on.onType(code), colours.blue)}
      {!isWaiting && button('delete1', '删除', on.onDelete)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    marginBottom: 1,
    paddingLeft: 12,
    paddingRight: 4,
    backgroundColor: colours.white,
  },
  edited: { borderWidth: 1, borderColor: '#FF5400' },
  code: { ...text.value, flex: 1, minWidth: 0 },
  input: { ...text.input, height: 44, padding: 0 },
  button: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
});
