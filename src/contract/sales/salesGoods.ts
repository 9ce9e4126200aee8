import type { Row } from '@/ui/form/rows';
import type { Goods } from '../goodsRows';

export interface SizedGoods extends Goods {
  guige: string;
}

export interface TreatedGoods extends SizedGoods {
  surfaceTreatment: string;
}

/** A line that the user adds. */
export const sizedGoods: SizedGoods = { productType: '', guige: '', unit: '', quantity: '', unitPrice: '' };
export const treatedGoods: TreatedGoods = { ...sizedGoods, surfaceTreatment: '' };

export const sizedRows = (size = '规格'): Row<SizedGoods>[] => [
  { kind: 'text', title: size, field: 'guige', hint: '请输入规格' },
];

export const treatedRows = (size?: string): Row<TreatedGoods>[] => [
  ...sizedRows(size),
  { kind: 'text', title: '表面处理', field: 'surfaceTreatment' },
];

/** Told of a line that is not complete. */
export const incompleteGoods = (number: number) => `请完善产品${number}信息`;
