import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { InfoPublicationPage } from './InfoPublicationPage';

/** What the platform publishes, a tab for each kind. */
export class InfoPublicationScreen extends Screen {
  override title = '信息公布';
  private readonly kinds = this.loads(() => this.api.get<{ label?: string }[]>('getListSort'));

  protected override renderContent() {
    return this.renderLoadable(this.kinds, (kinds) => (
      <TabPages
        lazy
        pages={kinds.map(({ label = '' }) => ({
          title: label,
          render: () => this.renderPart(InfoPublicationPage, { tabLabel: label }),
        }))}
      />
    ));
  }
}
