import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { text } from '@/ui/text';
import type { PlanFittings } from '../records';

/** The fittings that travel with a plan; nothing where there are none. */
export const FittingCards = ({ fittings: { resultList, allAmount } }: { fittings: PlanFittings }) =>
  resultList?.length ? (
    <View style={styles.card}>
      <Text style={text.heading}>配件</Text>
      {resultList.map((fitting, index) => (
        <View key={index} style={styles.fitting}>
          <View style={styles.line}>
            <StateTag text={fitting.deliveryTypeName} color={colours.blue} />
            <Text style={styles.model}>{fitting.deliveryBaseDataName}</Text>
            <Text style={text.value}>{`单价:\u00a0${fitting.unitPrice ?? ''}`}</Text>
          </View>
          <Text style={text.label}>客户名称:{fitting.customerName}</Text>
          <View style={styles.line}>
            <Text style={text.label}>用途:{fitting.purposeText}</Text>
            <Text style={text.label}>数量:{fitting.numbers}</Text>
            <Text style={text.label}>单位:{fitting.unit}</Text>
          </View>
        </View>
      ))}
      <Text style={styles.total}>
        总金额:{'\u00a0'}
        <Text style={{ color: colours.red }}>{allAmount}</Text>
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginTop: 10, padding: 12 },
  fitting: {
    gap: 4,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  model: { ...text.heading, flex: 1 },
  total: { ...text.value, marginTop: 8, textAlign: 'right' },
});
