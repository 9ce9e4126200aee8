import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { WaybillList } from './WaybillList';

const states = ['运输中', '已签收'];

/** The model of a tabbed screen: each page is a screen of its own, without a bar. */
export class WaybillTabs extends Screen {
  override title = '运单状态';

  protected override renderContent() {
    return (
      <TabPages
        pages={states.map((state) => ({
          title: state,
          render: () => this.renderPart(WaybillList, { state }),
        }))}
      />
    );
  }
}
