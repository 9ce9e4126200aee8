import type { ReactNode } from 'react';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { LocalFiles } from '@/kit/LocalFiles';
import type { Field } from '@/ui/Fields';
import { FileTiles } from '@/ui/media/FileTiles';
import type { RepairCosts, StoredProblemDetail } from '../problems/problemDetail';
import { CasePhotos } from './CasePhotos';
import type { LogContent } from './caseLog';
import { getShowProblem } from './getShowProblem';
import { LogFields } from './LogFields';

const copies = new LocalFiles('质量售后');

const costFields = (costs: RepairCosts): Field[] => [
  ['费用合计', costs.total_repair_fee],
  ['差旅费', costs.travel_fee],
  ['材料费', costs.material_fee],
  ['人工费', costs.labor_fee],
  ['运费', costs.freight_fee],
  ['其他', costs.other_fee],
];

const problemFields = (problem: StoredProblemDetail): Field[] => {
  const { appearance_class, product_position, standard_name, order_info, total_repair_fee } = problem;
  return [
    ['质量问题', [appearance_class, product_position, standard_name].join('-')],
    [
      '订单信息',
      listOf(order_info)
        .map(({ orderNum }) => orderNum)
        .join(';'),
    ],
    ['产品类别', problem.product_type],
    ['对应问题维修数量', problem.apply_amount],
    ['处理具体措施', problem.description],
    ...(isDataValid(total_repair_fee)
      ? ([['费用信息', ''], ...costFields(problem), ['费用备注', problem.fee_remark]] satisfies Field[])
      : []),
  ];
};

interface LogFieldProps {
  label: string;
  name: string;
  content: LogContent;
}

/** What a step recorded for one of its blocks. */
export function LogField({ label, name, content }: LogFieldProps): ReactNode {
  const value = content[label];
  switch (label) {
    case 'evaluation': {
      const { service, quality, speed, receiptImage, otherRemark } = content.evaluation!;
      return (
        <>
          <LogFields
            title={name}
            fields={[
              ['服务态度', service],
              ['维修质量', quality],
              ['维修速度', speed],
            ]}
          />
          <CasePhotos title="回执单" photos={receiptImage} />
          <LogFields fields={[['其他意见', otherRemark]]} />
        </>
      );
    }
    case 'maintenance_costs':
      return <LogFields title={name} fields={costFields(content.maintenance_costs!)} />;
    case 'start_date':
      return <LogFields title="事故处理周期" fields={[[name, String(value)]]} />;
    case 'detailsOfQualityProblems':
      return content.detailsOfQualityProblems!.map((problem, index) => (
        <LogFields key={index} title={`${name}${index + 1}`} fields={problemFields(problem)} />
      ));
    case 'class_info':
      return <LogFields fields={[[name, getShowProblem(content.class_info)]]} />;
    case 'zl_image':
      return <CasePhotos title={name} photos={value as string[]} />;
    case 'scene_attachment': {
      const files = value as { url: string; name: string }[];
      return (
        <>
          <LogFields fields={[[name, '']]} />
          <FileTiles
            copies={copies}
            files={files.map((file) => ({ ...file, originalFilename: file.name }))}
          />
        </>
      );
    }
    default:
      return <LogFields fields={[[name, [value].flat().join('、')]]} />;
  }
}
