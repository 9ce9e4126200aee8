import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { BarcodeLine, BarcodeLines, MatchedCard } from '@/scan';
import { formatProInfoTitle } from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { RowList } from '@/ui/list/RowList';
import { LoadingViews } from '@/ui/LoadingViews';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { TabPages, themedBar } from '@/ui/tabs/TabPages';
import { text } from '@/ui/text';
import { handlingColumns } from '../columns';
import { getFormatParamString } from './getFormatParamString';
import type { BacklogProduct } from './handling';
import { DepartmentLine, type AddedProducts } from './products';

const PriceLine = ({ selling_cost, now_price, sales_price, color }: BacklogProduct & { color: string }) => (
  <Fields
    columns={2}
    style={styles.prices}
    valueStyle={{ color }}
    fields={[
      ['成本单价', `￥${(isDataValid(selling_cost) ? selling_cost : now_price) ?? ''}`],
      ['销售单价', `￥${sales_price ?? ''}`],
    ]}
  />
);

const ScannedProduct = ({ product }: { product: BacklogProduct }) => {
  const codes = listOf(product.scan_list);
  return (
    <MatchedCard title={formatProInfoTitle(product)} count={Number(product.number ?? 0)}>
      {(isOpen) => (
        <>
          <PriceLine {...product} color="#FF5400" />
          {isOpen && (
            <>
              <DepartmentLine {...product} />
              <ProductAttr header={handlingColumns} rowData={product} numberOfLines={2} />
            </>
          )}
          <BarcodeLines
            barcodes={isOpen ? codes : codes.slice(0, 1)}
            renderLine={(code) => <BarcodeLine key={code} barcode={code} />}
          />
        </>
      )}
    </MatchedCard>
  );
};

const ManualProduct = ({ product }: { product: BacklogProduct }) => (
  <View style={styles.card}>
    <View style={[basestyle.item_space_between_row, styles.head]}>
      <Text style={[text.heading, styles.name]}>{product.zhizaobm}</Text>
      <Text style={text.label}>数量：{product.number}</Text>
    </View>
    <View style={styles.lines}>
      <Text style={text.value}>
        {getFormatParamString(product, 'dangci', [
          'menshan',
          'kuanghou',
          'qianbanhou',
          'houbanhou',
          'guige',
          'biaomianyq',
        ])}
      </Text>
      <Text style={text.label}>
        {getFormatParamString(product, 'menkuang', ['huase', 'zhusuo', 'kaixiang'])}
      </Text>
      <PriceLine {...product} color="#EE6D2D" />
    </View>
  </View>
);

/** Scanned products, for a page that scrolls with more than these. */
export const ScannedProductList = ({ data }: { data: BacklogProduct[] }) =>
  data.map((product, index) => <ScannedProduct key={index} product={product} />);

const productsAs = (data: BacklogProduct[], Product: typeof ManualProduct) => () =>
  data.length ? (
    <RowList
      rows={data}
      drawRow={(product) => <Product product={product} />}
      header={<View style={styles.top} />}
    />
  ) : (
    LoadingViews.noDataContent('暂无数据')
  );

/** The products of an application, by the way in which they came into it. */
export const HandlingProductList = ({ data }: { data: AddedProducts }) => (
  <TabPages
    renderTabBar={themedBar}
    pages={[
      { title: '扫描条码', render: productsAs(data.sweep_code, ScannedProduct) },
      { title: '手动添加', render: productsAs(data.hand_input, ManualProduct) },
    ]}
  />
);

const styles = StyleSheet.create({
  top: { height: 10 },
  card: { ...basestyle.card, marginBottom: 10, overflow: 'hidden' },
  head: { gap: 8, paddingHorizontal: 12, paddingVertical: 8, backgroundColor: '#EEF7FE' },
  name: { flex: 1 },
  lines: { gap: 4, padding: 12 },
  prices: { marginBottom: 4 },
});
