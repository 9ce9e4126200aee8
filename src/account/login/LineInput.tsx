import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { ClearMark } from '@/ui/marks/ClearMark';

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
          placeholderTextColor="#CACACA"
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
            color="#999"
            size={Size(19)}
            onPress={() => setShowPwd(!showPwd)}
          />
        )}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: 16, backgroundColor: '#fff' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 52,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#e8e8e8',
  },
  title: { width: Size(58), color: '#333', fontSize: Size(15) },
});
