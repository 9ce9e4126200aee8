import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { emitEvent } from '@/base/events';
import { PluginList } from '@/base/native/PluginList';
import { tokenInQuery } from '@/kit/Api';
import type { Loadable } from '@/kit/Content';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { LoadingViews } from '@/ui/LoadingViews';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { OrderConfigTools } from '../config/OrderConfigTools';
import type { AttributeClass } from '../config/records';
import { SettlementPriceCommon } from '../confirm/SettlementPriceCommon';
import { loadDoorTypes } from '../doorTypes';
import { listIn, savesToCart, type ListReply } from '../OrderApi';
import type { AttributeColumn, ConfigMode, OrderHeader, OrderLine, OrderParams } from '../records';
import { CartFloatButton } from '../views/CartFloatButton';
import { CheckFailedReasonView } from '../views/CheckFailedReasonView';
import { DoorAttrDetailTable } from '../views/DoorAttrDetailTable';
import { GongdanRowView, type WorkOrder } from '../views/GongdanRowView';
import { RoleBackdrop, roleLooks } from '../views/roleLooks';
import { LineButtons, type LineButton } from './LineButtons';
import { LineMaterial } from './LineMaterial';

const department = { class_name: '制造部门', order_column_name: 'gys_name' };

export interface OrderStateDetailParams extends OrderParams {
  data: OrderLine;
  oeaInfo: OrderHeader;
  /** How many lines the order has. */
  listDataLength: number;
  /** The screen of the order. */
  orderKey?: string;
  detailMenu?: AttributeColumn[];
  /** Called after the line was deleted. */
  refreshcallback?(): void;
}

/** One line of an order: what was ordered, for which price, and how far its production is. */
export class OrderStateDetail extends Screen<OrderStateDetailParams> {
  override title = '项次详情';
  protected override backend = 'order' as const;
  private readonly roleType = this.params.roleType ?? OrderConfigTools.DefaultRoleType;
  private readonly header = this.params.oeaInfo;
  private line: OrderLine = { ...this.params.data };

  private readonly classes = this.loads<AttributeClass[]>(() =>
    OrderConfigTools.getConfigClass(
      this.params.urls,
      this.header.door_type ?? '',
      (Number(this.params.data.config_mode) || 1) as ConfigMode,
    ),
  );
  private readonly workOrders = this.loads<ListReply<WorkOrder>>(
    () =>
      this.api.get(
        'gongdan_process',
        { oea01: this.header.oea01, oeb03: this.line.oeb03, page: 1, pagesize: 2000000 },
        tokenInQuery,
      ),
    { isEmpty: (reply) => !listIn(reply).length, later: this.roleType !== 'out' },
  );
  /** Over once the line is as the configuration and the cart take it. */
  private prepared: Promise<unknown> = Promise.resolve();

  protected override opened() {
    PluginList.eventCountWithAttributes('vkq_order', { page: '订单系统——订单项次详情界面' });
    this.prepared = this.prepare();
  }

  private async prepare() {
    const { urls } = this.params;
    const { door_type, base = '' } = this.header;
    if (!door_type) return;
    const [types, options] = await Promise.all([
      loadDoorTypes(urls),
      OrderConfigTools.getRemarkListData(urls, door_type, base),
    ]);
    const type = types.ok && types.data.find((one) => one.door_type === door_type);
    if (type && Number(type.hidespecial) === 2) this.line.config_mode = 2;
    if (!('remarkSelData' in this.line) && options.length) {
      this.line.remarkSelData = OrderConfigTools.getRemarkSelData(options, this.line.remark);
    }
  }

  /** Hands on the line as soon as it is prepared. */
  private withLine = (use: (line: OrderLine) => void) => async () => {
    await this.busy.until(this.prepared, '');
    use(this.line);
  };

  private remove = () =>
    void this.run(
      {
        ask: '是否确定删除？',
        wait: '删除中',
        send: ({ oeb03 }) =>
          this.api.get('order_deleteOrder', { oea01: this.header.oea01, oeb03 }, { changes: true }),
        done: '删除成功',
        then: () => {
          const { refreshcallback, listDataLength, orderKey } = this.params;
          emitEvent('orderChanged');
          refreshcallback?.();
          if (listDataLength > 1) return this.back();
          this.open('orderList', {});
          // Whoever goes back from there must not come to an order that is gone.
          for (const key of [orderKey, this.link.key]) if (key) this.link.close(key);
        },
      },
      this.line,
    );

  private edit = this.withLine((line) => {
    const { base, door_type, door_type_name } = this.header;
    this.push('selfHelpOrder', {
      code: 'edit',
      fromPage: 'orderState',
      editParam: true,
      base,
      door_type,
      hasOeb03: true,
      oeaInfo: this.header,
      defaultData: { ...line, door_type },
      door_type_name,
    });
  });

  private orderAgain = this.withLine((line) =>
    this.push('selfHelpFirmOrder', {
      code: 'addAgain',
      oeaInfo: this.header,
      orderData: [line],
      door_type_name: this.header.door_type_name,
    }),
  );

  private addToCart = this.withLine((line) => {
    const { base, door_type } = this.header;
    void this.run(savesToCart(this, this.api), [{ base, door_type, ...line }]);
  });

  private collect = this.withLine(
    (line) =>
      void this.run(
        {
          wait: '收藏中…',
          send: (input) => OrderConfigTools.addFavoriteHttp(this.api, input),
          done: '收藏成功!',
        },
        line,
      ),
  );

  /** What the service lets the user do with the line. */
  private get buttons(): LineButton[] {
    const canEdit = Number(this.line.modify_flag) === 1;
    const canDelete = Number(this.line.delete_flag) === 1;
    const isClosed = !canEdit && !canDelete;
    const isStaff = this.roleType === 'in';
    const collect: LineButton = { title: '收藏', icon: 'xing1', onPress: this.collect };
    const all: [isShown: boolean, button: LineButton][] = [
      [!isStaff, collect],
      [canDelete, { title: '删除', icon: 'iconfontlajitong', onPress: this.remove }],
      [canEdit, { title: '编辑', isMain: true, onPress: this.edit }],
      [isClosed, { title: '添加购物车', icon: 'gouwucheman', onPress: this.addToCart }],
      [isClosed, { title: '再次下单', isMain: true, onPress: this.orderAgain }],
      [isStaff, { ...collect, isMain: true }],
    ];
    return all.flatMap(([isShown, button]) => (isShown ? button : []));
  }

  private openMaterial = () => {
    this.push('NoStartMaterial', { orderNo: this.header.oea01, xiangci: this.line.oeb03 });
  };

  protected override navBar() {
    return { backgroundColor: roleLooks[this.roleType].barColor() };
  }

  protected override renderNavBar() {
    return (
      <>
        <RoleBackdrop roleType={this.roleType} />
        {super.renderNavBar()}
      </>
    );
  }
  /** A part of the page that arrives by itself. */
  private renderBlock(loadable: Loadable, draw: () => ReactNode) {
    return loadable.phase === 'loading' ? (
      <View style={styles.spinner}>{LoadingViews.loadingIndicator()}</View>
    ) : (
      this.renderLoadable(loadable, draw, '暂无数据')
    );
  }

  private renderAttributes() {
    const isStaff = this.roleType === 'in';
    const look = isStaff
      ? { lightBgColor: colours.lightBlue }
      : { lightBgColor: '#EEF7FF', firstLight: true, noBorder: true };
    return (
      <View style={[styles.block, roleLooks[this.roleType].block]}>
        <View style={basestyle.item_space_between_row}>
          <Text style={[styles.doorType, !isStaff && styles.bold]}>{this.header.door_type_name}</Text>
          {!isStaff && <LineMaterial line={this.line} onPress={this.openMaterial} />}
        </View>
        {this.renderBlock(this.classes, () => (
          <DoorAttrDetailTable
            header={[department, ...this.classes.data!]}
            rowData={this.line}
            label="order_column_name"
            width={tableWidth[this.roleType]}
            {...look}
          />
        ))}
      </View>
    );
  }

  private renderWorkOrders() {
    const { oeb_lot } = this.line;
    const workOrders = listIn(this.workOrders.data);
    return (
      <>
        <View style={[styles.block, roleLooks.out.block, styles.workOrders]}>
          <Text style={[styles.doorType, styles.bold]}>工单进度</Text>
          {Boolean(oeb_lot) && <Text style={styles.text}>工单号：{oeb_lot}</Text>}
          {this.renderBlock(this.workOrders, () => null)}
        </View>
        {workOrders.map((workOrder, index) => (
          <GongdanRowView key={index} rowData={workOrder} index={index} />
        ))}
      </>
    );
  }

  protected override renderContent() {
    const { line, roleType, header } = this;
    const { block } = roleLooks[roleType];
    return (
      <>
        <ScrollView style={basestyle.scrollview} contentContainerStyle={basestyle.underFloating}>
          <View style={[styles.block, block, styles.head]}>
            <Text style={styles.number}>项次:{line.oeb03}</Text>
            {roleType === 'in' && <LineMaterial line={line} onPress={this.openMaterial} />}
            <LineButtons buttons={this.buttons} roleType={roleType} />
          </View>
          <CheckFailedReasonView rowData={line} handlerinfo={header.handlerinfo} roleType={roleType} />
          {this.renderAttributes()}
          <SettlementPriceCommon
            rowData={line}
            disabled
            showDetail
            keyUnderLine
            handler={header.handlerinfo?.handler}
            style={[styles.block, block]}
          />
          {roleType === 'out' && this.renderWorkOrders()}
        </ScrollView>
        <CartFloatButton onPress={() => this.push('shopCart', {})} />
      </>
    );
  }
}

const padding = 12;
/** The dealers' cards keep a distance from the edges. */
const tableWidth = { in: screenWidth - 2 * padding, out: screenWidth - 2 * padding - 20 };

const styles = StyleSheet.create({
  block: { padding },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  number: text.heading,
  doorType: { ...text.body, color: '#197CFF', lineHeight: Size(30) },
  bold: { fontWeight: 'bold' },
  text: text.label,
  spinner: { height: 80 },
  workOrders: { marginBottom: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
