import { colours } from '@/ui/colours';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { AllowedButton } from '../kit/AllowedButton';
import { copiedOr } from './CopiedText';
import type { ProjectReportRecord } from './filing';
import { auditTitle, stateOf } from './states';
import { StepBar } from './StepBar';

interface ReportCardProps {
  report: ProjectReportRecord;
  /** The user files projects; everybody else audits them. */
  isFiler: boolean;
  on: Record<'open' | 'renew' | 'fileAgain' | 'delete' | 'edit' | 'audit', () => void>;
}

export const ReportCard = ({ report, isFiler, on }: ReportCardProps) => {
  const mayEdit = Boolean(report.allow_edit);
  return (
    <ListCard
      holdsButtons
      onPress={on.open}
      mark={<StateTag text={report.report_state || '无'} color={stateOf(report).color} />}
      title={report.project_name || '无'}
      titleLines={1}
      empty=""
      fields={[
        ['报备人员', report.report_personnel || '无'],
        ['创建时间', report.creat_time || '无'],
        ['报备次数', report.report_nums || '0'],
        ['到期日期', report.end_date],
        ['项目序号', copiedOr(report.project_code)],
        ['项目编号', copiedOr(report.project_number)],
      ]}
      buttons={
        <>
          {Boolean(report.renewal) && <AllowedButton allowed text="续期" onPress={on.renew} />}
          {isFiler ? (
            <>
              {Boolean(report.allow_again_add) && (
                <AllowedButton allowed text="再次提交" onPress={on.fileAgain} />
              )}
              <AllowedButton allowed={mayEdit} color={colours.red} text="删除" onPress={on.delete} />
              <AllowedButton allowed={mayEdit} text="编辑" onPress={on.edit} />
            </>
          ) : (
            <AllowedButton
              filled
              allowed={Boolean(report.allow_check)}
              text={auditTitle(report)}
              onPress={on.audit}
            />
          )}
        </>
      }
    >
      <StepBar report={report} />
    </ListCard>
  );
};
