import {
  StyleSheet,
  Text,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { Size } from '@/base/constStr';

interface MultiLineInputBoxProps extends TextInputProps {
  title?: string;
  /** Leaves a gap below. */
  isHasBottom?: boolean;
  /** The block around the input. */
  styleCon?: StyleProp<ViewStyle>;
}

/** A titled input for a longer text. */
export const MultiLineInputBox = ({
  title,
  isHasBottom,
  styleCon,
  style = styles.input,
  ...input
}: MultiLineInputBoxProps) => (
  <View style={[styles.box, isHasBottom && styles.gap, styleCon]}>
    <Text style={styles.title}>{title}</Text>
    <TextInput
      placeholderTextColor="#CAD6E1"
      underlineColorAndroid="transparent"
      allowFontScaling={false}
      {...input}
      multiline
      style={style}
    />
  </View>
);

const styles = StyleSheet.create({
  box: { padding: 10, backgroundColor: '#fff' },
  gap: { marginBottom: 5 },
  title: { marginVertical: 5, color: '#5A6984', fontSize: Size(14) },
  input: {
    height: 100,
    paddingHorizontal: 0,
    paddingVertical: 5,
    color: 'black',
    fontSize: Size(14),
    textAlign: 'left',
    textAlignVertical: 'top',
  },
});
