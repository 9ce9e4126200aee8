import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';
import { colours } from '../colours';
import { text } from '../text';
import { RowInput } from './RowInput';

interface MultiLineInputBoxProps extends TextInputProps {
  title?: ReactNode;
  /** Leaves a gap below. */
  isHasBottom?: boolean;
  /** The block around the input. */
  styleCon?: StyleProp<ViewStyle>;
}

/** An input for a longer text. Without a title a frame shows where it is. */
export const MultiLineInputBox = ({
  title,
  isHasBottom,
  styleCon,
  style = title ? styles.input : styles.framed,
  ...input
}: MultiLineInputBoxProps) => (
  <View style={[styles.box, isHasBottom && styles.gap, styleCon]}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    <RowInput
      placeholderTextColor="#CAD6E1"
      underlineColorAndroid="transparent"
      allowFontScaling={false}
      {...input}
      multiline
      style={style}
    />
  </View>
);

const input = {
  ...text.body,
  height: 100,
  paddingHorizontal: 0,
  paddingVertical: 5,
  color: 'black',
  textAlign: 'left',
  textAlignVertical: 'top',
} as const;

const styles = StyleSheet.create({
  box: { padding: 10, backgroundColor: colours.white },
  gap: { marginBottom: 5 },
  title: { ...text.body, marginVertical: 5, color: colours.label },
  input,
  framed: {
    ...input,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
  },
});
