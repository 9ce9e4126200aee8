import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { effectiveTypeOf, type StockTypeSelection } from '../types';
import { ScanFailList } from './ScanFailList';
import { ScanSuccessList } from './ScanSuccessList';

export interface ScanHistoryDetailParams {
  /** The address of the barcode lookup. */
  queryUrl?: string;
  effectiveType?: number | string;
  /** "basestore" shows the scans of the base general store. */
  fromPage?: string;
  /** Called after codes were entered again. */
  callback?(): void;
  typeData?: StockTypeSelection;
  /** Where a train takes the goods. */
  region?: string;
  /** Codes whose lookup failed are shown first. */
  opensFailed?: boolean;
}

/** What the scan cache holds of one half of the stock, by what came of the lookups. */
export class ScanHistoryDetail extends Screen<ScanHistoryDetailParams> {
  override title = '历史详情';

  protected override renderContent() {
    const { fromPage, queryUrl, callback, typeData, region, opensFailed } = this.params;
    const half = {
      effectiveType: effectiveTypeOf(this.params),
      store: fromPage === 'basestore' ? ('basestore' as const) : ('stock' as const),
    };
    return (
      <TabPages
        initialPage={opensFailed ? 1 : 0}
        pages={[
          { title: '匹配失败', render: () => this.renderPart(ScanFailList, { ...half, issuccess: 0 }) },
          {
            title: '查询失败',
            render: () =>
              this.renderPart(ScanFailList, { ...half, issuccess: -1, queryUrl, callback, typeData, region }),
          },
          { title: '匹配成功', render: () => this.renderPart(ScanSuccessList, half) },
        ]}
      />
    );
  }
}
