import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { LocalFiles } from '@/kit/LocalFiles';
import { FileTiles } from '@/ui/media/FileTiles';
import { optionText } from '@/kit/options';
import type { RepairCosts, StoredProblemDetail } from '../problems/problemDetail';
import { CasePhotos } from './CasePhotos';
import { getShowProblem } from './getShowProblem';
import type { Evaluation, LogContent } from './caseLog';
import { LogFieldRow } from './LogFieldRow';

const copies = new LocalFiles('质量售后');

const Costs = ({ costs }: { costs: RepairCosts }) => (
  <>
    <LogFieldRow name="费用合计" value={costs.total_repair_fee} />
    <LogFieldRow name="差旅费" value={costs.travel_fee} />
    <LogFieldRow name="材料费" value={costs.material_fee} />
    <LogFieldRow name="人工费" value={costs.labor_fee} />
    <LogFieldRow name="运费" value={costs.freight_fee} />
    <LogFieldRow name="其他" value={costs.other_fee} />
  </>
);

const Problem = ({ problem }: { problem: StoredProblemDetail }) => {
  const { appearance_class, product_position, standard_name } = problem;
  return (
    <>
      <LogFieldRow name="质量问题" value={[appearance_class, product_position, standard_name].join('-')} />
      <LogFieldRow name="订单信息" value={problem.order_info?.map(({ orderNum }) => orderNum).join(';')} />
      <LogFieldRow name="产品类别" value={problem.product_type} />
      <LogFieldRow name="对应问题维修数量" value={problem.apply_amount} />
      <LogFieldRow name="处理具体措施" value={problem.description} />
      {isDataValid(problem.total_repair_fee) && (
        <>
          <LogFieldRow name="费用信息" />
          <Costs costs={problem} />
          <LogFieldRow name="费用备注" value={problem.fee_remark} />
        </>
      )}
    </>
  );
};

const Rating = ({ evaluation }: { evaluation: Evaluation }) => (
  <>
    <LogFieldRow name="服务态度" value={evaluation.service} />
    <LogFieldRow name="维修质量" value={evaluation.quality} />
    <LogFieldRow name="维修速度" value={evaluation.speed} />
    <CasePhotos title="回执单" photos={evaluation.receiptImage} />
    <LogFieldRow name="其他意见" value={evaluation.otherRemark} />
  </>
);

interface LogFieldProps {
  label: string;
  name: string;
  content: LogContent;
}

/** What a step recorded for one of its blocks. */
export function LogField({ label, name, content }: LogFieldProps): ReactNode {
  const value = content[label];
  switch (label) {
    case 'evaluation':
      return (
        <>
          <LogFieldRow isMain name={name} />
          <Rating evaluation={content.evaluation!} />
        </>
      );
    case 'maintenance_costs':
      return (
        <>
          <LogFieldRow isMain name={name} />
          <Costs costs={content.maintenance_costs!} />
        </>
      );
    case 'start_date':
      return (
        <>
          <LogFieldRow isMain name="事故处理周期" />
          <LogFieldRow name={name} value={value as string} />
        </>
      );
    case 'detailsOfQualityProblems':
      return content.detailsOfQualityProblems!.map((problem, index) => (
        <View key={index}>
          <LogFieldRow isMain name={`${name}${index + 1}`} />
          <Problem problem={problem} />
        </View>
      ));
    case 'class_info':
      return <LogFieldRow name={name} value={getShowProblem(content.class_info)} />;
    case 'zl_image':
      return <CasePhotos title={name} photos={value as string[]} />;
    case 'scene_attachment':
      return (
        <>
          <LogFieldRow name={name} />
          <FileTiles
            copies={copies}
            files={(value as { url: string; name: string }[]).map(({ url, name: originalFilename }) => ({
              url,
              originalFilename,
            }))}
          />
        </>
      );
    default:
      return (
        <LogFieldRow
          name={name}
          value={[value]
            .flat()
            .map((one) => optionText(one as string))
            .join('、')}
        />
      );
  }
}
