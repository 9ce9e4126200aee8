import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { CenterDemandPlan } from '../records';

interface PlanRowProps {
  plan: CenterDemandPlan;
  /** What its state is called. */
  status?: string;
  onPress(): void;
  /** What can be done with it. */
  buttons: { text: string; onPress(): unknown }[];
}

/** By its state: waiting for its audit, deleted, cancelled, audited, passed on. */
const stateColours: Record<string, string> = {
  1: colours.blue,
  2: '#B4BCCB',
  3: '#B4BCCB',
  4: colours.green,
  5: '#35C1AA',
};

function colourOf({ state, checked_state }: CenterDemandPlan) {
  if (Number(state) === 4 && String(checked_state) === '0') return colours.orange;
  return stateColours[String(state)] ?? colours.faint;
}

function auditOf({ checked_state, checked_reason }: CenterDemandPlan) {
  if (!isDataValid(checked_state)) return '';
  const result = String(checked_state) === '1' ? '通过' : '不通过';
  return checked_reason ? `${result}（${checked_reason}）` : result;
}

/** A demand plan in its list. */
export const PlanRow = ({ plan, status, onPress, buttons }: PlanRowProps) => {
  const audit = auditOf(plan);
  const next = ['审核', '扫码发货'].find((step) => buttons.some(({ text }) => text === step));
  return (
    <Touch holdsButtons onPress={onPress} style={styles.card}>
      <View style={styles.head}>
        <Text selectable style={[text.heading, styles.number]}>
          {plan.planno}
        </Text>
        <StateTag text={status} color={colourOf(plan)} />
      </View>
      <Fields
        columns={2}
        fields={[
          ['办事处', plan.office_name],
          ['客户', plan.customer_name],
          ['数量', plan.total_num],
          ['发货方式', plan.delivery_mode],
          ['紧急程度', plan.urgency],
          ['申请人', plan.create_byname],
          ...(audit ? ([['审核', audit]] as [string, string][]) : []),
        ]}
      />
      <View style={styles.buttons}>
        {buttons.map((button) => (
          <RowButton
            key={button.text}
            filled={button.text === next}
            text={button.text}
            onPress={() => void button.onPress()}
          />
        ))}
      </View>
    </Touch>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
});
