import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { splitTime } from '@/base/tools/dateTexts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldCard } from '@/ui/FoldCard';
import { IconFont } from '@/ui/IconFont';
import { DropDownTrigger } from '@/ui/popups/DropDownTrigger';
import { Touch } from '@/ui/press/Touch';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import type { StockProduct } from '../cache/product';
import { columns, frame, hardware, pattern } from '../product/columns';
import { DepartmentLine } from '../product/DepartmentLine';
import { formatProInfoTitle } from '../product/formatProInfoTitle';
import { ShowEditItem, ShowItem } from '../product/ShowItem';

/** What the user fills in. */
export interface PriceEdits {
  benyuedj?: string;
  xiayuedj?: string;
  sale_price?: string;
  allot_fee?: string;
  owe_fee?: string;
  customer_id?: string | number;
  customer_name?: string;
  deliver_method?: string;
}

export interface CachedGoods extends StockProduct, PriceEdits {
  /** How many: of the opening stock, and of scanned goods. */
  qichusl?: string | number;
  amount?: string | number;
  create_time?: string;
}

const short = columns(
  'dealer',
  { title: '门框', style: { width: '100%' } },
  ...pattern,
  ...frame,
  '门扇',
  '门框材料',
  '门扇开孔',
);

const full = [
  ...short,
  ...columns('dealer', '铰链', '窗花', ...hardware, '表面方式', '表面要求', '其它', '订单类别'),
];

const openingPrices = { benyuedj: '本月单价：', xiayuedj: '下月单价：' };
const salePrices = { sale_price: '销售单价：', allot_fee: '仓储收入：', owe_fee: '欠费额：' };

interface CachedGoodsRowProps {
  goods: CachedGoods;
  isOpening: boolean;
  deliverMethods: string[];
  onEdit(changes: PriceEdits): void;
  onCustomer(): void;
}

/** Goods with their attributes and the prices to fill in. */
export function CachedGoodsRow({
  goods,
  isOpening,
  deliverMethods,
  onEdit,
  onCustomer,
}: CachedGoodsRowProps) {
  const prices = Object.entries(isOpening ? openingPrices : salePrices) as [keyof PriceEdits, string][];
  return (
    <FoldCard>
      {(isOpen) => (
        <>
          <View style={[basestyle.item_space_between_row, styles.head]}>
            <Text style={[text.heading, styles.title]}>{formatProInfoTitle(goods)}</Text>
            <Text style={text.figure}>数量:{isOpening ? goods.qichusl : goods.amount}</Text>
          </View>
          <DepartmentLine product={goods} label="部门:" />
          {!isOpening && <ShowItem autoWidth label="扫描时间：" value={splitTime(goods.create_time)} />}
          <ProductAttr header={isOpen ? full : short} rowData={goods} />
          <View style={styles.prices}>
            {prices.map(([field, label]) => (
              <ShowEditItem
                key={field}
                label={label}
                value={goods[field]}
                placeholder={field === 'owe_fee' ? '0' : undefined}
                onChangeText={(typed) => onEdit({ [field]: typed })}
              />
            ))}
            {!isOpening && (
              <>
                <Touch onPress={onCustomer} style={styles.choice}>
                  <Chosen label="客户" value={goods.customer_name} />
                </Touch>
                <DropDownTrigger
                  menuList={deliverMethods}
                  content={goods.deliver_method}
                  onPress={(deliver_method: string) => onEdit({ deliver_method })}
                  containerStyle={styles.choice}
                >
                  <Chosen label="提货方式" value={goods.deliver_method} />
                </DropDownTrigger>
              </>
            )}
          </View>
        </>
      )}
    </FoldCard>
  );
}

/** Something that must be chosen. */
const Chosen = ({ label, value }: { label: string; value?: string }) => (
  <>
    <Text style={text.label}>
      {label}
      <Text style={{ color: colours.red }}>*</Text>
    </Text>
    <Text numberOfLines={1} style={styles.value}>
      {value}
    </Text>
    <IconFont name="bianji" size={Size(16)} color={colours.blue} />
  </>
);

const styles = StyleSheet.create({
  head: { alignItems: 'flex-start', gap: 8, marginBottom: 6 },
  title: { flex: 1 },
  prices: { flexDirection: 'row', flexWrap: 'wrap' },
  choice: { flexDirection: 'row', alignItems: 'center', width: '50%', minHeight: 44, paddingRight: 8 },
  value: { ...text.value, flex: 1, paddingHorizontal: 5 },
});
