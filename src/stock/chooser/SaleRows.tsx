import { listOf } from '@/kit/listOf';
import type { StockTypeClass, StockTypeSelection } from '../types';
import { Chips } from './Chips';
import { HandlerPicker } from './HandlerPicker';
import { PriceRow } from './PriceRow';
import { offersFor } from './selectionRules';

interface SaleRowsProps {
  type: StockTypeClass;
  selection: StockTypeSelection;
  /** Of the list of handlers. */
  handleUrl: string;
  /** The goods are sold in another way. */
  onSell(chosen: Pick<StockTypeSelection, 'sales_mode' | 'is_invoice'>): void;
  onChange(field: string, value: string): void;
  onOweFee(price: string): void;
}

/** How goods are sold, and by whom. */
export function SaleRows({ type, selection, handleUrl, onSell, onChange, onOweFee }: SaleRowsProps) {
  const { saleMethods, takeModes } = offersFor(type, selection);
  const { owe_fee = '', handled_by } = selection;
  return (
    <>
      <Chips
        title="销售模式"
        data={listOf(type.salesRelation).map(({ salesModel }) => salesModel)}
        selectValue={selection.sales_mode}
        onclick={(_, sales_mode) => onSell({ sales_mode })}
      />
      <Chips
        title="销售方式"
        data={saleMethods.map(({ methodName }) => methodName)}
        selectValue={selection.is_invoice}
        onclick={(_, is_invoice) => onSell({ is_invoice })}
      />
      <Chips
        title="提货方式"
        data={takeModes}
        selectValue={selection.deliver_method}
        onclick={(_, method) => onChange('deliver_method', method)}
      />
      <PriceRow title="欠费额" placeholder="输入欠费额" value={owe_fee} onChangeText={onOweFee} />
      <HandlerPicker
        url={handleUrl}
        value={handled_by ?? ''}
        onChange={(name) => onChange('handled_by', name)}
      />
    </>
  );
}
