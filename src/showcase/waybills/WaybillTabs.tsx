import { SearchScreen } from '@/ui/screen/SearchScreen';
import { TabPages } from '@/ui/tabs/TabPages';
import { WaybillPage } from './WaybillPage';

const states = ['运输中', '已签收'];

/** The model of lists under tabs: each page is a screen of its own, and the bar turns into a search for all of them. */
export class WaybillTabs extends SearchScreen {
  override title = '运单状态';

  protected override renderContent() {
    return (
      <TabPages
        pages={states.map((state) => ({
          title: state,
          render: () => this.renderPart(WaybillPage, { state }, this.searched),
        }))}
      />
    );
  }
}
