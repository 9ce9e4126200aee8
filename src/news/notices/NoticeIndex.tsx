import { StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { basestyle } from '@/ui/basestyle';
import { OpenPages } from '@/ui/screen/OpenPages';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { text } from '@/ui/text';
import { NoticePage } from './NoticePage';

export interface NoticeParams {
  /** Hands out the token of the notices. */
  url: string;
  /** The id of the category to begin with. */
  initType?: string | number;
}

export interface NoticeCategory {
  id: string | number;
  name: string;
}

/** What the maker announces, a tab for each category. */
export class NoticeIndex extends Screen<NoticeParams> {
  override title = this.params.pageTitle || '通知';
  protected override backend = 'notice' as const;
  protected override entry = this.enters<{ new_route?: Urls }>({
    tokenUrl: this.params.url,
    table: (reply) => reply.new_route,
  });
  private readonly categories = this.loads<NoticeCategory[]>(() => this.api.get('classurl'));
  private readonly pages = new OpenPages<NoticePage>();
  /** Search and favourites change what the pages show. */
  private mayDiffer = false;

  protected override shown() {
    if (this.mayDiffer) for (const { list } of this.pages) void list.reloadShown();
    this.mayDiffer = false;
  }

  private openFavourites = () => {
    this.mayDiffer = true;
    this.visit('newCollect', { url: this.endpoints?.collecturl ?? '', initialPage: 2 });
  };

  private openSearch = () => {
    this.mayDiffer = true;
    this.push('searchNotice', { tabList: this.categories.data });
  };

  protected override navBar() {
    const isReady = this.entry.phase === 'ready';
    return { ...(isReady && { rightButtonTitle: '我的收藏', onRightButtonPress: this.openFavourites }) };
  }

  protected override renderContent() {
    return this.renderLoadable(this.categories, (categories) => this.renderPages(categories), '暂无通知');
  }

  private renderPages(categories: NoticeCategory[]) {
    const first = categories.findIndex(({ id }) => String(id) === String(this.params.initType));
    return (
      <>
        <Touch onPress={this.openSearch} style={styles.search}>
          <Text style={styles.hint}>搜索关键字…</Text>
          <View style={styles.divider} />
          <IconFont name="search1" size={18} color={colours.blue} />
        </Touch>
        <TabPages
          lazy
          initialPage={Math.max(first, 0)}
          pages={categories.map(({ id, name }) => ({
            title: name,
            render: () => this.renderPart(NoticePage, { classid: id }, this.pages.keep),
          }))}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  search: {
    ...basestyle.pageSearch,
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingHorizontal: 10,
  },
  hint: { ...text.input, flex: 1, color: colours.hint },
  divider: { width: 1, height: 16, marginHorizontal: 10, backgroundColor: colours.outline },
});
