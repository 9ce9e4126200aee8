import type { AttrColumn } from '@/ui/ProductAttrViews';
import { productFields, type KeyFamily, type StockField } from './productFields';
import { saleFields } from './saleFields';

const fields: Record<string, StockField> = { ...productFields, ...saleFields };

export type Caption = keyof typeof productFields | keyof typeof saleFields;

/** Captions that stand together in most lists. */
export const pattern: Caption[] = ['花色', '开向', '规格'];
export const frame: Caption[] = ['底框材料', '前板厚', '后板厚', '框厚'];
export const hardware: Caption[] = ['猫眼', '标牌', '主锁', '副锁', '锁把', '标件', '包装品牌', '包装方式'];

/**
 * Columns of an attribute view, named by their captions; what is special about one stands in a record:
 *
 *     columns('dealer', '花色', '开向', { title: '门扇开孔', label: 'door_leaf_opening' })
 */
export const columns = (family: KeyFamily, ...entries: (Caption | AttrColumn)[]): AttrColumn[] =>
  entries.map((entry) => {
    const column = typeof entry === 'string' ? { title: entry } : entry;
    return { label: fields[column.title ?? '']?.[family], ...column };
  });

/** What a card shows of a product once it is unfolded. */
export const fittings = columns(
  'dealer',
  '表面要求',
  '门扇',
  '铰链',
  '窗花',
  '猫眼',
  '标牌',
  '锁具',
  '副锁',
  '锁把',
  '标件',
  '包装品牌',
  '包装方式',
);
