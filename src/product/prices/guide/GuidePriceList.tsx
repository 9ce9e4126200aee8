import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { backends, type Backend } from '@/base/backends';
import { PluginList } from '@/base/native/PluginList';
import { failure, pending, success, type Pending } from '@/base/outcome';
import { getAsyncStorage, getOwn, setOwn } from '@/base/storage/store';
import { listOf } from '@/kit/listOf';
import type { Page } from '@/kit/PagedList';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { EvenText } from '@/ui/EvenText';
import { FootBar } from '@/ui/FootBar';
import { ImageViewer } from '@/ui/media/ImageViewer';
import type { Rect } from '@/ui/overlay/place';
import { ItemMenuModal } from '@/ui/popups/ItemMenuModal';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { SortMarks } from '../SortMarks';
import { GuidePriceRow, priceCell, type GuidePrice } from './GuidePriceRow';
import { PriceFilterBar } from './PriceFilterBar';
import {
  narrowTo,
  sameOrFirst,
  type ClassMenu,
  type PriceClass,
  type PriceFilter,
  type Zone,
} from './priceFilter';
import { PriceSearchBar } from './PriceSearchBar';
import { SearchListModal } from './SearchListModal';
import { TimedNoticeModal, type TimedNotice } from './TimedNoticeModal';

interface GuidePriceParams {
  /** The address of the price zones. */
  url?: string;
  /** 1: the followed products first. */
  initTab?: number | string;
}

interface ZoneReply {
  jjqlist?: Zone[];
  getdaleiurl?: string;
  adinfo?: TimedNotice;
}

interface Start {
  zones: ZoneReply;
  classes: PriceClass[];
  filter: PriceFilter;
}

interface PriceQuery extends PriceFilter {
  /** Only what the user follows. */
  isFollowed: boolean;
  searchKey: string;
  orderBY?: string;
  orderType?: 'asc' | 'desc';
}

type PriceRequest = Page & PriceQuery;

interface PricePage {
  subitem?: GuidePrice[];
  count?: number;
}

const noClasses = '没有获取到门类信息，请联系管理员！';

const sorts = [
  { title: '价格', column: 'current_price' },
  { title: '差价', column: 'rose' },
  { title: '分类', column: 'price_type' },
];

const tabs = [
  { title: '全部价格', isFollowed: false },
  { title: '我关注的', isFollowed: true },
];

/** The maker's guide prices of one class of products at a time, and the products that the user follows. */
export class GuidePriceList extends ListScreen<GuidePrice, GuidePriceParams, { isSearching: boolean }> {
  override state = { isSearching: false };
  override title = this.params.pageTitle || '工厂直发价';
  protected override backend: Backend = { ...backends.platform, wrapsBody: true };
  protected override searchWait = '搜索中';

  private readonly zoneMenu = createRef<SearchListModal>();
  private readonly rowMenu = createRef<ItemMenuModal<string>>();
  private readonly viewer = createRef<ImageViewer>();

  protected override entry = this.loads<Start>(() => this.loadStart());
  private classes: PriceClass[] = [];
  private notice?: TimedNotice;
  /** The prices of the last choice: they are on their way before it is known whether that is still offered. */
  private early?: { asked: string; reply: Pending<PricePage> };

  list = this.paged<PriceQuery, PricePage>({
    later: true,
    size: 20,
    query: { isFollowed: String(this.params.initTab) === '1', searchKey: '' },
    rows: (reply) => reply?.subitem,
    load: (page) => this.loadPage(page),
  });

  private loadStart = () =>
    pending<Start>(async () => {
      const last = (await getOwn('guidePriceSelInfo')) ?? {};
      if (last.selObj?.url) this.askEarly({ ...this.list.query, ...last, page: 1, pagesize: this.list.size });
      const zones = await this.api.get<ZoneReply | null>(this.params.url ?? '');
      if (!zones.ok) return zones;
      const zone = sameOrFirst(zones.data?.jjqlist, 'id', last.selJjq);
      const others = listOf(zones.data?.jjqlist).filter((other) => other !== zone);
      // Nobody can choose another zone before the screen is there.
      for (const selJjq of [zone, ...others]) {
        const classes = await this.findClasses(zones.data?.getdaleiurl, selJjq);
        if (!classes.ok) return classes;
        if (!classes.data.length) continue;
        const filter = narrowTo(classes.data, { ...last, selJjq });
        return success({ zones: zones.data ?? {}, classes: classes.data, filter });
      }
      return failure(noClasses);
    });

  private findClasses = (address?: string, zone?: Zone) =>
    pending<PriceClass[]>(async () => {
      if (!address) return failure('获取门类请求路径为空');
      const reply = await this.api.get<{ dalei?: PriceClass[] } | null>(address, { areaid: zone?.id });
      if (!reply.ok) return reply;
      return success(listOf(reply.data?.dalei));
    });

  /** The address of a page of prices, and its values. */
  private callOf({ selJjq, selObj, selLevel, selJidi, isFollowed, searchKey, ...page }: PriceRequest) {
    const { gczfjurl = '', focusgczfjurl = '' } = selObj?.url ?? {};
    const values = {
      [isFollowed ? 'classid' : 'daleiid']: selObj?.id,
      orderBY: page.orderBY,
      orderType: page.orderType,
      search: searchKey,
      areaid: selJjq?.id,
      company: selJidi?.company,
      level: selLevel?.daleilevel,
      pagesize: page.pagesize,
      page: page.page,
    };
    return [isFollowed ? focusgczfjurl : gczfjurl, values] as const;
  }

  private askEarly(page: PriceRequest) {
    const call = this.callOf(page);
    this.early = { asked: JSON.stringify(call), reply: this.api.get<PricePage>(...call) };
  }

  private loadPage(page: PriceRequest) {
    const { selJjq, selObj, selLevel, selJidi } = page;
    void setOwn('guidePriceSelInfo', { selJjq, selObj, selLevel, selJidi });
    const call = this.callOf(page);
    const { early } = this;
    this.early = undefined;
    const request = early?.asked === JSON.stringify(call) ? early.reply : this.api.get<PricePage>(...call);
    void request.then((reply) => {
      if (reply.ok) void this.countUse(Number(reply.data?.count) > 0);
    });
    return request;
  }

  private async countUse(hasData: boolean) {
    const phone = await getAsyncStorage('phone');
    const user = `挂牌价用户信息:${phone};经营部是否有数据:${hasData}`;
    PluginList.eventCountWithAttributes('price_vkq_user', { user });
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('price_vkq', { type: '挂牌价列表页面' });
    const { classes, filter, zones } = this.entry.data!;
    this.classes = classes;
    this.notice = Object.keys(zones.adinfo ?? {}).length ? zones.adinfo : undefined;
    this.list.query = { ...this.list.query, ...filter };
    void this.list.reload();
  }

  private get zones() {
    return listOf(this.entry.data?.zones.jjqlist);
  }

  /** What is left out begins with the first entry again. */
  private narrow = (chosen: PriceFilter) =>
    void this.list.filter(narrowTo(this.classes, { selJjq: this.list.query.selJjq, ...chosen }));

  private chooseZone = (selJjq: Zone) =>
    this.run(
      {
        reads: true,
        wait: '',
        send: async (zone) => {
          const classes = await this.findClasses(this.entry.data?.zones.getdaleiurl, zone);
          return classes.ok && !classes.data.length ? failure(noClasses) : classes;
        },
        then: (classes) => {
          this.classes = classes;
          this.narrow({ ...this.list.query, selJjq });
        },
      },
      selJjq,
    );

  private searchForKey = () =>
    this.list.query.searchKey ? this.searchTyped() : this.tell('请输入搜索关键字');

  private sortBy = (column: string) => {
    const { orderBY, orderType } = this.list.query;
    const isTurned = column === orderBY && orderType === 'asc';
    void this.list.search({ orderBY: column, orderType: isTurned ? 'desc' : 'asc' });
  };

  private openMenu = ({ title, url }: ClassMenu) =>
    this.push(title.includes('锁体') ? 'LockBodyPhotoPage' : 'PriceRulePage', { url, navTitle: title });

  private get followWords() {
    return this.list.query.isFollowed ? '取消关注' : '添加关注';
  }

  private toggleFollow = (price: GuidePrice) => {
    const { isFollowed, selObj } = this.list.query;
    return this.run({
      wait: isFollowed ? '删除中' : '关注中',
      send: () =>
        this.api.post(
          selObj?.url?.focusgczfjurl ?? '',
          { classid: selObj?.id, productid: price.id },
          { path: { method: isFollowed ? 'del' : 'put' } },
        ),
      done: isFollowed ? '已取消关注' : '已关注',
      then: () => (isFollowed ? this.list.reload() : undefined),
    });
  };

  private showDetail = async (price: GuidePrice) => {
    const { mainattr_name, secondattr } = price;
    const question = { title: mainattr_name, text: secondattr ?? '', ok: this.followWords, cancel: '关闭' };
    if (await this.ask(question)) await this.toggleFollow(price);
  };

  private showRowMenu = (price: GuidePrice, place: Rect) =>
    this.rowMenu.current?.onShow([this.followWords], place, () => void this.toggleFollow(price));

  override renderRow = (price: GuidePrice, index: number) => (
    <GuidePriceRow
      price={price}
      onPress={() => void this.showDetail(price)}
      onPicture={() => this.viewer.current?.open(this.list.rows, index, this.list.query.selObj?.name)}
      onLongPress={(place) => this.showRowMenu(price, place)}
    />
  );

  protected override navBar() {
    const { selJjq, selObj } = this.list.query;
    if (String(selObj?.isshowjjq) !== '1' || !this.zones.length) return {};
    return {
      rightButtonTitle: selJjq?.areaname,
      onRightButtonPress: () => this.zoneMenu.current?.toggle(),
    };
  }

  protected override renderHeader() {
    const { query } = this.list;
    return (
      <>
        {this.state.isSearching ? (
          <PriceSearchBar
            list={this.list}
            onSearch={this.searchForKey}
            onCancel={() => this.setState({ isSearching: false })}
          />
        ) : (
          <PriceFilterBar
            classes={this.classes}
            filter={query}
            onChange={this.narrow}
            onMenu={this.openMenu}
            onSearch={() => this.setState({ isSearching: true })}
          />
        )}
        <View style={styles.head}>
          <EvenText style={styles.mainHead}>{query.selObj?.mainattrname}</EvenText>
          {sorts.map(({ title, column }) => (
            <Touch key={column} onPress={() => this.sortBy(column)} style={styles.sort}>
              <Text style={text.label}>{title}</Text>
              <SortMarks direction={column === query.orderBY ? query.orderType : undefined} />
            </Touch>
          ))}
        </View>
      </>
    );
  }

  /** It shows as soon as its box is there, and once only. */
  private showNotice = (box: TimedNoticeModal | null) => {
    if (!box || !this.notice) return;
    box.show(this.notice);
    this.notice = undefined;
  };

  protected override renderFooter() {
    const { query } = this.list;
    return (
      <>
        <FootBar flush>
          {tabs.map(({ title, isFollowed }) => (
            <Touch
              key={title}
              role="tab"
              aria-selected={isFollowed === query.isFollowed}
              onPress={() => void this.list.filter({ isFollowed })}
              style={styles.tab}
            >
              <Text style={[text.body, { color: isFollowed === query.isFollowed ? '#699AFF' : '#696969' }]}>
                {title}
              </Text>
            </Touch>
          ))}
        </FootBar>
        <SearchListModal
          ref={this.zoneMenu}
          data={this.zones}
          current={query.selJjq}
          onSelect={this.chooseZone}
        />
        <ItemMenuModal ref={this.rowMenu} modalStyle={styles.rowMenu} />
        <ImageViewer ref={this.viewer} label="imageurl" showIntro introLabel="mainattr" />
        <TimedNoticeModal ref={this.showNotice} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  head: {
    ...basestyle.horizontal,
    gap: 4,
    minHeight: 36,
    paddingHorizontal: 5,
    backgroundColor: colours.lightBlue,
  },
  mainHead: { ...text.label, flex: 1, textAlign: 'center' },
  sort: { ...basestyle.horizontal, ...priceCell, gap: 3, justifyContent: 'center', height: 36 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 48 },
  rowMenu: { width: 110, marginLeft: 120 },
});
