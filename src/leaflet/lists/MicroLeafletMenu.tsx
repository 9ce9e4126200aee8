/*
 * Enters the leaflet service, then shows a tile for each entry its reply allows. That reply is the
 * shared state: the tiles, the check of rights and the params of the next page are all read from
 * it, so a reload changes them together. A tap goes through the check in openEntry, while an entry
 * named by initPage is opened once, from opened.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import type { TokenRecord, Urls } from '@/base/records';
import { checkLogin } from '@/base/tools/tokens';
import { EmptyList } from '@/ui/list/EmptyList';
import { intiRefresh } from '@/ui/list/intiRefresh';
import { PictureTile } from '@/ui/menu/PictureTile';
import { MenuScreen } from '@/ui/screen/MenuScreen';
import { MicroLeafletCache } from '../kit/MicroLeafletCache';
import { isCode, type MicroLeafletAuth, type MicroLeafletUserInfo } from '../kit/records';
import { entriesOf, type LeafletEntry, type MenuLabel } from './entries';

interface EntryReply extends TokenRecord, MicroLeafletAuth {
  menus?: MenuLabel[] | null;
  urls?: Urls;
  tokenInfo?: MicroLeafletUserInfo;
}

interface MenuParams {
  /** The label of an entry that opens at once. */
  initPage?: string;
}

/** The way into the micro leaflets. */
export class MicroLeafletMenu extends MenuScreen<LeafletEntry, MenuParams> {
  override title = this.params.pageTitle || '微传单';
  protected override backend = 'microLeaflet' as const;
  protected override entry = this.enters<EntryReply>({
    tokenUrl: this.params.url ?? '',
    by: 'query',
    // The urls of the reply become the table of calls for this service.
    table: ({ urls }) => urls,
  });

  /**
   * Reloads the entry only once admission is confirmed; the tiles then follow from the new reply.
   */
  private refresh = async () => {
    if (await this.isAdmitted()) await this.busy.during(this.entry.reload());
  };

  /**
   * Reads the reply without a check, so it may only be called after the entry has loaded.
   */
  protected override entries = () => entriesOf(this.entry.data!.reply.menus);

  protected override opened() {
    PluginList.eventCountWithAttributes('microleaflet', { type: '微传单' });
    // Who has logged out finds the menu as he left it.
    this.listen('refreshHomeLogin', () => checkLogin((loggedIn) => loggedIn && void this.refresh()));
    // The options are to be those of this opening.
    void MicroLeafletCache.clearDropDown();
    // Comes after the clearing, so that the old options are dropped before new ones are asked for.
    // Neither is awaited, and the menu doesn't wait for them.
    void MicroLeafletCache.getDropDown(this.endpoints?.dropDown ?? '');
    const first = this.entries().find(({ id }) => id === this.params.initPage);
    // Calls super to skip the message of openEntry: nobody tapped, so a missing right stays
    // silent. Since refresh doesn't come through here, a reload won't open the page again.
    if (first && this.mayOpen(first)) super.openEntry(first);
  }

  /**
   * An entry without needs is open to everyone; otherwise the right of that name must have the
   * code 1.
   */
  private mayOpen = ({ needs }: LeafletEntry) => !needs || isCode(this.entry.data!.reply[needs], 1);

  protected override openEntry(entry: LeafletEntry) {
    if (this.mayOpen(entry)) super.openEntry(entry);
    else this.tell('无权限访问该模块，请联系管理员');
  }

  /**
   * The id of the entry becomes the pageType, which lets one page serve several entries:
   * 'myLeaflet' and 'myFocus' both open MicroLeafletMy.
   */
  protected override paramsOf(entry: LeafletEntry) {
    const { checkAuth, appointAuth, createAuth, tokenInfo: userInfo } = this.entry.data!.reply;
    const roleAuth = { checkAuth, appointAuth, createAuth };
    return { ...super.paramsOf(entry), pageType: entry.id, roleAuth, userInfo };
  }

  protected override navBar() {
    return { backgroundColor: '#FBFDFF', titleColor: ink, leftButtonTitleColor: ink };
  }

  protected override renderContent() {
    const entries = this.entries();
    const refreshControl = intiRefresh(false, () => void this.refresh());
    if (!entries.length) {
      return (
        <EmptyList
          showNew
          toastText="暂无模块功能数据"
          subNoTextToast="下拉刷新"
          refreshControl={refreshControl}
        />
      );
    }
    // Two tiles share a row with three gaps, left, between and right: at a screen width of 375
    // each gets (375 - 48) / 2 = 163.5.
    return (
      <ScrollView refreshControl={refreshControl} contentContainerStyle={styles.tiles}>
        {entries.map((entry) => (
          <PictureTile
            key={entry.id}
            title={entry.title}
            uri={entry.imageUrl}
            name={`micro_${entry.id.toLowerCase()}`}
            width={(screenWidth - 3 * gap) / 2}
            onPress={() => this.openEntry(entry)}
          />
        ))}
      </ScrollView>
    );
  }
}

const ink = '#1C2838';
/**
 * Must stay above styles, which reads it as soon as the module loads.
 */
const gap = 16;

const styles = StyleSheet.create({ tiles: { flexDirection: 'row', flexWrap: 'wrap', gap, padding: gap } });
