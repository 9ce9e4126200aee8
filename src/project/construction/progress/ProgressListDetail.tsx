import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { BuildingRow } from '../building/building';
import { ProgressListTab } from './ProgressListTab';

export interface ProgressListDetailParams {
  urls: Urls;
  pjId: number | string;
  pjName?: string;
  floorItem: BuildingRow;
}

/** How many doors of each kind are installed in a building. */
export class ProgressListDetail extends Screen<ProgressListDetailParams> {
  override title = this.params.floorItem.building;
  protected override backTitle = this.params.pjName;

  private renderTab = (contract_type: 0 | 1) =>
    this.renderPart(ProgressListTab, { ...this.params, contract_type });

  protected override renderContent() {
    return (
      <TabPages
        pages={[
          { title: '合同内清单', render: () => this.renderTab(1) },
          { title: '合同外清单', render: () => this.renderTab(0) },
        ]}
      />
    );
  }
}
