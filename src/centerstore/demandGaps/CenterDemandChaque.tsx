import { SearchScreen } from '@/ui/screen/SearchScreen';
import { TabPages } from '@/ui/tabs/TabPages';
import { DemandGapPage } from './DemandGapPage';

const kinds = [
  { title: '有效数据', type: '1' },
  { title: '无效数据', type: '2' },
] as const;

/** What the demand plans need beyond the stock. */
export class CenterDemandChaque extends SearchScreen {
  override title = '需求差缺';

  protected override renderContent() {
    return (
      <TabPages
        pages={kinds.map(({ title, type }) => ({
          title,
          render: () => this.renderPart(DemandGapPage, { type }, this.searched),
        }))}
      />
    );
  }
}
