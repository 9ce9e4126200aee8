import type { Urls } from '@/base/records';
import { SearchScreen } from '@/ui/screen/SearchScreen';
import { TabPages } from '@/ui/tabs/TabPages';
import { RecordDetailList, type RecordDetailListParams } from './RecordDetailList';

export interface InvoicingRecordDetailParams {
  searchUrls?: Urls;
  /** "sale" shows the sales, anything else the goods that came or went otherwise. */
  pageType?: string;
}

/** What was sold, or came and went, record by record. */
export class InvoicingRecordDetail extends SearchScreen<InvoicingRecordDetailParams> {
  private readonly isSale = this.params.pageType === 'sale';
  override title = this.isSale ? '销售明细' : '收支明细';

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  private renderList = (params: RecordDetailListParams) =>
    this.renderPart(RecordDetailList, params, this.searched);

  protected override renderContent() {
    if (this.isSale) return this.renderList({});
    return (
      <TabPages
        pages={[
          { title: '有效数据', render: () => this.renderList({ type: 1 }) },
          { title: '无效数据', render: () => this.renderList({ type: 2 }) },
        ]}
      />
    );
  }
}
