import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { splitTime } from '@/base/tools/dateTexts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import type { StockProduct } from '../cache/product';
import { columns, frame, hardware, pattern } from '../product/columns';
import { DepartmentLine } from '../product/DepartmentLine';
import { ProductCard } from '../product/ProductCard';

export interface TransferData extends StockProduct {
  type?: string | number;
}

/** Older servers have other names for these. */
const olderNames = {
  amount: 'shuliang',
  type_text: 'leixing',
  loading_time: 'zhuangcherq',
  qianbanhou: 'qianbanh',
  customer_name: 'hehumc',
  base_price: 'biaojianjg',
  little_price: 'xiaoweidj',
  customized_price: 'dingzhidj',
  total_price: 'zongdj',
  sum: 'zhichuje',
};

function withNewNames(transfer: TransferData): TransferData {
  const valueOf = ([name, older]: [string, string]) =>
    isDataValid(transfer[name]) ? transfer[name] : transfer[older];
  return {
    ...transfer,
    ...Object.fromEntries(Object.entries(olderNames).map((names) => [names[0], valueOf(names)])),
  };
}

const build = columns(
  'dealer',
  { title: '装车时间', format: splitTime },
  ...pattern,
  { title: '门框', style: { width: '100%' } },
  ...frame,
  '门框材料',
  '门扇开孔',
);

const fittings = columns(
  'dealer',
  '门扇',
  '铰链',
  '窗花',
  '表面方式',
  '表面要求',
  ...hardware,
  '其它',
  '订单类别',
);

const price = (title: string, label: string, color?: string): AttrColumn => ({
  title,
  label,
  color,
  defaultValue: '0',
});

const business = [
  ...columns('dealer', { title: '客户', style: { width: '100%' } }),
  price('标配价格', 'base_price'),
  price('小微加价', 'little_price', colours.blue),
  price('定制加价', 'customized_price', colours.blue),
  price('总单价', 'total_price', colours.red),
  price('支出金额', 'sum', colours.red),
];

const header = [...build, ...business];
const headerAll = [...build, ...fittings, ...business];

/** Goods that came from a base, with what they cost. */
export const TransferRow = ({ transfer }: { transfer: TransferData }) => {
  const product = withNewNames(transfer);
  const color = Number(product.type) === 1 ? colours.blue : colours.orange;
  return (
    <ProductCard
      product={product}
      figureColor="#348CFF"
      figure={`(数量:${product.amount || 0})`}
      header={header}
      headerAll={headerAll}
      above={
        <View style={basestyle.horizontal}>
          {isDataValid(product.type_text) && (
            <Text style={[styles.type, { borderColor: color, color }]}>{String(product.type_text)}</Text>
          )}
          <View style={styles.department}>
            <DepartmentLine product={product} label="部门:" />
          </View>
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  type: { ...text.tag, marginRight: 8, paddingHorizontal: 5, borderWidth: 1, borderRadius: 3 },
  department: { flex: 1 },
});
