import type { AttrColumn } from '@/ui/ProductAttrViews';
import { productFields, type KeyFamily, type StockField } from './productFields';
import { saleFields } from './saleFields';

const fields: Record<string, StockField> = { ...productFields, ...saleFields };

export type Caption = keyof typeof productFields | keyof typeof saleFields;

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
