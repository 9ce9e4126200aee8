import { Fields } from '@/ui/Fields';
import { bySquare, type SettlementPriceData } from './settlementPrice';

interface SettlementPriceDetailProps {
  data: SettlementPriceData;
  handler?: string | null;
}

/** A settlement price to read, in pairs of a title and a value. */
export function SettlementPriceDetail({ data, handler }: SettlementPriceDetailProps) {
  const isBySquare = data.priceMethod === bySquare;
  const pairs: [title: string, value: unknown, shown?: boolean][] = [
    ['计价方式', data.priceMethod],
    ['平方单价(元/平)', data.squarePrice, isBySquare],
    ['成品销售单价(元/樘)', data.salesPrice],
    ['增配加价(元/樘)', data.accessoryPrice, isBySquare],
    ['组件销售单价(元/樘)', data.componentPrice],
    ['销售单价是否含配件', data.isAccessories],
    ['销售单价是否含税', data.isIncludeTax],
    ['销售单价是否含运费/居间/安装', data.isFreight],
    ['实际业务经手人', handler || '无'],
    ['价格信息备注', data.priceRemark],
  ];
  return (
    <Fields
      columns={2}
      fields={pairs.filter(([, , shown = true]) => shown).map(([title, value]) => [title, value as string])}
    />
  );
}
