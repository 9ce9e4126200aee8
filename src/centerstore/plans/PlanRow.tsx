import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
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
    <ListCard
      onPress={onPress}
      selectable
      title={plan.planno}
      aside={<StateTag text={status} color={colourOf(plan)} />}
      fields={[
        ['办事处', plan.office_name],
        ['客户', plan.customer_name],
        ['数量', plan.total_num],
        ['发货方式', plan.delivery_mode],
        ['紧急程度', plan.urgency],
        ['申请人', plan.create_byname],
        audit && ['审核', audit],
      ]}
      buttons={buttons.map((button) => (
        <RowButton
          key={button.text}
          filled={button.text === next}
          text={button.text}
          onPress={() => void button.onPress()}
        />
      ))}
    />
  );
};
