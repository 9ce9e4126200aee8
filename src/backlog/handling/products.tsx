import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { pending, success, type Outcome } from '@/base/outcome';
import { SqlCache, type Statement } from '@/base/sqlite/SqlCache';
import { now } from '@/base/tools/days';
import { sum } from '@/kit/money';
import { PrefixCache, prefixScans, prefixTypes, type PrefixProducts } from '@/scan';
import { formatProInfoTitle, GradeTag, panelColumns } from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import { text } from '@/ui/text';
import { backlog } from '../calls';
import { handlingColumns } from '../columns';
import type { BacklogProduct } from './handling';

const cache = new SqlCache({
  name: 'psczjyDB',
  version: '2.0',
  tables: {
    Psczjy_Type: `${prefixTypes}, salePrice text`,
    Psczjy_Scan: prefixScans,
    Psczjy_Input: 'code text PRIMARY KEY, content text, time text',
  },
});

/** The department that made a product, and its grade. */
export const DepartmentLine = ({ zhizaobm, dangci }: BacklogProduct) => (
  <View style={basestyle.horizontal}>
    <Text style={text.label}>部门：</Text>
    <Text style={[text.value, styles.department]}>{zhizaobm}</Text>
    <GradeTag grade={dangci} />
  </View>
);

/** The price that the user typed wins over the product's own. */
const priced = (product: BacklogProduct, typed: string) =>
  isDataValid(typed) ? { ...product, sales_price: typed } : product;

/** What was scanned for the next application. It stays on the phone until that is sent, or the user clears it. */
export const handlingScans: PrefixProducts<BacklogProduct> = {
  cache: new PrefixCache({
    cache,
    types: 'Psczjy_Type',
    scans: 'Psczjy_Scan',
    extra: { column: 'salePrice' },
    keyOf: ({ product_md5 }) => product_md5,
    backend: backlog,
    look: (product_code, api) =>
      pending(async () => {
        const found = await api.get<BacklogProduct | null>('sweepCodeInfo', { product_code });
        // The service refuses codes that it doesn't know.
        return found.ok || found.code === undefined ? found : success(null);
      }),
  }),
  nameOf: (product) =>
    [product.huase, product.kaixiang, product.guige].filter(isDataValid).join(' ') ||
    formatProInfoTitle(product),
  titleOf: formatProInfoTitle,
  header: panelColumns,
  headerAll: handlingColumns,
  factsOf: ({ now_price }) => [['成本单价', `￥${now_price ?? ''}`]],
  renderHead: (product) => <DepartmentLine {...product} />,
  extra: { title: '销售单价' },
  withExtra: priced,
};

/** The products of the next application, by the way in which they came into it. */
export interface AddedProducts {
  sweep_code: BacklogProduct[];
  hand_input: BacklogProduct[];
}

/** They lie on the phone together with codes that have no product. */
export interface PsczjyCacheData extends AddedProducts {
  productsNum: number;
  /** All that go with the application. Those that could not be looked up wait for the next one. */
  codes: string[];
}

export const noProducts: PsczjyCacheData = { sweep_code: [], hand_input: [], productsNum: 0, codes: [] };

export async function getData(): Promise<Outcome<PsczjyCacheData>> {
  const scans = handlingScans.cache;
  const matched = await scans.matched();
  if (!matched.ok) return matched;
  const without = await scans.failed(0);
  if (!without.ok) return without;
  const picked = await cache.run<{ content: string }>('SELECT content FROM Psczjy_Input ORDER BY rowid');
  if (!picked.ok) return picked;

  const sweep_code = matched.data.map(({ product, codes, extra }) => ({
    ...priced(product, extra),
    scan_list: codes,
    number: codes.length,
    counts: codes.length,
  }));
  const hand_input = picked.data.map(({ content }) => {
    const product: BacklogProduct = JSON.parse(content);
    return { ...product, number: product.num ?? 0, counts: product.num ?? 0 };
  });
  return success({
    sweep_code,
    hand_input,
    productsNum: sum([...sweep_code, ...hand_input].map(({ number }) => number)),
    codes: [...matched.data, ...without.data].flatMap(({ codes }) => codes),
  });
}

/** Keeps what the user picked by hand, in place of all that he had picked before. */
export const insetInputData = (products: BacklogProduct[]) => {
  const time = now();
  return cache.together([
    ['DELETE FROM Psczjy_Input'],
    ...products.map((product): Statement => [
      'REPLACE INTO Psczjy_Input (code, content, time) VALUES (?, ?, ?)',
      [product.product_md5 ?? '', JSON.stringify(product), time],
    ]),
  ]);
};

/** Takes out what an application was sent with. More may have been scanned meanwhile. */
export async function removeSent({ codes }: PsczjyCacheData): Promise<Outcome<unknown>> {
  const removed = await cache.clear('Psczjy_Input');
  return removed.ok ? handlingScans.cache.remove(codes) : removed;
}

export async function deleteData(): Promise<Outcome<unknown>> {
  const deleted = await cache.clear('Psczjy_Input');
  return deleted.ok ? handlingScans.cache.clear() : deleted;
}

const styles = StyleSheet.create({ department: { flexShrink: 1 } });
