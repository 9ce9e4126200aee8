import { Platform, Text, type TextProps, type TextStyle } from 'react-native';

const even = Platform.select({ web: { textWrap: 'balance' } as TextStyle });

/** A title or a caption. Its lines are of like length: no single character has one of its own. */
export const EvenText = ({ style, ...rest }: TextProps) => (
  <Text textBreakStrategy="balanced" {...rest} style={[even, style]} />
);
