import { Animated, StyleSheet, Text } from 'react-native';
import { isIOS, navTop, screenWidth, Size } from '@/base/constStr';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { checkUser } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import type { ScreenProps } from '@/base/nav/routes';
import { failure, Latest, pending } from '@/base/outcome';
import type { TodoCount } from '@/base/records';
import { setOwn } from '@/base/storage/store';
import { getBeforeDayDate } from '@/base/tools/days';
import { within } from '@/base/within';
import { tokenInQuery } from '@/kit/Api';
import { Content } from '@/kit/Content';
import { keptReply } from '@/kit/keptReply';
import { listOf } from '@/kit/listOf';
import { OwnOrder } from '@/kit/OwnOrder';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { intiRefresh } from '@/ui/list/intiRefresh';
import { LoadingViews } from '@/ui/LoadingViews';
import { MediaSwiper, type SwiperRecord } from '@/ui/media/MediaSwiper';
import type { NavBarProps } from '@/ui/NavBar';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { MenuScreen } from '@/ui/screen/MenuScreen';
import { text } from '@/ui/text';
import { StockTypeTools } from '../business/StockTypeTools';
import { scanDatabases } from '../cache/database';
import { ScanCache } from '../cache/ScanCache';
import type { OperaSubitem, StockMainData } from '../types';
import type { OperaRecordItem } from '../records/StockRecordRow';
import { allowedMenus } from './allowedMenus';
import { BarOverBanner } from './BarOverBanner';
import type { StockMenuEntry } from './defaultMenus';
import { LatestRecord } from './LatestRecord';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** These are by user. */
    InvoicingSortMenu: string[];
    InvoicingMenuData: StockMenuData;
  }
}

export interface InvoicingMainParams {
  /** The address of the menu's data. */
  seltypeurl: string;
  /** The ids of the entries that the user may open; all of them without it. */
  models?: (string | number)[];
  /** How many discount and scrap applications wait for him. */
  workflowUndoNum?: number;
}

interface StockMenuData extends StockMainData {
  banner?: SwiperRecord[];
}

interface Department {
  deptId: string | number;
  deptName: string;
}

interface MenuState {
  discountUndoNum: number;
  refreshing: boolean;
}

/** The workflow template of the discount and scrap applications. */
const discountTemplate = 48;
const bannerHeight = 0.448 * screenWidth + navTop;

/** The way into the stock. */
export class InvoicingMain extends MenuScreen<StockMenuEntry, InvoicingMainParams, MenuState> {
  override title = this.params.pageTitle || '仓储管理';
  override state = { discountUndoNum: Number(this.params.workflowUndoNum ?? 0), refreshing: false };
  protected override asksFirmly = true;
  protected override readonly order = this.uses(new OwnOrder('InvoicingSortMenu'));
  private readonly allowed = allowedMenus(this.params.models);
  private readonly scrolled = new Animated.Value(0);

  private readonly request = new Latest();
  private readonly main: Content<StockMenuData> = this.loads(
    () => keptReply('InvoicingMenuData', this.request.run(this.loadMenu()), (late) => this.main.set(late)),
    { later: true },
  );
  // Without these the menu works as well, so nobody is told why they are missing.
  private readonly departments = this.uses(
    new Content<Department[] | null>(() => this.api.get('getChangeDeptList')),
  );
  private readonly latest = this.uses(
    new Content<{ list?: OperaRecordItem[] } | null>(() =>
      this.api.get('get_usertracelist_url', { topone: 1, pageSize: 1, page: 1 }),
    ),
  );

  constructor(props: ScreenProps<InvoicingMainParams>) {
    super(props);
    const stop = this.order.subscribe(() => {
      stop();
      // What he may no longer open leaves his order.
      void this.order.store(this.order.sort(this.allowed)!.map(({ id }) => id));
    });
  }

  protected override get endpoints() {
    return this.main.data?.suburl;
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('ProductSystem', { type: '库存管理' });
    this.listen('workFlowTodoNumRefresh', this.countDiscounts);
    // Scanning needs none of it.
    void this.busy.during(within(this.getTypeData()), '');
    void this.clearScanRecordBeforeday();
  }

  /** Goods may have been booked meanwhile, by whichever screen. */
  protected override shown() {
    if (this.main.data) void this.latest.reload();
  }

  /** What was submitted is kept for some days. */
  private async clearScanRecordBeforeday() {
    const { dateStr } = getBeforeDayDate(5, 'yyyy-MM-dd hh:mm:ss');
    const { handle } = scanDatabases.stock;
    await handle('DELETE FROM Invoic_scan_sent WHERE time <= ?', [dateStr]);
    await handle('DELETE FROM Invoic_type_sent WHERE type NOT IN (SELECT type FROM Invoic_scan_sent)');
  }

  private loadMenu = () =>
    pending<StockMenuData>(async () => {
      const menu = await this.api.get<StockMenuData>(this.params.seltypeurl);
      return menu.ok && !menu.data?.suburl ? failure('数据格式错误') : menu;
    });

  private getTypeData = async () => {
    await this.main.reload();
    const { data, errorText } = this.main;
    // A load that a newer one has replaced has nothing to tell.
    if (!data) return void (errorText && this.tell(errorText));
    void this.departments.reload().then(() => this.latest.reload());
  };

  private refresh = async () => {
    this.setState({ refreshing: true });
    await this.getTypeData();
    this.setState({ refreshing: false });
  };

  private getOperaData = () => this.busy.during(this.latest.reload(), '');

  private countDiscounts = (counts: TodoCount[]) => {
    const found = counts.find(({ templateId }) => Number(templateId) === discountTemplate);
    this.setState({ discountUndoNum: Number(found?.count ?? 0) });
  };

  /** Scans belong to the department under which they were made. */
  private changeOtherDeptAuth = async (dept: Department) => {
    if (dept.deptName === this.main.data?.dept_name) return;
    const hasScans = await ScanCache.hasScanData();
    await this.run(
      {
        ask: () =>
          hasScans
            ? {
                title: '存在历史扫码数据！',
                text: '切换部门前需要先清空历史扫码数据，是否清除？',
                ok: { text: '清除后切换', color: colours.white, backgroundColor: colours.blue },
                cancel: '取消切换',
              }
            : undefined,
        wait: '切换中',
        send: this.doChangeDept,
        done: '切换成功',
        failed: (reason) => `部门切换失败!${reason}`,
        then: () => this.enterDept(dept),
        unanswered: async () => {
          await this.busy.during(this.getTypeData());
          if (this.main.data?.dept_name === dept.deptName) await this.enterDept(dept);
        },
      },
      dept,
    );
  };

  /** He works for another department by now: what he has scanned for the last one must not go out with its goods. */
  private async enterDept({ deptName }: Department) {
    // What was asked for before still names the last one.
    this.request.abort();
    const cleared = await this.busy.during(ScanCache.cleanAllScanData(), '清除中');
    if (!cleared.ok)
      await this.inform(`部门已切换，但历史扫码数据清除失败，请在扫码页面清除：${cleared.text}`);
    emitEvent('workFlowTodoChange', true);
    const data: StockMenuData = { ...this.main.data, dept_name: deptName };
    this.main.set(data);
    void setOwn('InvoicingMenuData', data);
    await this.busy.during(this.latest.reload(), '刷新中');
  }

  private doChangeDept = ({ deptId }: Department) =>
    this.api.post('refreshDept', { deptId }, { ...tokenInQuery, query: { deptId } });

  protected override entries = () => this.allowed;

  protected override countOf({ id }: StockMenuEntry) {
    return id === 'discount' ? this.state.discountUndoNum : 0;
  }

  private get pricingMethods() {
    const sale = listOf(this.main.data?.subitem).find(({ classtype }) => classtype === '销售');
    return sale?.pricing_method ?? ['樘', '平方'];
  }

  /** What every screen gets that works on the goods. */
  private get mainParams() {
    const urls = this.endpoints;
    return {
      urls,
      searchUrls: urls,
      mainData: this.main.data ?? undefined,
      seltypeurl: this.params.seltypeurl,
      pricingMethods: this.pricingMethods,
    };
  }

  protected override paramsOf({ id, title, params, transmitMain }: StockMenuEntry) {
    const { urls, searchUrls, pricingMethods, ...main } = this.mainParams;
    return {
      searchUrls,
      urls,
      pageLabel: id,
      pageTitle: title,
      pricingMethods,
      deptName: this.main.data?.dept_name,
      ...(transmitMain && { ...main, typeData: this.main.data?.subitem }),
      ...params,
      refreshTraceCallBack: this.getOperaData,
    };
  }

  /** Whoever is not logged in does that first, and then chooses anew: he may have other modules. */
  private forUser = (then: () => unknown) =>
    checkUser((loggedIn) => {
      if (loggedIn) then();
      else this.visit('login', { callback: () => void (this.main.data || this.getTypeData()) });
    });

  protected override openEntry(entry: StockMenuEntry) {
    this.forUser(() => this.enter(entry));
  }

  private async enter(entry: StockMenuEntry) {
    ScanCache.init(entry.id);
    if (entry.id === 'scanInput') return this.toScanInput();
    if (entry.id === 'sortMenu') return this.sortOn('InvoicingSortMenu');
    // All others can do nothing without the endpoint table.
    if (!this.endpoints) await this.busy.during(this.getTypeData(), '');
    if (!this.endpoints) return;
    if (entry.id === 'operaRecord') return this.openRecords();
    this.openModule(entry.pageName!, this.paramsOf(entry));
  }

  private toScanInput = async () => {
    const last = await new StockTypeTools('stock').lastType();
    this.push('invoicingindex', { ...this.mainParams, ...last });
  };

  private openRecords = () =>
    this.push('OperaRecord', { searchUrls: this.endpoints, typeData: this.main.data?.subitem });

  private openDetail = (subitem: OperaSubitem) => this.forUser(() => this.push('scanDetail', { subitem }));

  protected override navBar(): NavBarProps {
    return {
      backgroundColor: 'transparent',
      ...(!isIOS && {
        rightIconName: 'installation-technique',
        rightIconSize: 20,
        onRightButtonPress: () => this.push('invoicingSetting'),
      }),
    };
  }

  /** It lies over the banner. */
  protected override renderNavBar() {
    return null;
  }

  private renderDepartment() {
    const { dept_name, nickname } = this.main.data ?? {};
    const departments = this.departments.data ?? [];
    const user = [dept_name, nickname].filter(isDataValid).join('-');
    const greeting = `${user && `${user},`}您好~！`;
    return (
      <MenuTriggerView
        disabled={!departments.length}
        data={departments}
        label="deptName"
        currentValue={dept_name}
        onSelect={(dept: Department) => void this.changeOtherDeptAuth(dept)}
        ContextMenuStyle={styles.departments}
        style={styles.department}
      >
        <Text numberOfLines={1} style={styles.greeting}>
          {greeting}
        </Text>
        {departments.length > 0 && <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.label} />}
      </MenuTriggerView>
    );
  }

  private renderLatest() {
    if (!this.main.data) return null;
    if (this.latest.phase === 'loading') return LoadingViews.loadingIndicator();
    return (
      <LatestRecord
        records={listOf(this.latest.data?.list)}
        deptName={this.main.data.dept_name}
        onPress={this.openDetail}
        onAll={() => this.forUser(this.openRecords)}
      />
    );
  }

  protected override renderContent() {
    const entries = this.order.sort(this.allowed);
    return (
      <>
        <Animated.ScrollView
          refreshControl={intiRefresh(this.state.refreshing, () => void this.refresh())}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: this.scrolled } } }], {
            useNativeDriver: true,
          })}
          scrollEventThrottle={16}
          contentContainerStyle={basestyle.bottomPadding0}
        >
          <MediaSwiper
            data={this.main.data?.banner}
            label="banner_url"
            defaultPic="invoicing_head"
            height={bannerHeight}
            navigation={nav}
          />
          {this.renderDepartment()}
          {entries && this.renderMenu(entries)}
          {this.renderLatest()}
        </Animated.ScrollView>
        <BarOverBanner scrolled={this.scrolled}>{super.renderNavBar()}</BarOverBanner>
      </>
    );
  }
}

const styles = StyleSheet.create({
  department: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingHorizontal: 12 },
  greeting: { ...text.body, flexShrink: 1 },
  departments: { width: '60%' },
});
