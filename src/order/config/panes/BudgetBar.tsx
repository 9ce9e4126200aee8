import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { NumberStepper } from '@/ui/NumberStepper';
import { text } from '@/ui/text';
import type { DoorConfig } from '../DoorConfig';

interface BudgetBarProps {
  config: DoorConfig;
  /** A tap on the count. */
  showNumModal(): void;
}

/** How many doors are wanted, and what they come to. */
export function BudgetBar({ config, showNumModal }: BudgetBarProps) {
  const { orderCount, budget, changeNumPrice } = config;
  const amount = (value: number, style?: object) =>
    budget.loadingPrice ? (
      <ActivityIndicator size="small" color={colours.blue} style={styles.spinner} />
    ) : (
      <Text style={[styles.amount, style]}>¥{value}</Text>
    );
  return (
    <View style={styles.bar}>
      <NumberStepper
        cishu={orderCount}
        minValue={1}
        plus={() => changeNumPrice(Number(orderCount) + 1)}
        minus={() => changeNumPrice(Number(orderCount) - 1)}
        disable
        onPress={showNumModal}
        width={96}
      />
      <View style={styles.price}>
        <Text style={styles.text}>预算价:</Text>
        {amount(budget.mPrice)}
      </View>
      <View style={[styles.price, styles.total]}>
        <Text style={[styles.text, styles.red]}>预算共计：</Text>
        {amount(budget.basePrice(orderCount), styles.red)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    minHeight: 46,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderTopWidth: 1,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  price: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  total: { flexGrow: 1, justifyContent: 'flex-end' },
  text: text.note,
  amount: text.heading,
  red: { color: colours.red },
  spinner: { transform: [{ scale: 0.8 }] },
});
