/*
 * Defines the process by which a bid or a contract gets an authorisation. `design` joins the
 * fields of the form, two checking steps and twelve samples. The samples are computed from their
 * index, and their files come from the files of the same world.
 */
import type { WorkflowUser } from '../../../src/workflow/records.ts';
import { filesOf } from '../../system/files.ts';
import { applicant, block, field, options, required } from '../fields.ts';
import type { Process } from '../Process.ts';
import { applicantOf } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';

const businessTypes = options('投标', '合同签订');
const productTypes = options('防盗门', '室内门', '防火门');

const fieldsAt = (base: string) => [
  ...block('申请信息', [
    applicant(base, 'wfApplyUser'),
    field('申请部门', 'wfApplyDept', 'text', required),
    field('申请人电话', 'wfApplyUserPhone', 'text', required),
    field('业务类型', 'wfBusinessType', 'radio', { fieldOptionalValue: businessTypes, ...required }),
    field('产品类型', 'wfProductType', 'select', { fieldOptionalValue: productTypes, ...required }),
    field('业务开发需求', 'wfBusinessDevelopment', 'text'),
    field('申请原因', 'wfApplyReason', 'longText', required),
  ]),
  ...block('项目信息', [
    field('区域', 'wfArea', 'text'),
    field('甲方公司', 'wfCompanyA', 'text', required),
    field('项目名称', 'wfProjectName', 'text', required),
    field('附件', 'wfFiles', 'file'),
    field('资信文件', 'wfCreditFiles', 'file'),
  ]),
];

/** A bid or a contract with a partner who is not what he should be. */
export const authorisation: Process = {
  templateId: 47,
  code: 'YC',
  // The samples need the world for their files, so `formOf` is made in here and not beside
  // `fieldsAt`.
  design(base, world) {
    const steps = straightWay(world, 47, [{ nodeName: '法务审核' }, { nodeName: '销售总监审核' }]);
    const [contract, report] = (['contract', 'report'] as const).map((name) => {
      // Only these three properties go into a form; whatever else the sample file carries stays
      // out.
      const { originalFilename, fileId, fileSize } = filesOf(world).sample(name);
      return { originalFilename, fileId, fileSize };
    });
    // Area, client and project all use index % 3, so they stay matched. Index 5 gives 合同签订, 防火门,
    // 四川 and 锦江里2期, since 1 + 5 % 4 is 2. The keys must equal the columns in `fieldsAt`.
    const formOf = (by: WorkflowUser, index: number) => ({
      wfApplyUser: applicantOf(by),
      wfApplyDept: by.dept,
      wfApplyUserPhone: by.phone,
      wfBusinessType: businessTypes[index % 2],
      wfProductType: productTypes[index % 3],
      wfBusinessDevelopment: '战略客户',
      wfApplyReason: '甲方要求以子公司名义签约，需授权后参与。',
      wfArea: ['浙江', '江苏', '四川'][index % 3],
      wfCompanyA: ['滨江置业', '绿城建工', '蜀都开发'][index % 3],
      wfProjectName: `${['云栖花园', '钱塘府', '锦江里'][index % 3]}${1 + (index % 4)}期`,
      wfFiles: [contract, report],
      wfCreditFiles: [contract],
    });
    return { fields: fieldsAt(base), steps, samples: samplesAlong(world, steps, { count: 12, formOf }) };
  },
};
