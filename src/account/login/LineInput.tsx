import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ClearMark } from '@/ui/marks/ClearMark';
import { text } from '@/ui/text';

export interface LineInputProps extends Omit<TextInputProps, 'style'> {
  value: string;
  onChangeText(text: string): void;
  title?: string;
  /** Empties the field alone where this is left out. */
  onClear?(): void;
  /** Lets the user look at a masked text. */
  canShow?: boolean;
  /** Stands at the right end of the line. */
  children?: ReactNode;
}

/** A line of the login and its forms. Its marks empty it and show what is masked. */
export function LineInput({ title, onClear, canShow, secureTextEntry, children, ...input }: LineInputProps) {
  const [showPwd, setShowPwd] = useState(false);
  const { value, onChangeText } = input;
  return (
    <View style={styles.place}>
      <View style={styles.line}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        <TextInput
          placeholderTextColor={colours.hint}
          underlineColorAndroid="transparent"
          autoCapitalize="none"
          autoCorrect={false}
          {...input}
          secureTextEntry={secureTextEntry && !showPwd}
          style={basestyle.textInput}
        />
        <ClearMark value={value} onPress={onClear ?? (() => onChangeText(''))} />
        {canShow && (
          <IconFont
            name={showPwd ? 'zhengyan' : 'biyan'}
            color={colours.faint}
            size={Size(19)}
            aria-label={showPwd ? '隐藏密码' : '显示密码'}
            onPress={() => setShowPwd(!showPwd)}
          />
        )}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: 16, backgroundColor: colours.white },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 52,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  title: { ...text.body, width: Size(58) },
});
