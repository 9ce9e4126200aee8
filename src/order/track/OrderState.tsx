import { PluginList } from '@/base/native/PluginList';
import { Picture } from '@/ui/pictures/Picture';
import { Screen } from '@/ui/screen/Screen';
import { OrderConfigTools } from '../config/OrderConfigTools';
import { orderEntry, roleOf } from '../entry';
import type { OrderRouteTable, Role } from '../records';
import { RoleBackdrop, roleLooks } from '../views/roleLooks';
import { OrderStatePage, type OrderStateParams } from './OrderStatePage';

/** One order: how far its lines have come, and what can be done with all of it. */
export class OrderState extends Screen<OrderStateParams> {
  override title = '订单状态';
  protected override backend = 'order' as const;
  protected override readonly entry = this.params.fromOther
    ? this.enters(orderEntry(this.params.tokenurl))
    : undefined;

  protected override opened() {
    PluginList.eventCountWithAttributes('vkq_order', { page: '订单系统——订单详情界面' });
  }

  private get roleType(): Role {
    const urls = this.entry ? this.entry.data?.urls : this.params.urls;
    return this.params.roleType ?? (urls ? roleOf(urls) : OrderConfigTools.DefaultRoleType);
  }

  private openReports = () => {
    const { endpoints: urls, roleType } = this;
    this.visit('tableCenter', { orderNo: this.params.code.oea01, urls, roleType });
  };

  protected override navBar() {
    const { roleType } = this;
    const isStaff = roleType === 'in';
    const isReady = !this.entry || this.entry.phase === 'ready';
    const hasReports = this.params.fromPage !== 'tableCenter' && isReady;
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

  protected override renderContent() {
    const urls = this.endpoints as OrderRouteTable;
    return this.renderPart(OrderStatePage, { ...this.params, urls, roleType: this.roleType });
  }
}
