import { isDataValid } from '@/base/isDataValid';
import { tokenInBody } from '@/kit/Api';
import { Content } from '@/kit/Content';
import { dial } from '@/kit/dial';
import { listOf } from '@/kit/listOf';
import { SideDrawer } from '@/ui/overlay/SideDrawer';
import { Screen } from '@/ui/screen/Screen';
import { OrderConfigTools } from '../config/OrderConfigTools';
import { loadDoorTypes } from '../doorTypes';
import type { OrderRouteTable, PendingOrder, Role } from '../records';
import { CartFloatButton } from '../views/CartFloatButton';
import { IndexTopMenuView, type MenuCode } from '../views/IndexTopMenuView';
import { OrderScrollTabView } from '../views/OrderScrollTabView';
import { defaultPeriod, type OrderFilter } from './orderFilter';
import { OrderFilterPanel } from './OrderFilterPanel';
import { OrderStatusList } from './OrderStatusList';
import { PendingCard } from './PendingCard';

interface HomePageParams {
  urls: OrderRouteTable;
  roleType: Role;
}

interface HomePageState {
  /** The filter panel is open. */
  isOpen: boolean;
}

interface PendingReply {
  unconfirm_list?: PendingOrder[];
  waitconfirm_list?: PendingOrder[];
  count?: number | string;
}

const tabs = [
  { title: '待产', state: '9' },
  { title: '在产', state: '4' },
  { title: '结存', state: '5' },
  { title: '已交付', state: '8' },
];

/** The order home: the ways to a new order, what waits for the user, and the orders by state. */
export class OrderHomePage extends Screen<HomePageParams, HomePageState> {
  protected override backend = 'order' as const;
  override state: HomePageState = { isOpen: false };
  /** What the user has chosen to see. */
  private filterMenu: Partial<OrderFilter> = {};
  private readonly lists: (OrderStatusList | null)[] = [];
  private readonly toConfirm = this.pending('11');
  private readonly toAudit = this.pending('12');

  private readonly isMe = this.params.roleType === 'in' ? '1' : '0';
  /** Nobody knows whether what waited for the user still does. */
  private isDoubtful = false;

  protected override opened() {
    this.loadPending();
    this.listen('orderChanged', () => {
      this.loadPending();
      this.refreshLists();
    });
    // The lists by state see to that themselves.
    this.listen('outdated', () => (this.isDoubtful = true));
    void this.prepareConfiguration();
  }

  protected override shown() {
    if (!this.isDoubtful && !this.toConfirm.errorText && !this.toAudit.errorText) return;
    this.isDoubtful = false;
    this.loadPending();
  }

  /** A configuration opens at once when the classes of its door type are on the phone. */
  private async prepareConfiguration() {
    const { urls } = this.params;
    const doorTypes = await loadDoorTypes(urls);
    if (doorTypes.ok) await OrderConfigTools.getConfigClassFromServer(urls);
  }

  /** The first of the orders that wait for the user, and how many they are. */
  private pending(method: '11' | '12') {
    const first = { self: '1', method, page: 1, pagesize: 1 };
    return this.uses(
      new Content<PendingReply>(() => this.api.post('order_orderList_java', first, tokenInBody)),
    );
  }

  private loadPending() {
    if (this.params.roleType !== 'in') return;
    void this.toConfirm.reload();
    void this.toAudit.reload();
  }

  /** As long as the user has chosen no period, the last half year moves on with the days. */
  private filter = (): OrderFilter => ({ ...defaultPeriod(), ...this.filterMenu });

  private refreshLists() {
    for (const list of this.lists) void list?.refreshData(this.filter());
  }

  /** An opened screen returned; 1 tells that it changed orders. New ones wait for their start. */
  private reBack = (result?: number) => {
    if (result === 1) void this.lists[0]?.refreshData(this.filter());
  };

  private applyFilter = (filterMenu: Partial<OrderFilter>) => {
    this.filterMenu = filterMenu;
    this.closeFilter();
    this.refreshLists();
  };

  private openFilter = () => this.setState({ isOpen: true });
  private closeFilter = () => this.setState({ isOpen: false });

  private openMenu = (code: MenuCode) => {
    const { urls, roleType } = this.params;
    const { reBack } = this;
    switch (code) {
      case 'collect':
        return this.push('favoriteList', { roleType, code: 'favorite', reBack });
      case 'self':
        return this.push('selfHelpOrder', { fromPage: 'orderList', reBack });
      case 'step':
        return this.push('selfHelpOrder', { isStep: 1, fromPage: 'orderList', reBack });
      case 'kefu':
        return dial(urls.service_phone ?? '');
      case 'orderReport':
        return this.push('OrderSumReport');
      case 'jiecunCount':
        return this.visit('StockInBanlance', { urls });
    }
  };

  private openCart = () => {
    const { roleType } = this.params;
    this.push('shopCart', { roleType, reBack: this.reBack });
  };

  private openPending(isAudit: boolean) {
    const { roleType } = this.params;
    this.push('toConfirmOrder', { roleType, code: { isMe: this.isMe, isAudit }, reBack: this.reBack });
  }

  private renderPending() {
    const { roleType } = this.params;
    const [unconfirmed] = listOf(this.toConfirm.data?.unconfirm_list);
    const [unaudited] = listOf(this.toAudit.data?.waitconfirm_list);
    return (
      <>
        {unconfirmed && !this.toConfirm.errorText && (
          <PendingCard
            action="确认"
            glyph="kefu1"
            order={unconfirmed}
            priceTitle="预算价"
            count={this.toConfirm.data?.count}
            onPress={() =>
              this.push('selfHelpFirmOrder', {
                code: 'qr',
                oeaInfo: unconfirmed,
                reBack: (result) => void (result === 1 && this.toConfirm.reload()),
              })
            }
            onPressAll={() => this.openPending(false)}
          />
        )}
        {unaudited && !this.toAudit.errorText && (
          <PendingCard
            action="审核"
            order={unaudited}
            priceTitle="预算价"
            count={this.toAudit.data?.count}
            onPress={() => this.push('orderState', { roleType, code: unaudited, reBack: this.reBack })}
            onPressAll={() => this.openPending(true)}
          />
        )}
      </>
    );
  }

  protected override renderContent() {
    const { urls, roleType } = this.params;
    return (
      <>
        <IndexTopMenuView
          roleType={roleType}
          hasFilter={Object.values(this.filter()).some(isDataValid)}
          onBack={this.back}
          onRightButtonPress={this.openFilter}
          onMenuClick={this.openMenu}
        />
        {this.renderPending()}
        <OrderScrollTabView
          roleType={roleType}
          pages={tabs.map(({ title, state }, index) => ({
            title,
            render: () =>
              this.renderPart(
                OrderStatusList,
                { roleType, state, filter: this.filter },
                (list) => void (this.lists[index] = list),
              ),
          }))}
        />
        <CartFloatButton onPress={this.openCart} />
        <SideDrawer open={this.state.isOpen} onClose={this.closeFilter}>
          {this.renderPart(OrderFilterPanel, {
            urls,
            roleType,
            defaultDateTime: defaultPeriod(),
            onOk: this.applyFilter,
          })}
        </SideDrawer>
      </>
    );
  }
}
