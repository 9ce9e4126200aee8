import { isDataValid } from '@/base/isDataValid';
import type { TokenRecord } from '@/base/records';
import { Api } from '@/kit/Api';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { ProjectMenuParams } from '../../kit/menu';
import { DeliveredGoodsTab } from './DeliveredGoodsTab';
import { ShipNoteTab } from './ShipNoteTab';

/** What was sent to a project: note by note, and all of it in a table. */
export class ShipNoteList extends Screen<ProjectMenuParams> {
  override title = '发货单';
  protected override backTitle = this.params.pjName;
  private readonly platform = new Api();
  private goods?: DeliveredGoodsTab;

  private follow = (goods: DeliveredGoodsTab | null) => {
    this.goods = goods ?? undefined;
    return goods?.list.subscribe(() => this.redraw());
  };

  /** The page where goods are asked for has a system and a token of its own. */
  private askForGoods = () => {
    const { tokenurl = '', queryurl } = this.params.urls ?? {};
    return this.run({
      reads: true,
      send: () => this.platform.get<TokenRecord | null>(tokenurl),
      then: (reply) =>
        this.visit('commonWebPage', { url: queryurl, token: reply?.token, pageTitle: '去发货' }),
    });
  };

  protected override navBar() {
    const { tokenurl, queryurl } = this.params.urls ?? {};
    const mayAsk = isDataValid(tokenurl) && isDataValid(queryurl);
    return mayAsk ? { rightButtonTitle: '去发货', onRightButtonPress: this.askForGoods } : {};
  }

  /** The table of all goods counts what was accepted. */
  private countAgain = () => void this.goods?.list.reloadShown();

  protected override renderContent() {
    const { pjId, pjName } = this.params;
    return (
      <TabPages
        pages={[
          {
            title: '发货单列表',
            render: () => this.renderPart(ShipNoteTab, { pjId, pjName, onAccepted: this.countAgain }),
          },
          {
            title: `累计交货量 (${this.goods?.list.count || '-'})`,
            render: () => this.renderPart(DeliveredGoodsTab, { pjId }, this.follow),
          },
        ]}
      />
    );
  }
}
