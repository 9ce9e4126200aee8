import { StyleSheet, View } from 'react-native';

interface VerticalDashProps {
  /** How many dashes. */
  length?: number;
  bgcolor?: string;
}

/** A small dashed rule between things that stand side by side. */
export const VerticalDash = ({ length = 5, bgcolor = '#DDDDDD' }: VerticalDashProps) => (
  <View>
    {Array.from({ length: Math.ceil(length) }, (_, index) => (
      <View key={index} style={[styles.dash, { backgroundColor: bgcolor }]} />
    ))}
  </View>
);

const styles = StyleSheet.create({ dash: { width: 1, height: 2, marginBottom: 2 } });
