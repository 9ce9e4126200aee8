import { StyleSheet, Text, type TextProps } from 'react-native';

/** A text in the system's font that keeps its size, whatever text size the phone is set to. */
export const NoScaleText = ({ style, ...rest }: TextProps) => (
  <Text {...rest} allowFontScaling={false} style={[styles.text, style]} />
);

const styles = StyleSheet.create({ text: { fontFamily: 'System' } });
