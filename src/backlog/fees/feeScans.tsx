import { pending, success } from '@/base/outcome';
import { SqlCache } from '@/base/sqlite/SqlCache';
import { PrefixCache, prefixScans, prefixTypes, type PrefixProducts } from '@/scan';
import { formatProInfoTitle, panelColumns } from '@/stock/parts';
import { backlog } from '../calls';
import { feeColumns } from '../columns';
import { AgeLine } from './AgeLine';
import type { JiyaFeeProduct } from './fees';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** The phone number of who has scanned them. */
    feeScansOf: string;
  }
}

/** What was scanned for applications. It stays on the phone until the user clears it. */
export const feeScans: PrefixProducts<JiyaFeeProduct> = {
  cache: new PrefixCache({
    cache: new SqlCache({
      name: 'jiyacollectfee',
      version: '1.0',
      tables: { JiyaFee_Type: `${prefixTypes}, qcprice text`, JiyaFee_Scan: prefixScans },
    }),
    types: 'JiyaFee_Type',
    scans: 'JiyaFee_Scan',
    extra: { column: 'qcprice', of: ({ qc_price }) => qc_price },
    keyOf: ({ product_md5 }) => product_md5,
    backend: backlog,
    look: (productcode, api) =>
      pending(async () => {
        const found = await api.get<{ subitem?: JiyaFeeProduct[] } | null>('productList', { productcode });
        return found.ok ? success(found.data?.subitem?.[0] ?? null) : found;
      }),
  }),
  nameOf: (product) =>
    [product.huase, product.kaixiang, product.guige].join('') || formatProInfoTitle(product),
  titleOf: formatProInfoTitle,
  header: panelColumns,
  headerAll: feeColumns.headerAll,
  factsOf: ({ intime, age }) => [
    ['入库时间', intime],
    ['库龄时间', age],
  ],
  renderHead: (product) => <AgeLine {...product} />,
  extra: { title: '期初', fixed: true },
};
