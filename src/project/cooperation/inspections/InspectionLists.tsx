import { createRef } from 'react';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { InspectionPage } from './InspectionPage';

/** The inspections that the user made, and all that were made. */
export class InspectionLists extends Screen {
  override title = '飞检数据公布';
  private readonly mine = createRef<InspectionPage>();
  private readonly all = createRef<InspectionPage>();

  /** An inspection stands on both pages. */
  private refresh = () => {
    for (const page of [this.mine, this.all]) void page.current?.refreshData();
  };

  private renderPage(isMine: boolean) {
    return this.renderPart(InspectionPage, { isMine, refresh: this.refresh }, isMine ? this.mine : this.all);
  }

  protected override renderContent() {
    return (
      <TabPages
        pages={[
          { title: '我的飞检', render: () => this.renderPage(true) },
          { title: '已飞检', render: () => this.renderPage(false) },
        ]}
      />
    );
  }
}
