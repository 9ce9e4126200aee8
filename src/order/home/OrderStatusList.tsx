import { StyleSheet, Text } from 'react-native';
import { screenHeight } from '@/base/constStr';
import { withQuery } from '@/base/net/address';
import { AppColor } from '@/base/theme';
import { underlineToHump } from '@/base/tools/keyCase';
import { tokenInBody } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { PicksInSight } from '@/kit/PicksInSight';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { IconFont } from '@/ui/IconFont';
import { glyphOf } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { OrderH5Menu, OrderRouteTable, OrderRow, Role } from '../records';
import type { OrderFilter } from './orderFilter';
import { OrderStatusRow } from './OrderStatusRow';

interface StatusListParams {
  urls: OrderRouteTable;
  roleType: Role;
  /** The state of its orders. */
  state: string;
  /** What the orders are narrowed to now. */
  filter(): OrderFilter;
}

/** The orders of one state. Some of one customer can be picked for a web page of the order system. */
export class OrderStatusList extends ListScreen<OrderRow, StatusListParams> {
  protected override backend = 'order' as const;

  list = this.paged<OrderFilter>({
    query: this.params.filter,
    load: ({ page, pagesize: pageSize, ...filter }) => {
      const fields = { ...underlineToHump(filter), page, pageSize, orderStatus: this.params.state };
      return this.api.post('order_order_list', fields, tokenInBody);
    },
    // Rows that are there stay without a word; the end of the list offers to try again.
    onFailure: () => {},
  });
  private readonly selectOrders = this.uses(new PicksInSight<OrderRow>(this.list, ({ oea01 }) => oea01));

  /** Begins anew, with the filter that the user set. */
  override refreshData = (filterMenu = this.list.query) => {
    this.list.query = filterMenu;
    return this.busy.during(this.list.reload(), '刷新中');
  };

  /** The web pages that take orders of this state. */
  private get bottomMenus() {
    const menus = listOf(this.params.urls.bottomMenus?.[this.params.state]);
    return menus.filter(({ addUrl, listUrl }) => addUrl || listUrl);
  }

  private openOrder(order: OrderRow) {
    const { roleType } = this.params;
    this.push('orderState', {
      roleType,
      code: order,
      bottomMenus: order.enableSelOrder ? this.bottomMenus : undefined,
      reBack: (result) => void (result === 1 && this.refreshData()),
    });
  }

  private select(order: OrderRow) {
    const [first] = this.selectOrders.rows;
    const isOther = first && first.customer_name !== order.customer_name;
    if (isOther && !this.selectOrders.has(order)) return this.tell('只能选择同一客户的多个订单！');
    this.selectOrders.toggle(order);
  }

  private openMenu({ title, addUrl, listUrl }: OrderH5Menu) {
    const orderNo = this.selectOrders.rows.map(({ oea01 }) => oea01).join('；');
    const address = orderNo ? addUrl : listUrl;
    if (!address) return;
    this.open('commonWebPage', { url: withQuery(address, { orderNo }), pageTitle: title, noNav: true });
  }

  override renderRow = (order: OrderRow) => (
    <OrderStatusRow
      order={order}
      roleType={this.params.roleType}
      onPress={() => this.openOrder(order)}
      isSelected={this.selectOrders.has(order)}
      onSelect={this.bottomMenus.length ? () => this.select(order) : undefined}
    />
  );

  protected override listLook() {
    const hasFilter = Object.keys(this.list.query).length > 0;
    return {
      toastText: hasFilter
        ? '默认筛选最近半年的订单\n如需改变筛选条件,请点击右上角“已筛选”按钮!\n\n暂无数据'
        : '亲，等你来下单哟',
      toastViewStyle: styles.empty,
      footerStyle: basestyle.underFloating,
    };
  }

  protected override renderFooter() {
    const menus = this.bottomMenus;
    if (!menus.length) return null;
    return (
      <FootBar flush style={{ backgroundColor: AppColor }}>
        {menus.map((menu) => (
          <Touch key={menu.title} style={styles.menu} onPress={() => this.openMenu(menu)}>
            <IconFont name={glyphOf(menu.icon, 'dingdanguanli')} size={18} color={colours.white} />
            <Text style={styles.menuText}>{menu.title}</Text>
          </Touch>
        ))}
      </FootBar>
    );
  }
}

const styles = StyleSheet.create({
  empty: { minHeight: 0.6 * screenHeight },
  menu: { flex: 1, gap: 2, alignItems: 'center', paddingVertical: 6 },
  menuText: { ...text.note, color: colours.white },
});
