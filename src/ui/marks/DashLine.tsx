import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Line, Svg, type SvgProps } from 'react-native-svg';

interface DashLineProps extends Omit<SvgProps, 'width' | 'style'> {
  width: number;
  color?: string;
  strokeWidth?: number;
  /** How long each dash and each gap is. */
  strokeDash?: number;
  style?: StyleProp<ViewStyle>;
}

/** A dashed rule between blocks. */
export const DashLine = ({
  width,
  color = '#D8D8D8',
  strokeWidth = StyleSheet.hairlineWidth,
  strokeDash = 4,
  style,
  ...rest
}: DashLineProps) => (
  <View style={[styles.block, style]}>
    <Svg width={width} height={1} {...rest}>
      <Line
        x1={1}
        // On the edge half of the stroke would be cut off.
        y1={0.5}
        x2={width}
        y2={0.5}
        stroke={color}
        strokeWidth={strokeWidth}
        strokeDasharray={[strokeDash, strokeDash]}
      />
    </Svg>
  </View>
);

const styles = StyleSheet.create({ block: { justifyContent: 'center' } });
