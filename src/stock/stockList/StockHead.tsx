import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface StockHeadProps {
  sum?: string | number;
  /** Only what is in stock is shown. */
  inStock: boolean;
  onChange(inStock: boolean): void;
}

/** How much there is, and a way to leave out what is gone. */
export const StockHead = ({ sum, inStock, onChange }: StockHeadProps) => (
  <View style={[basestyle.item_space_between_row, styles.head]}>
    <Text style={text.heading}>总数:{sum}</Text>
    <Touch role="switch" aria-checked={inStock} onPress={() => onChange(!inStock)} style={styles.filter}>
      <IconFont
        name={inStock ? 'check-circle' : 'xuankuang'}
        size={Size(14)}
        color={inStock ? colours.blue : colours.faint}
      />
      <Text style={[text.value, { color: inStock ? colours.blue : colours.label }]}>只查看有库存的数据</Text>
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  head: { minHeight: 44, paddingHorizontal: 12 },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
});
