import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { Routes } from '@/base/nav/routes';
import { Screen } from '@/ui/screen/Screen';
import { CusScrollableTabBar } from '@/ui/tabs/CusScrollableTabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import type { Id } from '../records';
import { ReportTableTab } from './ReportTableTab';

interface TableCenterParams {
  customer?: string;
  /** Comes before the order: the reports are about all that this customer has. */
  customerNo?: string;
  orderNo?: string;
  /** His role in the order system, for the orders that are opened from here. */
  roleType?: Routes['orderState']['roleType'];
}

interface Report {
  title?: string;
  status?: Id;
}

/** The reports about a customer or an order. The server decides which there are. */
export class TableCenter extends Screen<TableCenterParams> {
  override title = `客户报表中心${this.params.customer ? `(${this.params.customer})` : ''}`;
  protected override backend = 'customer' as const;

  private readonly reports = this.loads<Report[] | null>(() => this.api.get('reportMenu', this.subject), {
    isEmpty: (reports) => !Array.isArray(reports) || !reports.length,
  });

  private get subject() {
    const { customerNo, orderNo = '' } = this.params;
    return isDataValid(customerNo) ? { customerNo } : { orderNo };
  }

  /** The name of the customer needs its room. */
  protected override navBar() {
    return { titleStyle: { maxWidth: 0.8 * screenWidth } };
  }

  private openOrder = (oea01: string) =>
    this.visit('orderState', {
      code: { oea01 },
      fromOther: !isDataValid(this.params.orderNo),
      urls: this.endpoints,
      tokenurl: this.endpoints?.tokenurl ?? '',
      roleType: this.params.roleType,
      fromPage: 'tableCenter',
    });

  protected override renderContent() {
    const { subject, openOrder } = this;
    return this.renderLoadable(this.reports, (reports) => (
      <TabPages
        locked
        pages={reports.map(({ title = '', status }) => ({
          title,
          render: () => this.renderPart(ReportTableTab, { status, subject, openOrder }),
        }))}
        renderTabBar={(pager) => <CusScrollableTabBar {...pager} />}
      />
    ));
  }
}
