import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import type { PlanLine } from '../records';

/** Which product a line is. */
export const LineProduct = ({ line }: { line: PlanLine }) => {
  const shown = (value: unknown, otherwise: string) => (isDataValid(value) ? String(value) : otherwise);
  return (
    <View style={styles.product}>
      <Text style={text.heading}>{shown(line.specs, '无规格')}</Text>
      <Text style={text.value}>{shown(line.productName, '无品名')}</Text>
      <Text style={text.label}>
        {isDataValid(line.module) && <Text style={styles.module}>{line.module}</Text>}
        {isDataValid(line.oebLot) && (
          <>
            {' 工单号：'}
            <Text style={styles.lot}> {line.oebLot}</Text>{' '}
          </>
        )}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  product: { gap: 2 },
  module: { color: colours.orange },
  lot: { color: colours.ink, fontWeight: 'bold' },
});
