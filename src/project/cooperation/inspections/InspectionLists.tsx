import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { InspectionPage } from './InspectionPage';

/** The inspections that the user made, and all that were made. */
export class InspectionLists extends Screen {
  override title = '飞检数据公布';

  protected override renderContent() {
    return (
      <TabPages
        pages={[
          { title: '我的飞检', render: () => this.renderPart(InspectionPage, { isMine: true }) },
          { title: '已飞检', render: () => this.renderPart(InspectionPage, { isMine: false }) },
        ]}
      />
    );
  }
}
