import { applicant, block, field, options, required } from '../fields.ts';
import type { Process } from '../Process.ts';
import { applicantOf } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';

const rates = options('3%', '6%', '13%');
const customers = ['杭州余杭旗舰店', '义乌门业中心', '丽水莲都店'];

/** Sales with an invoice. */
export const tax: Process = {
  templateId: 6,
  code: 'HS',
  listPath: 'api/tax/pageListApp',
  design(base, world) {
    const steps = straightWay(world, 6, [{ nodeName: '部门审核' }, { nodeName: '财务审核' }]);
    const fields = block('申请信息', [
      applicant(base),
      field('申请部门', 'applyDept', 'text'),
      field('客户名称', 'wfCustomerName', 'text', required),
      field('开票金额', 'wfInvoiceMoney', 'float', required),
      field('税率', 'wfTaxRate', 'radio', { fieldOptionalValue: rates, ...required }),
      field('合同', 'wfContractFiles', 'file'),
    ]);
    const samples = samplesAlong(world, steps, {
      count: 9,
      formOf: (by, index) => ({
        applyUser: applicantOf(by),
        applyDept: by.dept,
        wfCustomerName: customers[index % 3],
        wfInvoiceMoney: 26800 + index * 1900,
        wfTaxRate: rates[index % 3],
      }),
    });
    return { fields, steps, samples };
  },
};
