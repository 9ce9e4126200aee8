import type { AttrColumn } from '@/ui/ProductAttrViews';
import type { Caption } from './columns';

export const amountColor = '#EE6D2D';

/** How the records of submitted barcodes show a door below its size. */
export const fittings: (Caption | AttrColumn)[] = [
  '锁具',
  '门扇',
  '门框材料',
  { title: '门扇开孔', label: 'door_leaf_opening' },
  '顺序器',
  '闭门器',
  '特殊要求',
];

/** What they were sold or moved for. */
export const conditions: (Caption | AttrColumn)[] = [
  '计价方式',
  { title: '发货地', style: { width: '100%' } },
  { title: '到货地', style: { width: '100%' } },
  '单樘面积',
  { title: '半品比例', format: (value) => `${value || 0}%` },
  ...(['销售总价', '计提返利', '计提销售奖金', '计提运费', '计提安装费'] as const).map((title) => ({
    title,
    color: amountColor,
  })),
];
