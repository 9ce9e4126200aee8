import { SqlCache } from '@/base/sqlite/SqlCache';
import { PrefixCache, prefixScans, prefixTypes, type PrefixProducts } from '@/scan';

export interface PricedDoor {
  /** Doors of several prefixes are one product. */
  model: string;
  name: string;
  colour: string;
  size: string;
  opening: string;
}

const header = [
  { title: '型号', label: 'model' },
  { title: '花色', label: 'colour' },
  { title: '规格', label: 'size' },
  { title: '开向', label: 'opening' },
];

/** The model of goods that are scanned by prefix. A module has one such record for each kind. */
export const pricedDoors: PrefixProducts<PricedDoor> = {
  cache: new PrefixCache({
    cache: new SqlCache({
      name: 'showcaseDoors',
      version: '1.0',
      tables: { Showcase_Type: `${prefixTypes}, salePrice text`, Showcase_Scan: prefixScans },
    }),
    types: 'Showcase_Type',
    scans: 'Showcase_Scan',
    extra: { column: 'salePrice' },
    keyOf: ({ model }) => model,
    backend: 'platform',
    look: (code, api) => api.get('door', { code }),
  }),
  nameOf: ({ colour, size, opening }) => [colour, size, opening].join(' '),
  titleOf: ({ name }) => name,
  header,
  headerAll: header,
  factsOf: ({ name }) => [['名称', name]],
  extra: { title: '销售单价' },
};
