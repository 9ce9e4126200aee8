import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { CodeRow } from '../../kit/CodeRow';
import type { ScannedBarcode, CodeState } from './ArrivalBarcodeCache';

const faces: Record<CodeState, { icon: GlyphName; color: string }> = {
  0: { icon: 'shizhong', color: colours.label },
  1: { icon: 'yitongguo', color: '#3382EE' },
  2: { icon: 'weitongguo', color: '#FF5400' },
};

type Ties = 'typed' | 'onType' | 'onConfirm' | 'onCancel';

interface ArrivalCodeRowProps extends Pick<ComponentProps<typeof CodeRow>, Ties> {
  code: ScannedBarcode;
  /** The server is being asked about it. */
  isWaiting: boolean;
  onRetry(): void;
  onDelete(): void;
}

/** A door that was scanned. The user can correct a code that the server refused. */
export const ArrivalCodeRow = ({
  code: { code, type },
  isWaiting,
  onRetry,
  onDelete,
  ...edit
}: ArrivalCodeRowProps) => {
  const { icon, color } = faces[type];
  return (
    <CodeRow
      {...edit}
      code={code}
      color={type === 2 ? color : undefined}
      mark={<IconFont name={icon} size={16} color={color} />}
      input={{ placeholder: '请输入条码', maxLength: 18 }}
      mayCorrect={type === 2}
      onDelete={isWaiting ? undefined : onDelete}
    >
      {isWaiting && <Text style={styles.waiting}>查询中…</Text>}
      {type === 0 && !isWaiting && <RowButton text="重试" onPress={onRetry} />}
    </CodeRow>
  );
};

// Where the mark that deletes would end.
const styles = StyleSheet.create({ waiting: { ...text.note, marginRight: 8 } });
