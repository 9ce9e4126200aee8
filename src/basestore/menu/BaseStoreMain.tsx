/*
 * Shows the menu of the base general store: two cards, a grid and the latest record. Opening it
 * enters the store in `ScanCache` and loads the kinds of business through `main`. That answer also
 * brings endpoints, which are needed before the latest record can be asked for. `openEntry`
 * repeats a load that is missing and adds the common params before the next screen opens. At the
 * end the stored class info is cleared and `ScanCache` goes back to its default.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { failure, pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import {
  LatestRecord,
  ScanCache,
  StockTypeTools,
  type OperaRecordItem,
  type OperaSubitem,
  type StockTypeClass,
  type StockTypeData,
} from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { LoadingViews } from '@/ui/LoadingViews';
import type { MenuEntry } from '@/ui/menu/MenuEntry';
import type { NavBarProps } from '@/ui/NavBar';
import { Picture } from '@/ui/pictures/Picture';
import { RetryView } from '@/ui/RetryView';
import { MenuScreen } from '@/ui/screen/MenuScreen';
import { cards, grid, records, scan } from './entries';
import { StoreCard } from './StoreCard';

export interface BaseStoreMainParams {
  /** The endpoint table of the stock. */
  urls?: Urls;
  deptName?: string;
  /** The kinds of business of the ordinary stock, whose groups count here as well. */
  typeData?: StockTypeClass[];
}

/** The way into the base general store. While it is open, its trains are those of this store. */
export class BaseStoreMain extends MenuScreen<MenuEntry, BaseStoreMainParams> {
  protected override backend = 'stores' as const;
  private readonly tools = new StockTypeTools('basestore');
  /**
   * Loaded by `initLoad` alone, which asks for the latest record afterwards.
   */
  private readonly main = this.loads<StockTypeData>(() => this.getTypeData(), { later: true });
  // Without it the menu works as well, so nobody is told why it is missing.
  private readonly latest = this.uses(
    new Content<{ list?: OperaRecordItem[] } | null>(() =>
      this.api.post('getUserTraceUrl', { topOne: 1, pageSize: 1, page: 1 }),
    ),
  );

  /**
   * Endpoints from the loaded answer win over those of the same name in the params. Until it is
   * there, the params alone count.
   */
  protected override get endpoints() {
    return { ...this.params.urls, ...this.main.data?.suburl };
  }

  protected override opened() {
    this.enterStore();
    this.endsWith(() => {
      void this.tools.clearClassTypeInfo();
      ScanCache.init();
    });
    void this.initLoad();
  }

  /** Goods may have been booked meanwhile, by whichever screen. */
  protected override shown() {
    // While the kinds of business are missing, this is left to `initLoad`, which asks for the
    // record once they have come.
    if (this.main.data) this.getOperateData();
  }

  private enterStore = () => ScanCache.init('basestore');

  private get seltypeurl() {
    return this.params.urls?.getMainCentral ?? '';
  }

  private getTypeData() {
    // A message in the answer makes the load fail, and its text is what the user gets to see. Only
    // the first class has its groups filled in: its own, else those of the first ordinary class,
    // else none. An empty list of its own counts as present. Without a class the list stays empty,
    // so no class is made of groups alone.
    return pending(async () => {
      const { urls: parentUrls, typeData } = this.params;
      const options = { isMainInit: true, parentUrls };
      const data = await this.tools.getTypeData(this.seltypeurl, null, false, options);
      if (data.msg) return failure(data.msg);
      const [first, ...others] = data.listdata ?? [];
      const group_type = first?.group_type ?? typeData?.[0]?.group_type ?? [];
      return success({ ...data, listdata: first ? [{ ...first, group_type }, ...others] : [] });
    });
  }

  private initLoad = async () => {
    // The load has to end first, since the endpoint of the record may come with it. After a
    // failure there is no data, and the record is not asked for.
    await this.busy.during(this.main.reload());
    if (this.main.data) this.getOperateData();
  };

  /**
   * Does nothing if the endpoint is missing, so callers need not check for it.
   */
  private getOperateData = () => void (this.endpoints.getUserTraceUrl && this.latest.reload());

  protected override entries = () => grid;

  /** What every screen of the store gets. */
  private get commonParams() {
    const { listdata, pricingMethods } = this.main.data ?? {};
    return {
      searchUrls: this.params.urls,
      urls: this.endpoints,
      seltypeurl: this.seltypeurl,
      pricingMethods,
      typeData: listdata,
      fromPage: 'basestore',
      fromPageName: '基地总库',
    };
  }

  protected override paramsOf({ id, title, params }: MenuEntry) {
    // The common params are spread last, so an entry cannot replace the endpoints or the store's
    // name. The record screens are known by their id and go without label, title and callback.
    const ofEntry = { pageLabel: id, pageTitle: title, refreshTraceCallBack: this.getOperateData };
    return { ...params, ...(id !== records.id && ofEntry), ...this.commonParams };
  }

  protected override async openEntry(entry: MenuEntry) {
    // A failed first load gets another try here. The second check stops the way on if that fails
    // as well, since the next screen would lack its kinds of business.
    if (!this.main.data) await this.initLoad();
    if (!this.main.data) return this.tell(`主入口数据获取失败！${this.main.errorText}`);
    // Another menu may have led to its own store meanwhile.
    this.enterStore();
    super.openEntry(entry);
  }

  private toScan = async () => {
    // The last chosen type is read on each tap, and `scan` gets its page name only here.
    const last = await this.tools.lastType();
    const params = { ...last, refreshCallback: this.getOperateData };
    this.openEntry({ ...scan, pageName: 'BaseStoreScan', params });
  };

  /**
   * Copies `records` with its id, so `paramsOf` treats the detail like the list of records.
   */
  private toDetail = (subitem: OperaSubitem) =>
    this.openEntry({ ...records, pageName: 'BaseStoreOperateRecordDetail', params: { subitem } });

  protected override navBar(): NavBarProps {
    return { title: '', backgroundColor: 'transparent', leftButtonTitleColor: colours.ink };
  }

  protected override renderNavBar() {
    return (
      <>
        <LinearGradient colors={['#BFDCFF', '#fff']} style={StyleSheet.absoluteFill} />
        {super.renderNavBar()}
      </>
    );
  }

  private renderLatest() {
    const { main, latest } = this;
    // The error comes before the check for data, so a failed load offers a retry instead of an
    // empty space.
    if (main.errorText) return <RetryView text={main.errorText} onRetry={() => void this.initLoad()} />;
    if (!main.data) return null;
    // The endpoint is checked as well: without it no request is made, and nothing would end the
    // loading phase.
    if (latest.phase === 'loading' && this.endpoints.getUserTraceUrl) return LoadingViews.loadingIndicator();
    return (
      <LatestRecord
        records={listOf(latest.data?.list)}
        deptName={this.params.deptName}
        onPress={this.toDetail}
        onAll={() => this.openEntry(records)}
      />
    );
  }

  protected override renderContent() {
    return (
      <ScrollView contentContainerStyle={basestyle.bottomPadding0}>
        <View style={styles.header}>
          <Text style={styles.title}>基地总库</Text>
          <Picture name="base_store_logo" size={130} />
        </View>
        <View style={styles.cards}>
          {cards.map((entry) => (
            <StoreCard
              key={entry.id}
              entry={entry}
              onPress={() => (entry === scan ? void this.toScan() : this.openEntry(entry))}
            />
          ))}
        </View>
        {this.renderMenu(grid)}
        {this.renderLatest()}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  title: { color: '#2C6FD1', fontSize: 28, fontWeight: 'bold' },
  cards: { flexDirection: 'row', gap: 10, padding: 12 },
});
