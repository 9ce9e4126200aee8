import { parseDate } from '@/base/tools/parseDate';
import { checkPrice } from '@/base/tools/checks';
import type { Row } from '@/ui/form/rows';
import { optionsBelow, type SampleHandleInfo, type SampleOptionNode } from './handleInfo';

interface ResultSettings {
  /** The answers to "是否用于投标", the uses below each, and what can come of a use. */
  options: SampleOptionNode[];
  deliveryDate?: string;
  /** Only what is filled in is shown. */
  isView: boolean;
}

const won = '已中标';
const successes = [won, '检测通过', '验收通过'];

/** Which groups of rows there are. */
function groupsOf(info: SampleHandleInfo, isView: boolean) {
  const { isSample, noSampleResult, isTender, result, failureReason } = info;
  if (isView) {
    return {
      sample: Boolean(isSample),
      noSample: Boolean(isSample && noSampleResult),
      use: Boolean(isTender),
      failure: Boolean(isTender && failureReason),
      success: result === won,
    };
  }
  const use = isSample === '是';
  return {
    sample: true,
    noSample: isSample === '否',
    use,
    failure: Boolean(use && isTender && result && !successes.includes(result)),
    success: use && isTender === '是' && result === won,
  };
}

const waitingTime = 20 * 24 * 3600_000;

/** Who waits for a result need not explain that around the time of the delivery. */
function isLately(deliveryDate?: string) {
  const date = parseDate(deliveryDate);
  return date !== undefined && Math.abs(Date.now() - date.getTime()) < waitingTime;
}

const yesNo = { kind: 'choice', options: ['否', '是'], chips: true, clears: true } as const;
const option = { kind: 'choice', label: 'name', keeps: 'name' } as const;

/** The rows of a business result, as it is now. */
export function resultRows(
  info: SampleHandleInfo,
  { options, deliveryDate, isView }: ResultSettings,
): Row<SampleHandleInfo>[] {
  const groups = groupsOf(info, isView);
  const uses = optionsBelow(options, info.isTender);
  const heading = (title: string, shown: boolean) =>
    ({ kind: 'heading', title: isView ? `${title}：` : title, shown }) as const;
  const ofSuccess = { required: false, shown: groups.success };
  const date = (title: string) =>
    ({ ...ofSuccess, kind: 'date', title, hint: `选择${title}`, latest: new Date() }) as const;
  const number = (title: string, value?: string | null) =>
    ({
      ...ofSuccess,
      kind: 'number',
      title,
      hint: `输入${title}`,
      decimals: 2,
      // A stored one may end with zeros: "129.5000".
      wrong: !checkPrice(Number(value)) && `${title}不符合规格!`,
    }) as const;

  return [
    heading('是否是样品', groups.sample),
    { ...yesNo, title: '是否是样品', field: 'isSample', shown: groups.sample },
    {
      kind: 'text',
      title: '不是样品的原因描述',
      field: 'noSampleResult',
      hint: '请输入不是样品的原因描述…',
      multiline: true,
      shown: groups.noSample,
    },

    heading('用途及商务结果', groups.use),
    {
      ...yesNo,
      title: '是否用于投标',
      field: 'isTender',
      shown: groups.use,
      follows: () => ({ usageType: '', result: '' }),
    },
    {
      ...option,
      title: '用途分类',
      field: 'usageType',
      hint: '选择用途分类',
      options: uses,
      locked: !info.isTender && '请选择是否用于投标',
      shown: groups.use,
      follows: () => ({ result: '' }),
    },
    {
      ...option,
      title: '结果',
      field: 'result',
      hint: '选择结果',
      options: optionsBelow(uses, info.usageType),
      locked: !info.usageType && '选择用途分类',
      shown: groups.use,
    },
    {
      kind: 'text',
      title: '未中标/未通过原因',
      field: 'failureReason',
      hint: '请输入原因…',
      multiline: true,
      required: !(info.result === '等待中' && isLately(deliveryDate)),
      shown: groups.failure,
    },

    heading('中标情况', groups.success),
    { ...date('中标日期'), field: 'winningDate' },
    { ...number('中标数量(樘)', info.winningNum), field: 'winningNum' },
    { ...number('中标金额(万元)', info.winningAmount), field: 'winningAmount' },
    heading('合同签订情况', groups.success),
    { ...yesNo, ...ofSuccess, title: '是否签订合同', field: 'isSign' },
    { ...date('合同签订日期'), field: 'signDate' },
    { ...number('合同签订数量(樘)', info.signNum), field: 'signNum' },
    { ...number('合同金额(万元)', info.signAmount), field: 'signAmount' },
    heading('下单情况', groups.success),
    { ...yesNo, ...ofSuccess, title: '是否完成批量下单', field: 'isCompleteBatch' },
    {
      kind: 'show',
      title: '已下单数据量(樘)',
      field: 'orderPlaced',
      text: info.orderPlaced || '0',
      shown: groups.success,
    },
    { ...number('未下单数量(樘)', info.noOrder), field: 'noOrder' },
    { ...yesNo, ...ofSuccess, title: '是否完成整个项目下单', field: 'isCompleteOrder' },
  ];
}
