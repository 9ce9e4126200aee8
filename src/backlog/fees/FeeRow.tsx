import { StyleSheet } from 'react-native';
import { colours } from '@/ui/colours';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { ExemptionTag } from './ExemptionTag';
import { isExempt, type JiyaFeeApplication } from './fees';

type Step = '取消' | '审核' | '申述' | '查看申述' | '申述情况';

interface FeeState {
  color: string;
  /** What each of the two can do in it. */
  applicant?: Step;
  reviewer?: Step;
  /** The fee is due, whatever was planned. */
  isDue?: true;
}

const states: Record<string, FeeState> = {
  0: { color: '#15C6F1', applicant: '取消', reviewer: '审核' },
  1: { color: '#37D88A' },
  2: { color: '#FFA74A', applicant: '取消' },
  3: { color: '#8ED636' },
  4: { color: '#D8D8D8', applicant: '申述', isDue: true },
  5: { color: '#FF876F', applicant: '查看申述', reviewer: '申述情况', isDue: true },
  6: { color: '#37D8C6' },
  7: { color: '#FF6F9B' },
  10: { color: '#B8EDFA' },
};
const unknown: FeeState = { color: colours.faint };

interface FeeRowProps {
  application: JiyaFeeApplication;
  isReviewer: boolean;
  onPress(): void;
  on: Record<Step, () => void>;
}

export const FeeRow = ({ application, isReviewer, onPress, on }: FeeRowProps) => {
  const { color, applicant, reviewer, isDue } = states[String(application.state)] ?? unknown;
  const step = isReviewer ? reviewer : applicant;
  const isCharged = !isExempt(application);
  return (
    <ListCard
      holdsButtons
      onPress={onPress}
      mark={
        <>
          <StateTag text={application.stataname} color={color} />
          {!isCharged && <ExemptionTag />}
        </>
      }
      title={application.title}
      titleLines={1}
      titleStyle={isDue && styles.due}
      aside={step && <RowButton text={step} filled={!isReviewer && isDue} onPress={on[step]} />}
      empty=""
      fields={[
        ['申请部门', application.jxcdeptname],
        ['申请人', application.createuser],
        ['申请日期', application.createtime?.slice(0, 10)],
        ['申请数量', application.num],
        isCharged && ['未完成数量', application.unfinshnum],
        isCharged && ['预计产生费用', application.price],
      ]}
    />
  );
};

const styles = StyleSheet.create({ due: { color: '#999', textDecorationLine: 'line-through' } });
