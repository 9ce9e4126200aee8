import { PluginList } from '@/base/native/PluginList';
import { settings } from '@/base/settings';
import { Screen } from '@/ui/screen/Screen';
import { OrderConfigTools } from '../config/OrderConfigTools';
import { orderEntry, roleOf } from '../entry';
import type { OrderRouteTable } from '../records';
import { OrderHomePage } from './OrderHomePage';

/** The way into the order system. Its page is drawn as soon as the endpoint table is there. */
export class OrderHome extends Screen<{ url?: string }> {
  override title = '订单列表';
  protected override backend = 'order' as const;
  protected override readonly entry = this.enters({
    ...orderEntry(this.params.url),
    accept: ({ k8s_order_route }) => Boolean(k8s_order_route?.includes(settings.orderGateway)),
  });

  protected override opened() {
    PluginList.eventCountWithAttributes('vkq_order', { type: '订单系统' });
  }

  override componentDidMount() {
    super.componentDidMount();
    void OrderConfigTools.clearConfigClass();
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    // They may be others for the next user, or tomorrow.
    void OrderConfigTools.clearConfigClass();
  }

  /** The page has a bar of its own. */
  protected override renderNavBar() {
    return this.entry.phase === 'ready' ? null : super.renderNavBar();
  }

  protected override renderContent() {
    return this.renderPart(OrderHomePage, { roleType: roleOf(this.endpoints as OrderRouteTable) });
  }
}
