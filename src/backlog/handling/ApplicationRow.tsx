import { colours } from '@/ui/colours';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { stateColours } from '@/ui/stateColours';
import { allows, type HandlingApplicationRow } from './handling';

type Step = '删除' | '作废' | '审核';

interface StepRule {
  step: Step;
  isShown?(application: HandlingApplicationRow): boolean;
  isOpen?(application: HandlingApplicationRow): boolean;
}

/** What each of the two can do, and when. */
const steps: Record<'applicant' | 'reviewer', StepRule[]> = {
  applicant: [
    { step: '删除', isOpen: ({ apply_state = '' }) => ['待审核', '未通过'].includes(apply_state) },
    { step: '审核', isShown: ({ allow_audit }) => allows(allow_audit) },
  ],
  reviewer: [
    {
      step: '作废',
      isShown: ({ allow_invalid }) => allows(allow_invalid),
      isOpen: ({ apply_state }) => apply_state === '已通过',
    },
    { step: '审核', isOpen: ({ allow_audit }) => String(allow_audit) !== '0' },
  ],
};

const colourOf: Record<string, string> = {
  待审核: stateColours.waiting,
  已通过: stateColours.passed,
  未通过: stateColours.refused,
};

interface ApplicationRowProps {
  application: HandlingApplicationRow;
  isApplicant: boolean;
  onPress(): void;
  on: Record<Step, () => void>;
}

export const ApplicationRow = ({ application, isApplicant, onPress, on }: ApplicationRowProps) => (
  <ListCard
    holdsButtons
    onPress={onPress}
    mark={
      <StateTag
        text={application.apply_state}
        color={colourOf[application.apply_state ?? ''] ?? colours.faint}
      />
    }
    title={application.handling_reason}
    titleLines={1}
    aside={steps[isApplicant ? 'applicant' : 'reviewer'].map(
      ({ step, isShown, isOpen }) =>
        (isShown?.(application) ?? true) && (
          <RowButton key={step} text={step} disabled={!(isOpen?.(application) ?? true)} onPress={on[step]} />
        ),
    )}
    empty="无"
    fields={[
      ['申请部门', application.apply_dept],
      ['申请人', application.apply_by],
      ['申请日期', application.apply_time],
      ['处理产品数量', application.total_number],
    ]}
  />
);
