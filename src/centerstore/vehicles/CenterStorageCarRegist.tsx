import { Screen } from '@/ui/screen/Screen';
import { SegmentedTabBar } from '@/ui/tabs/SegmentedTabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { CarRegistTabList } from './CarRegistTabList';
import type { VehicleKind } from './vehicleFields';

export interface CarRegistParams {
  /** The user's own office. */
  office_id?: string | number;
}

const tabs: { kind: VehicleKind; title: string }[] = [
  { kind: 'carInfo', title: '车辆信息登记' },
  { kind: 'carKMs', title: '车辆公里登记' },
  { kind: 'carFee', title: '外调车费用登记' },
];

/** The register of vehicles, their trips, and what hired ones cost. */
export class CenterStorageCarRegist extends Screen<CarRegistParams> {
  override title = '车辆登记';

  protected override renderContent() {
    const { office_id } = this.params;
    return (
      <TabPages
        pages={tabs.map(({ kind, title }) => ({
          title,
          render: () => this.renderPart(CarRegistTabList, { kind, navTitle: title, office_id }),
        }))}
        renderTabBar={(pager) => <SegmentedTabBar {...pager} />}
      />
    );
  }
}
