import { columns, fittings } from '@/stock/parts';
import { colours } from '@/ui/colours';
import type { AttrColumn } from '@/ui/ProductAttrViews';

const opening: AttrColumn = { title: '门扇开孔', label: 'menshankaikong' };
const count: AttrColumn = { title: '库存', label: 'counts' };
/** A date that comes with the time of day. */
const day = (title: string, label: string): AttrColumn => ({
  title,
  label,
  format: (time) => time.split(' ')[0],
});
const price = (title: string, label: string): AttrColumn => ({ title, label, color: colours.blue });

const construction = columns(
  'dealer',
  '订单类别',
  '花色',
  '开向',
  '规格',
  '底框材料',
  '前板厚',
  '后板厚',
  '门框材料',
  opening,
  '表面方式',
  '框厚',
);

export const handlingColumns = [
  ...columns('dealer', '门框'),
  count,
  ...construction,
  ...fittings,
  price('销售单价', 'sales_price'),
];

const aged = [
  day('入库时间', 'intime'),
  { ...count, color: colours.blue },
  day('总装时间', 'pakagetime'),
  ...columns('dealer', '制造部门', '门框'),
  ...construction,
];
const monthPrice = price('本月单价', 'benyuedj');

/** What a card shows of a product at first, and all of it. */
export const feeColumns = {
  header: [...aged, monthPrice],
  headerAll: [...aged, ...fittings, monthPrice],
};
