import { OwnOrder } from '@/kit/OwnOrder';
import type { MenuEntry } from '@/ui/menu/MenuEntry';
import { MenuScreen } from '@/ui/screen/MenuScreen';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    waybillMenu: string[];
  }
}

const entries: MenuEntry[] = [
  { id: 'all', title: '运单信息', icon: 'wodefahuodan', pageName: 'waybillList' },
  { id: 'onTheWay', title: '运单状态', icon: 'huochezhuangche', bgColor: '#FFA74A', pageName: 'waybillTabs' },
  { id: 'freight', title: '运费核对', icon: 'jine', bgColor: '#2BB673', pageName: 'freightTable' },
  { id: 'vehicles', title: '车辆登记', icon: 'car', pageName: 'vehicleForm' },
  {
    id: 'scan',
    title: '扫码装车',
    icon: 'saoma',
    isBlockIcon: true,
    bgColor: '#58A0FF',
    pageName: 'doorScan',
  },
  { id: 'routes', title: '线路档案', icon: 'daohang', pageName: 'waybillRoutes' },
  { id: 'report', title: '发货报表', icon: 'kucunbaobiao', pageName: 'waybillReport' },
  { id: 'contacts', title: '承运商', icon: 'team', pageName: 'carrierMenu' },
  {
    id: 'complaints',
    title: '货损登记',
    icon: 'warning-circle',
    bgColor: '#FF5E5E',
    pageName: 'waybillLosses',
  },
  { id: 'notices', title: '到货通知', icon: 'alert', pageName: 'waybillNotices' },
  { id: 'sort', title: '模块排序', icon: 'apps', bgColor: '#9FB2C4' },
];

/** The model of a menu: tiles with counts, in the user's own order. Some of its screens are not built yet. */
export class WaybillMenu extends MenuScreen {
  override title = '运单管理';
  protected override order = this.uses(new OwnOrder('waybillMenu'));
  private readonly waiting = this.loads(() => this.api.get<Record<string, number>>('waitingWaybills'));

  protected override entries = () => entries;

  protected override countOf({ id }: MenuEntry) {
    return this.waiting.data?.[id] ?? 0;
  }

  protected override openEntry(entry: MenuEntry) {
    if (entry.id === 'sort') this.sortOn('waybillSort');
    else super.openEntry(entry);
  }
}
