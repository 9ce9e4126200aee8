import type { MenuEntry } from '@/ui/menu/MenuEntry';
import { MenuListScreen } from '@/ui/screen/MenuListScreen';

/** The model of a menu whose entries lie below each other. */
export class CarrierMenu extends MenuListScreen {
  override title = '承运商';

  protected override entries = (): MenuEntry[] => [
    { id: 'vehicles', title: '车辆登记', icon: 'car', pageName: 'vehicleForm' },
    { id: 'freight', title: '运费核对', icon: 'jine', pageName: 'freightTable' },
    { id: 'contracts', title: '运输合同待审核', icon: 'order', pageName: 'waybillContracts' },
  ];

  protected override countOf({ id }: MenuEntry) {
    return id === 'contracts' ? 3 : 0;
  }
}
