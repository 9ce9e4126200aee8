import { PluginList } from '@/base/native/PluginList';
import { Picture } from '@/ui/pictures/Picture';
import { OrderConfigTools } from '../config/OrderConfigTools';
import { roleOf } from '../entry';
import type { OrderRouteTable, Role } from '../records';
import { RoleBackdrop, roleLooks } from '../views/roleLooks';
import { EntryScreen } from './EntryScreen';
import { OrderStatePage, type OrderStateParams } from './OrderStatePage';

/** One order: how far its lines have come, and what can be done with all of it. */
export class OrderState extends EntryScreen<OrderStateParams> {
  override title = '订单状态';
  protected override readonly tokenUrl = this.params.fromOther ? this.params.tokenurl : undefined;

  protected override opened() {
    PluginList.eventCountWithAttributes('vkq_order', { page: '订单系统——订单详情界面' });
    super.opened();
  }

  private get roleType(): Role {
    const { data } = this.table;
    return this.params.roleType ?? (data ? roleOf(data) : OrderConfigTools.DefaultRoleType);
  }

  private openReports = () => {
    const urls = this.table.data!;
    this.push('tableCenter', { orderNo: this.params.code.oea01, urls, roleType: this.roleType });
  };

  protected override navBar() {
    const { roleType } = this;
    const isStaff = roleType === 'in';
    const hasReports = this.params.fromPage !== 'tableCenter' && this.table.phase === 'ready';
    return {
      backgroundColor: roleLooks[roleType].barColor(),
      ...(hasReports && {
        rightButtonTitle: '报表中心',
        rightIconName: isStaff ? ('guanli' as const) : undefined,
        renderRightIcon: isStaff ? undefined : () => <Picture name="order_icon_report" size={16} />,
        onRightButtonPress: this.openReports,
      }),
    };
  }

  protected override renderNavBar() {
    return (
      <>
        <RoleBackdrop roleType={this.roleType} />
        {super.renderNavBar()}
      </>
    );
  }

  protected override renderPage(urls: OrderRouteTable) {
    return this.renderPart(OrderStatePage, { ...this.params, urls, roleType: this.roleType });
  }
}
