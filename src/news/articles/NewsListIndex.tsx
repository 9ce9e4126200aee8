import { createRef, type ComponentType, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { screens } from '@/base/nav/registry';
import type { ScreenProps, TabParams } from '@/base/nav/routes';
import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { settings } from '@/base/settings';
import { AppColor } from '@/base/theme';
import { tokenInQuery } from '@/kit/Api';
import { drawLoadable } from '@/ui/drawLoadable';
import { lazyPart } from '@/ui/lazyPart';
import type { NavBarProps } from '@/ui/NavBar';
import { RetryView } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import { CusScrollableTabBar } from '@/ui/tabs/CusScrollableTabBar';
import type { Pager } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import type { AchievementList } from '../achievements/AchievementList';
import { NewsTypeList } from './NewsTypeList';

interface NewsUrlTable extends Urls {
  typeUrl: string;
  listUrl: string;
}

/** As the tab it knows its addresses from the main configuration. */
type NewsListParams = Partial<TabParams> & { urls?: NewsUrlTable };

interface NewsType {
  id: string | number;
  name?: string;
  /** News have none. */
  label?: string | null;
  urls?: Urls;
}

type AchievementsProps = ScreenProps<AchievementList['params']> & { ref?: Ref<AchievementList> };
type AchievementsFile = Promise<{ default: ComponentType<AchievementsProps> }>;

/** They come with the screens behind the start. */
const Achievements = lazyPart(() => screens.get('achievements')!() as AchievementsFile);

/** The news by kinds, and among them the achievements of the company. */
export class NewsListIndex extends Screen<NewsListParams> {
  override title = this.params.pageTitle || '资讯';
  private readonly isTab = this.params.conFrom === 'home';
  private readonly achievements = createRef<AchievementList>();
  private selected = 0;
  /** The achievements know where they are exported. */
  private mayExport = false;
  /** Another user finds new pages. */
  private openings = 0;

  private readonly types = this.loads<NewsType[]>(() => this.loadTypes(), { forgets: true });

  private get addresses(): NewsUrlTable {
    const { urls, MainData } = this.params;
    if (!this.isTab) return { typeUrl: '', listUrl: '', ...urls };
    const { zixun_gettype, zixun_getlist } = MainData?.other ?? {};
    const { newsServiceUrl } = settings;
    return {
      typeUrl: zixun_gettype || `${newsServiceUrl}/index.php/Home/App/gettype`,
      listUrl: `${zixun_getlist || `${newsServiceUrl}/index.php/home/App/news_list`}/kindid/2`,
    };
  }

  protected override opened() {
    this.listen('refreshHomeLogin', this.reload);
  }

  private reload = () => this.busy.during(this.types.reload(), '');

  private loadTypes() {
    return pending<NewsType[]>(async () => {
      const types = await this.api.get<NewsType[] | null>(
        this.addresses.typeUrl,
        { appVer: 'v2' },
        tokenInQuery,
      );
      this.openings += 1;
      this.selected = 0;
      this.mayExport = false;
      if (!types.ok) return types;
      const isShown = (type: NewsType) => type && (!type.label || type.label === 'achievement');
      return success((types.data ?? []).filter(isShown));
    });
  }

  private select = (index: number) => {
    this.selected = index;
    this.redraw();
  };

  private allowExport = () => {
    this.mayExport = true;
    this.redraw();
  };

  protected override navBar(): NavBarProps {
    return {
      ...(this.isTab && { leftIconName: undefined }),
      ...(this.mayExport &&
        this.selected === 2 && {
          rightIconName: 'daochu3',
          rightIconSize: 14,
          rightButtonTitle: ' 导出',
          onRightButtonPress: () => this.achievements.current?.doExport(),
        }),
    };
  }

  private renderType({ id, name, label, urls = {} }: NewsType) {
    if (!label) return this.renderPart(NewsTypeList, { typeId: id, listUrl: this.addresses.listUrl });
    return (
      <Achievements
        ref={this.achievements}
        isPart
        params={{ urls, pageTitle: name, onRouteLoaded: this.allowExport }}
      />
    );
  }

  private renderTabBar = (pager: Pager) => {
    const bar = { ...pager, containerWidth: screenWidth - 30, autoSize: true, style: styles.bar };
    return (
      <View style={[styles.band, { backgroundColor: AppColor }]}>
        {pager.tabs.length > 5 ? (
          <CusScrollableTabBar {...bar} underlineCusStyle={styles.underline} />
        ) : (
          <CusDefaultTabBar {...bar} underlineStyle={styles.underline} />
        )}
      </View>
    );
  };

  protected override renderContent() {
    const { types } = this;
    return drawLoadable(
      types,
      (loaded) => (
        <TabPages
          key={this.openings}
          pages={loaded.map((type) => ({ title: type.name ?? '', render: () => this.renderType(type) }))}
          onChangeTab={this.select}
          renderTabBar={this.renderTabBar}
        />
      ),
      () => <RetryView text="暂无资讯菜单" onRetry={this.reload} />,
    );
  }
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: 15, paddingBottom: 8 },
  bar: { width: screenWidth - 30, borderRadius: 6, borderBottomWidth: 0 },
  underline: { width: 10 },
});
