/*
 * Describes the request to file brokered business and works out its standards from the figures
 * sent. The work has two stages: standardsOf judges a single product by price and margin, then
 * conditionsOf judges the whole form and reads the words the first stage wrote into the rows. The
 * page reaches both through the lostFocus addresses, which answers serves. filingOf calls the same
 * two functions, so the samples follow the same rules.
 */
import type { WorkflowUser } from '../../../src/workflow/records.ts';
import type { Call } from '../../call.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { applicant, block, field, listBox, options, required } from '../fields.ts';
import type { Process } from '../Process.ts';
import { applicantOf } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';

const areas = options('浙江一区', '浙江二区', '江苏区', '成都区');
const yesOrNo = options('是', '否');
const readOnly = { onlyRead: 1, textTips: '自动计算' };

/**
 * conditionsOf searches for the second wording literally. Changing it here alone would let a price
 * that fails go unnoticed there.
 */
const meets = (isMet: boolean) => (isMet ? '符合标准' : '不符合标准');

function productsAt(lookups: string) {
  const checked = { event: { lostFocus: `${lookups}/priceStandard` } };
  // textTips stands last so that it wins over one from the parts spread before it.
  const estimate = { ...checked, ...required, textTips: '请输入预估费用' };
  return [
    field('产品名称', 'lbProductName', 'text', required),
    field('产品销售单价', 'lbSalesUnitPrice', 'float', { ...checked, ...required }),
    field('合同量', 'lbContractQuantity', 'float', { ...checked, ...required }),
    field('居间费标准', 'lbIntermediaryFeeStandard', 'float', { ...checked, ...required }),
    field('居间费金额', 'lbIntermediaryFeeAmount', 'text', readOnly),
    field('指导价', 'lbGuidingPrice', 'float', checked),
    field('预估运费', 'lbFreightEstimation', 'float', estimate),
    field('预估安装费', 'lbInstallationCostEstimation', 'float', estimate),
    field('预估税费', 'lbTaxEstimation', 'float', estimate),
    field('其他费用', 'lbOtherEstimation', 'float', checked),
    field('毛利率（%）', 'lbGrossMargin', 'float', checked),
    field('售价是否符合标准', 'lbYesOrNoSalesPrice', 'text', readOnly),
    field('毛利是否符合标准', 'lbYesOrNoGrossMargin', 'text', readOnly),
  ];
}

/**
 * The product columns ask for the verdict on one product, the list around them for the conditions
 * of the whole form.
 */
function fieldsAt(base: string, lookups: string) {
  const products = {
    dataBlock: '产品',
    fieldOptionalValue: productsAt(lookups),
    event: { lostFocus: `${lookups}/conditions` },
  };
  return [
    ...block('申请信息', [
      applicant(base),
      field('申请人所在业务区域', 'wfBusinessArea', 'select', {
        fieldOptionalValue: areas,
        event: { lostFocus: `${lookups}/priceStandard` },
        ...required,
      }),
      field('项目名称', 'wfProjectName', 'text', required),
      field('是否开票', 'wfIsInvoiced', 'radio', { fieldOptionalValue: yesOrNo, ...required }),
      field('是否含安装', 'wfIsIncludeInstallation', 'radio', { fieldOptionalValue: yesOrNo, ...required }),
      field('是否含运费', 'wfIncludeShippingCosts', 'radio', { fieldOptionalValue: yesOrNo, ...required }),
    ]),
    field('产品', 'lbProductList', 'listBox', products),
    ...block('金额', [
      field('业务合同金额', 'wfContractAmount', 'float', required),
      field('居间费', 'wfIntermediaryFee', 'float', required),
      field('总毛利', 'wfTotalGrossProfit', 'float', required),
    ]),
    ...block('条件标准', [
      field('业务合同金额不低于50000元', 'wfCondition1', 'text', readOnly),
      field('居间费不超过业务合同金额的5%', 'wfCondition2', 'text', readOnly),
      field('所有产品的售价和毛利均符合标准', 'wfCondition3', 'text', readOnly),
      field('备案状态', 'wfFilingStatus', 'text', readOnly),
    ]),
    ...block('资料', [field('合同及附件', 'wfContractFiles', 'file')]),
  ];
}

/** A price may lie a tenth below the guide price. Without one the margin decides alone. */
function standardsOf({ lbSalesUnitPrice, lbGuidingPrice, lbGrossMargin }: Record<string, number | null>) {
  // With a guide price of 1360 the limit is 1224: 1180 fails, 1240 meets it, and a missing price
  // fails. The margin passes from 15 on. A missing margin gives an empty word beside a guide
  // price, but 否 without one, since nothing else has judged the product then.
  return {
    lbYesOrNoSalesPrice: meets(!lbGuidingPrice || Number(lbSalesUnitPrice) >= 0.9 * lbGuidingPrice),
    lbYesOrNoGrossMargin: lbGrossMargin || !lbGuidingPrice ? (Number(lbGrossMargin) >= 15 ? '是' : '否') : '',
  };
}

function conditionsOf({ wfContractAmount, wfIntermediaryFee, lbProductList }: Record<string, any>) {
  // The two columns use different words, 符合标准 or 不符合标准 for the price and 是 or 否 for the margin, so
  // both negative words are looked for below.
  const found: string[] = lbProductList.data.flatMap((one: Record<string, string>) => [
    one.lbYesOrNoSalesPrice,
    one.lbYesOrNoGrossMargin,
  ]);
  // Both limits are inclusive: an amount of 50,000 with a fee of 2,500 meets the first two. An
  // empty word is no failure, and a list without products passes the third.
  const areMet = [
    wfContractAmount >= 50_000,
    wfIntermediaryFee <= 0.05 * wfContractAmount,
    !found.some((word) => word === '不符合标准' || word === '否'),
  ];
  return {
    wfCondition1: meets(areMet[0]!),
    wfCondition2: meets(areMet[1]!),
    wfCondition3: meets(areMet[2]!),
    wfFilingStatus: areMet.every(Boolean) ? '正常备案' : '需特批',
  };
}

const projects = ['永康江南府一期', '武义温泉小镇', '义乌国际公寓', '成都锦江壹号'];

const filingOf = (world: World, lookups: string) => (by: WorkflowUser, index: number) => {
  // Prices go from 1180 to 1420 in five steps. Only the first lies under 1224, nine tenths of the
  // guide price, so an index divisible by five ends as 需特批 and the others as 正常备案.
  const price = 1180 + (index % 5) * 60;
  const product = {
    lbProductName: '钢质入户门',
    lbSalesUnitPrice: price,
    lbContractQuantity: 60,
    lbIntermediaryFeeStandard: 40,
    lbIntermediaryFeeAmount: '2400.00',
    lbGuidingPrice: 1360,
    lbFreightEstimation: 900,
    lbGrossMargin: 18,
  };
  // The verdicts must be in the row before conditionsOf reads it. The cast is needed because
  // product also holds texts, which the parameter type does not admit.
  const products = listBox(productsAt(lookups), [{ ...product, ...standardsOf(product as never) }]);
  // The fee of 2400 is 60 pieces at 40 each, as in the product row.
  const totals = { wfContractAmount: price * 60, wfIntermediaryFee: 2400, lbProductList: products };
  return {
    applyUser: applicantOf(by),
    wfBusinessArea: areas[index % 4],
    wfProjectName: projects[index % 4],
    wfIsInvoiced: yesOrNo[1],
    wfIsIncludeInstallation: yesOrNo[1],
    wfIncludeShippingCosts: yesOrNo[0],
    wfTotalGrossProfit: 9800,
    ...totals,
    ...conditionsOf(totals),
    wfContractFiles: (['contract', 'prices', 'site'] as const).map((name) => {
      const { originalFilename, fileId, fileSize } = filesOf(world).sample(name);
      return { originalFilename, fileId, fileSize };
    }),
  };
};

const lookupPath = 'api/nonPurchase';

/** Business that was brokered outside central purchasing. Its prices and conditions follow from the figures sent. */
export const filing: Process = {
  templateId: 35,
  code: 'JJ',
  listPath: `${lookupPath}/pageListApp`,
  design(base, world) {
    const lookups = `${base}/${lookupPath}`;
    // 35 repeats the templateId. The steps come first because samplesAlong needs them.
    const steps = straightWay(world, 35, [{ nodeName: '区域经理审核' }, { nodeName: '财务审核' }]);
    const samples = samplesAlong(world, steps, { count: 24, formOf: filingOf(world, lookups) });
    return { fields: fieldsAt(base, lookups), steps, samples };
  },
  answers: () => ({
    // The bodies differ: here the figures lie directly in data, for the conditions they lie in
    // data.form.
    [`${lookupPath}/priceStandard`]: ({ body }: Call) => standardsOf(body.data),
    [`${lookupPath}/conditions`]: ({ body }: Call) => conditionsOf(body.data.form),
  }),
};
