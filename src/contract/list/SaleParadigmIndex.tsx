import type { TokenRecord } from '@/base/records';
import { OpenPages } from '@/ui/screen/OpenPages';
import type { PagedScreen } from '@/ui/screen/PagedScreen';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { ContractPage } from './ContractPage';
import { StatisticsPage } from './StatisticsPage';

interface SaleToken extends TokenRecord {
  /** Where the endpoint table lies. */
  routes?: string;
}

const reviews = [
  { title: '待审核', status: 'running' },
  { title: '已审核', status: 'agree' },
  { title: '未通过', status: 'refuse' },
  { title: '流程结束', status: 'complete' },
];

/** The contract applications of the user. All screens behind it work with what it has fetched. */
export class SaleParadigmIndex extends Screen {
  override title = '合同申请';
  protected override backend = 'sale' as const;
  protected override entry = this.enters<SaleToken>({
    tokenUrl: this.params.urls?.mainenter ?? '',
    table: ({ routes }) => routes,
  });
  private readonly pages = new OpenPages<PagedScreen<any, any>>();

  /** An application that was sent or changed may stand in another list than before. */
  private readonly refresh = () =>
    this.busy.during(Promise.all([...this.pages].map(({ list }) => list.reloadShown())), '刷新中');

  private readonly add = () => {
    if (this.entry.data) this.push('addSale', { code: 'add', refresh: this.refresh });
  };

  protected override navBar() {
    return this.entry.data ? { rightIconName: 'add-to' as const, onRightButtonPress: this.add } : {};
  }

  protected override renderContent() {
    return (
      <TabPages
        pages={[
          { title: '合同审核情况', render: () => this.renderPart(StatisticsPage, {}, this.pages.keep) },
          ...reviews.map(({ title, status }) => ({
            title,
            render: () => this.renderPart(ContractPage, { status, refresh: this.refresh }, this.pages.keep),
          })),
        ]}
      />
    );
  }
}
