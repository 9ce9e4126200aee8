import { StyleSheet, View } from 'react-native';
import { withQuery } from '@/base/net/address';
import { Choice } from '@/kit/Choice';
import { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { looksSame } from '@/ui/looksSame';
import { MyFlatList } from '@/ui/MyFlatList';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { listIn, type ListReply } from '../OrderApi';
import type {
  OrderH5Menu,
  OrderHeader,
  OrderKey,
  OrderLine,
  OrderRouteTable,
  ReBack,
  Role,
} from '../records';
import { CartFloatButton } from '../views/CartFloatButton';
import { OrderRowItemView, type LineProcessMap } from '../views/OrderRowItemView';
import { isLineSelectable } from '../views/progress';
import { roleLooks } from '../views/roleLooks';
import { DeliveryLinks } from './DeliveryLinks';
import { LineMaterial } from './LineMaterial';
import { LineMenuBar } from './LineMenuBar';
import { OrderInfoBlock } from './OrderInfoBlock';

export interface OrderStateParams {
  urls?: OrderRouteTable;
  roleType?: Role;
  code: OrderKey;
  bottomMenus?: OrderH5Menu[];
  /** The caller brings the address of the order system's token in place of its endpoint table. */
  fromOther?: boolean;
  tokenurl?: string;
  fromPage?: string;
  isDoReback?: boolean;
  reBack?: ReBack;
}

type StatePageParams = OrderStateParams & { urls: OrderRouteTable; roleType: Role };

interface OrderDetail {
  oea_info?: OrderHeader;
  list?: OrderLine[];
}

/** The production of one line. */
type LineProcess = Record<string, unknown> & { orderItem: number | string };

/** The lines of an order, when it starts, and what can be done with all of it. */
export class OrderStatePage extends Screen<StatePageParams> {
  protected override backend = 'order' as const;

  private readonly order = this.loads<OrderDetail | null>(
    () => {
      if (this.params.roleType === 'in') void this.process.reload();
      const { oea01 } = this.params.code;
      return this.api.get(
        'order_orderDetail',
        { oea01, page: 1, pagesize: 1000 },
        { path: { appver: 'v1' } },
      );
    },
    { isEmpty: () => false },
  );
  /** Only for the staff. Without it the lines show less. */
  private readonly process = this.uses(
    new Content<ListReply<LineProcess>>(() =>
      this.api.post(
        'order_detail',
        { orderNo: this.params.code.oea01, page: 1, pageSize: 200000 },
        { token: { query: 'token', body: 'token' } },
      ),
    ),
  );
  private readonly picked = this.uses(new Choice<OrderLine>(({ oeb03 }) => oeb03));
  /** The order that shows is older than its audit. */
  private isAudited = false;

  private get header(): OrderHeader {
    return this.order.data?.oea_info ?? { oea01: this.params.code.oea01 };
  }

  private get lines() {
    return listOf(this.order.data?.list);
  }

  /** The attributes that the order's door type shows. */
  private get detailMenu() {
    return listOf(this.params.urls.detail?.[this.header.door_type?.toLowerCase() ?? '']);
  }

  /** The web pages for lines of this order. */
  private get bottomMenus() {
    const { roleType, bottomMenus = [] } = this.params;
    return roleType === 'in' ? bottomMenus.filter(({ addUrl }) => addUrl) : [];
  }

  protected override opened() {
    this.listen('orderDetailChanged', this.refresh);
    this.listen('outdated', () => void this.checkOutcome(this.order));
  }

  /** The order again. Lines that it no longer holds are not picked any more. */
  private refresh = async () => {
    await this.busy.during(this.order.reload(), '刷新中...');
    if (this.order.errorText) return;
    this.isAudited = false;
    this.picked.refresh(this.lines, true);
  };

  private editDate = async () => {
    const pay_date = await this.pickDate(this.header.pay_date);
    if (!pay_date || pay_date === this.header.pay_date) return;
    await this.run({
      wait: '修改中',
      send: () =>
        this.api.post('modifyPayDate', {
          data: { orderinfo: { oea01: this.params.code.oea01, pay_date } },
        }),
      then: () => this.order.set({ ...this.order.data, oea_info: { ...this.header, pay_date } }),
    });
  };

  /** Its lines are sent whole: what the dealer has changed since would be as before. */
  private audit = async () => {
    const { lines } = this;
    if (!(await this.lookAgain(this.refresh))) return;
    if (!looksSame(lines, this.lines)) return this.tell('该订单已变更，请核对');
    const { isDoReback, reBack } = this.params;
    this.push('selfHelpFirmOrder', {
      code: 'check',
      fromPage: 'orderState',
      oeaInfo: this.header,
      orderData: this.lines,
      door_type_name: this.header.door_type_name,
      reBack: () => {
        this.isAudited = true;
        // The other openers hear of it by themselves.
        if (isDoReback) reBack?.(1);
      },
    });
  };

  private openLine(line: OrderLine) {
    const { roleType, reBack } = this.params;
    this.push('orderStateDetail', {
      roleType,
      data: line,
      oeaInfo: this.header,
      listDataLength: this.lines.length,
      orderKey: this.link.key,
      detailMenu: this.detailMenu,
      refreshcallback: () => {
        reBack?.(1);
        if (this.lines.length > 1) void this.refresh();
      },
    });
  }

  private openMaterial({ oeb03 }: OrderLine) {
    this.push('NoStartMaterial', { orderNo: this.header.oea01, xiangci: oeb03 });
  }

  private openDeliveries = (pageLabel: string) => {
    const { urls, code } = this.params;
    this.visit('OrderDeliveryInfoList', { urls, pageLabel, oea01: code.oea01 });
  };

  private openMenu = ({ title, addUrl }: OrderH5Menu) => {
    const lines = this.lines.filter(this.picked.has);
    if (!lines.length) return this.tell('请先选择项次！');
    const isWhole = lines.length === this.lines.length;
    const oebs = isWhole ? null : lines.map(({ oeb03 }) => oeb03).join('；');
    const url = withQuery(addUrl!, { orderNo: this.header.oea01, oebs });
    this.open('commonWebPage', { url, pageTitle: title, noNav: true });
  };

  private renderLine(line: OrderLine, index: number, processData?: LineProcessMap) {
    const { roleType, code } = this.params;
    return (
      <Touch holdsButtons activeOpacity={0.85} onPress={() => this.openLine(line)}>
        <OrderRowItemView
          rowData={line}
          roleType={roleType}
          detailMenu={this.detailMenu}
          index={index}
          processData={processData}
          enableSelOrder={Boolean(code.enableSelOrder) && this.bottomMenus.length > 0}
          isOebSel={this.picked.has(line)}
          onPressOebItem={() => this.picked.toggle(line)}
        >
          <LineMaterial line={line} text="订单材料供应状况信息" onPress={() => this.openMaterial(line)} />
        </OrderRowItemView>
      </Touch>
    );
  }

  private renderInfo = () => (
    <>
      <OrderInfoBlock
        header={this.header}
        roleType={this.params.roleType}
        onEditDate={this.params.urls.modifyPayDate ? this.editDate : undefined}
      />
      <DeliveryLinks {...this.params} onPress={this.openDeliveries} />
    </>
  );

  private renderBottom() {
    const isAudit = this.lines.some(({ check }) => Number(check) === 1);
    if (isAudit && !this.isAudited) return <CusBottomButton text="审核" onClick={this.audit} />;
    if (!this.bottomMenus.length) return null;
    const selectable = this.lines.filter(isLineSelectable);
    return (
      <LineMenuBar
        menus={this.bottomMenus}
        isAll={this.picked.hasAll(selectable)}
        onAll={() => this.picked.toggleAll(selectable)}
        onMenu={this.openMenu}
      />
    );
  }

  protected override pageStyle() {
    return roleLooks[this.params.roleType].onPicture && styles.clear;
  }

  protected override renderContent() {
    return this.renderLoadable(this.order, () => {
      const { lines, process } = this;
      const processData: LineProcessMap | undefined = process.errorText
        ? undefined
        : Object.fromEntries(listIn(process.data).map((one) => [String(one.orderItem), one]));
      return (
        <>
          <MyFlatList
            data={lines}
            keyExtractor={({ oeb03 }) => String(oeb03)}
            renderRow={(line, _, index) => this.renderLine(line, index, processData)}
            renderHeader={lines.length ? undefined : this.renderInfo}
            renderFooter={() => <View style={basestyle.underFloating}>{this.renderInfo()}</View>}
          />
          {this.renderBottom()}
          <CartFloatButton onPress={() => this.push('shopCart', {})} />
        </>
      );
    });
  }
}

const styles = StyleSheet.create({ clear: { backgroundColor: 'transparent' } });
