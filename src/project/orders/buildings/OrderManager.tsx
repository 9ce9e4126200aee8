import { isDataValid } from '@/base/isDataValid';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { ProjectOrderSummary } from '../charts/OrderCircleChart';
import type { ProjectMenuParams } from '../../kit/menu';
import type { PrefabOrderReply, ProjectContractLine } from '../records';
import { BuildingCard } from './BuildingCard';
import { BuildingOrders } from './BuildingOrders';
import { openEnded } from './openEnded';

interface BuildingRow {
  id: number | string;
  building?: string;
}

/** Orders the doors of a project building by building, each from a line of the contract. */
export class OrderManager extends ListScreen<BuildingRow, ProjectMenuParams> {
  override title = this.params.title || '订单管理';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;

  list = this.paged<{}, BuildingRow[]>({
    ...openEnded<BuildingRow>((page) => this.api.get('Buildurl', { projectid: this.params.pjId, ...page })),
    onFirstFailure: 'keep',
  });

  /** At most one building is open. A list that begins anew brings others, all closed. */
  private openBuilding?: BuildingRow;
  private readonly orders = new WeakMap<BuildingRow, BuildingOrders>();

  protected override opened() {
    this.listen('projectChanged', () => void this.busy.during(this.list.reload(), '刷新中…'));
  }

  private isHasUrl = (endpoint: string) => isDataValid(this.params.urls?.[endpoint]);

  private ordersOf(building: BuildingRow) {
    const known = this.orders.get(building);
    if (known) return known;
    const place = { projectid: this.params.pjId, buildid: building.id };
    const orders = this.uses(new BuildingOrders(this.api, this.endpoints, place, this.tell));
    this.orders.set(building, orders);
    return orders;
  }

  private changeOpenState(building: BuildingRow) {
    this.openBuilding = building === this.openBuilding ? undefined : building;
    if (this.openBuilding) this.ordersOf(building).open();
    this.redraw();
  }

  private goOrderState(
    { building: floorName }: BuildingRow,
    rowData: ProjectOrderSummary,
    reBack: () => void,
  ) {
    this.push('proOrderState', { ...this.params, floorName, rowData, reBack });
  }

  /** Tells what is in the way of an order. */
  private refuse = (text: string, title = '提示') => void this.inform({ title, text, ok: '关闭' });

  private checkPreOrder = async (building: BuildingRow, line: ProjectContractLine) => {
    const state = String(line.yzorderstate);
    // Somebody may have entered or reviewed it since: the next tap knows.
    if (['0', '1'].includes(state)) this.ordersOf(building).refresh();
    if (state === '0') return this.refuse('当前预制订单还未录入，请联系相应人员处理！');
    if (state !== '1') return this.toGoAddOrder(building, line);
    const text = '当前预制订单未完成审核，请联系相应人员处理！';
    if (!this.isHasUrl('yzorderqueryurl')) return this.refuse(text);
    const wantsToSee = await this.ask({ title: '提示', text, ok: '查看详情', cancel: '关闭' });
    if (wantsToSee) this.toPreOrder(line.productXh);
  };

  private toGoAddOrder = ({ building: floorName }: BuildingRow, order: ProjectContractLine) =>
    this.run({
      check: () =>
        (!this.isHasUrl('getyuzhiorderByct') && '无查询条件') ||
        (!this.isHasUrl('createorderurl') && '暂无添加订单的权限'),
      wait: '加载中…',
      reads: true,
      send: () =>
        this.api.get<PrefabOrderReply | null>('getyuzhiorderByct', {
          project_id: this.params.pjId,
          productXh: order.productXh,
          appver: 'v1',
        }),
      then: (preOrder) => {
        if (preOrder?.info) this.push('addOrder', { ...this.params, floorName, order, preOrder });
        else this.refuse('暂无预制订单，请先在PC端添加预制订单', '无法下单！');
      },
    });

  private toPreOrder(productXh?: string) {
    const { openBuilding } = this;
    // What was reviewed there can be ordered here.
    const reBack = openBuilding && this.ordersOf(openBuilding).refresh;
    this.push('preOrder', { ...this.params, productXh, reBack });
  }

  protected override navBar() {
    return this.isHasUrl('yzorderqueryurl')
      ? { rightButtonTitle: '预制订单', onRightButtonPress: () => this.toPreOrder() }
      : {};
  }

  override renderRow = (building: BuildingRow) => {
    const orders = building === this.openBuilding ? this.ordersOf(building) : undefined;
    return (
      <BuildingCard
        name={building.building}
        orders={orders}
        onPress={() => this.changeOpenState(building)}
        onOrder={(order) => this.goOrderState(building, order, orders!.refresh)}
        onWaiting={(line) => void this.checkPreOrder(building, line)}
      />
    );
  };

  protected override listLook = () => ({ style: { marginTop: 10 } });
}
