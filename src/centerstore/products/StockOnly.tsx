import { StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface StockOnlyProps {
  isOn: boolean;
  onChange(isOn: boolean): void;
}

/** Narrows a list to what is in stock. */
export const StockOnly = ({ isOn, onChange }: StockOnlyProps) => (
  <Touch role="checkbox" aria-checked={isOn} onPress={() => onChange(!isOn)} style={styles.tick}>
    <IconFont
      name={isOn ? 'check-circle' : 'xuankuang'}
      size={18}
      color={isOn ? colours.blue : colours.faint}
    />
    <Text style={text.label}>只查看有库存的数据</Text>
  </Touch>
);

const styles = StyleSheet.create({
  tick: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 40 },
});
