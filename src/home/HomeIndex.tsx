import { View } from 'react-native';
import { navTop } from '@/base/constStr';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { goPageByLogin } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import type { TabParams } from '@/base/nav/routes';
import { Latest, pending, success } from '@/base/outcome';
import type { HomeMainData, MenuItem, TodoCount } from '@/base/records';
import { setRecord, tabKey } from '@/base/storage/store';
import { homeArrives, keptHome } from '@/base/tools/homeModules';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { PagedList, type Page } from '@/kit/PagedList';
import { drawLoadable } from '@/ui/drawLoadable';
import { FlowList } from '@/ui/list/FlowList';
import { intiRefresh } from '@/ui/list/intiRefresh';
import { RetryView } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';
import { ApplyMenu } from './customerAccount/ApplyMenu';
import { FollowUp } from './FollowUp';
import { homeAddress } from './homeAddress';
import { HomeTop } from './HomeTop';
import { allTodos } from './menu/moduleCounts';
import { ModuleMenu } from './menu/ModuleMenu';
import { homeRequests } from './requests';
import { cardRows, ProductCard, type RecommendedProduct } from './strips/ProductCard';
import { RecommendedFoot, RecommendedHead } from './strips/Recommended';
import { ReviewReminder } from './strips/ReviewReminder';
import { toItemModule } from './toItemModule';

declare module '@/base/events' {
  interface AppEvents {
    /** The global search found this module: the home opens it. */
    ClickSearchModule: MenuItem | undefined;
    /** A notice was read. */
    unreadNumChange: void;
    /** A payment order was carried out. */
    unHandleNumChange: void;
    /** The home is drawn. What may come later begins now. */
    homeDrawn: void;
    /** The new to-do counts; none when they could not be loaded. */
    workFlowTodoNumRefresh: TodoCount[];
  }
}

interface HomeParams extends TabParams {
  url: string;
  tabId: string;
}

interface Shown {
  data: HomeMainData;
  loggedIn: boolean;
}

/** The home: the modules of the user, what waits for him in them, the news, and recommended products. */
export class HomeIndex extends Screen<HomeParams, { pulled: boolean }> {
  override state = { pulled: false };

  private readonly home = this.loads(() => this.getData(), { later: true });
  private readonly request = new Latest();
  private readonly menu = this.uses(new ModuleMenu(this.params.tabId));
  private rest?: ReturnType<typeof setTimeout>;
  private newest?: Promise<unknown>;

  private readonly requests = homeRequests(this.api, () => this.main);
  private readonly tips = this.uses(new FollowUp(0, this.requests.getTipNum));
  private readonly fundTips = this.uses(new FollowUp(0, this.requests.getFundTipNum));
  private readonly todos = this.uses(new FollowUp([], this.requests.getWorkFlowTodoNum));
  private readonly notice = this.uses(new FollowUp(undefined, this.requests.getSalesNoticeTips));
  private readonly messages = this.uses(
    new FollowUp({ list: [], urls: {}, unread: 0 }, this.requests.getYWFB),
  );
  private readonly leaflets = this.uses(new FollowUp({ list: [] }, this.requests.getMicroLeafletBanner));

  private getTuijianData = (page: Page) =>
    // The token has its place in front of the page.
    this.api.get(`${this.main.newqvzkrecommend}/appver/v2`, { token: '', ...page });
  private readonly products = this.uses(new PagedList<RecommendedProduct>({ load: this.getTuijianData }));

  private get main(): HomeMainData {
    return this.home.data?.data ?? {};
  }

  protected override opened() {
    this.listen('refreshHomeLogin', this.changeUser);
    this.listen('SortMenuChange', () => void (this.home.data && this.menu.updateSortMenu(this.main)));
    this.listen('ClickSearchModule', (module = { label: '', name: '' }) =>
      toItemModule(module.label, module.url, module),
    );
    this.listen('unreadNumChange', this.tips.refresh);
    this.listen('unHandleNumChange', this.fundTips.refresh);
    this.listen('workFlowTodoChange', this.getWorkFlowTodoNum);
    this.listen('installDailyNum', this.refreshCounts);
    void this.load();
  }

  protected override shown() {
    // What a message asks for may be done by now, whichever way the user took to it.
    if (this.home.data) void this.messages.refresh();
  }

  override componentWillUnmount() {
    clearTimeout(this.rest);
    super.componentWillUnmount();
  }

  private load = async () => {
    const load = (this.newest = homeArrives(this.home.reload()));
    await load;
    // Who pulls while the first one is on its way waits for his own.
    if (load !== this.newest) return;
    this.setState({ pulled: false });
    clearTimeout(this.rest);
    // The modules are drawn first.
    if (this.home.phase === 'ready') this.rest = setTimeout(this.loadRest, 300);
  };

  private changeUser = () => {
    const { tips, fundTips, todos, notice, messages, leaflets } = this;
    for (const part of [tips, fundTips, todos, notice, messages, leaflets]) part.forget();
    // However long the next user's home takes, nothing of the last one's can be seen or opened.
    this.home.set(undefined);
    this.loadAgain();
  };

  private loadAgain = () => void this.busy.during(this.load(), '');

  private getData = () =>
    pending<Shown | undefined>(async (signal) => {
      const { url, tabId } = this.params;
      const place = tabKey(`maindata_${tabId}`);
      const request = this.request.run(
        this.api.get<HomeMainData>(homeAddress(url, tabId), {}, { header: { timeout: 40000 } }),
      );
      const kept = !this.home.data && (await this.loadLocalMainData(signal));
      if (kept && !signal.aborted) this.showKept(kept);
      const reply = await request;
      // On a screen that was opened meanwhile it would seem to tell of what the user does there.
      if (!reply.ok && this.link.isFocused()) this.tell(reply.text);
      if (!reply.ok || !isDataValid(reply.data)) return success(await this.loadLocalMainData(signal));
      await setRecord(await place, reply.data);
      return success(await this.updateDatas(reply.data, signal));
    });

  private showKept(kept: Shown) {
    this.home.set(kept);
    this.busy.clear();
    clearTimeout(this.rest);
    // On a bad network the new home may take much longer than what stands around it.
    this.rest = setTimeout(this.loadStrips, 5000);
  }

  private async loadLocalMainData(signal: AbortSignal) {
    const stored = await keptHome(this.params.tabId);
    // One that can't be read counts as missing, and does not keep the new one away.
    return stored ? this.updateDatas(stored, signal).catch(() => undefined) : undefined;
  }

  private async updateDatas(data: HomeMainData, signal: AbortSignal): Promise<Shown> {
    const loggedIn = isTokenLogin(await readMainToken());
    await this.menu.updateSortMenu(data, signal);
    return { data, loggedIn };
  }

  private loadRest = () => {
    this.loadStrips();
    if (this.main.newqvzkrecommend) void this.products.reload();
  };

  private loadStrips = () => {
    emitEvent('homeDrawn');
    void this.leaflets.refresh();
    void this.messages.refresh();
    void this.notice.refresh();
    this.refreshCounts();
  };

  private refreshCounts = () => {
    void this.tips.refresh();
    void this.fundTips.refresh();
    void this.getWorkFlowTodoNum();
  };

  private getWorkFlowTodoNum = async () => {
    await this.todos.refresh();
    emitEvent('workFlowTodoNumRefresh', this.todos.value);
    const total = allTodos(this.menu.shown, this.todos.value);
    if (total) PluginList.applyCount(total);
    else PluginList.removeCount();
  };

  private onRefresh = () => {
    this.setState({ pulled: true });
    void this.load();
  };

  private goTuijianDetail = ({ productid = '', product_detail = '' }: RecommendedProduct) =>
    nav.push('RecommedProDetail', { productId: productid, detailUrl: product_detail });

  /** No bar, but nothing lies under the phone's status bar. */
  protected override renderNavBar() {
    return <View style={{ height: navTop }} />;
  }

  protected override renderContent() {
    const home = () => (
      <>
        {this.renderHome()}
        {this.reviewReminder()}
        {this.applyMenu()}
      </>
    );
    const retry = () => !this.busy.loadingWait && <RetryView text="暂无数据..." onRetry={this.loadAgain} />;
    return drawLoadable(this.home, home, retry);
  }

  private renderHome() {
    const { products } = this;
    const recommends = Boolean(this.main.newqvzkrecommend);
    return (
      <FlowList
        rows={recommends ? products.rows : []}
        drawRow={(product) => <ProductCard product={product} onPress={() => this.goTuijianDetail(product)} />}
        onEndReached={() => void products.more()}
        refreshControl={recommends ? intiRefresh(this.state.pulled, this.onRefresh) : undefined}
        header={
          <>
            {this.renderTop()}
            {recommends && <RecommendedHead loading={products.phase === 'loading'} />}
          </>
        }
        footer={<RecommendedFoot products={recommends ? products : undefined} />}
        rowsStyle={cardRows}
      />
    );
  }

  private renderTop() {
    const { main, messages, tips, fundTips, todos } = this;
    return (
      <HomeTop
        data={main}
        outside={!this.home.data?.loggedIn || !main.isInnerUser}
        menu={this.menu}
        counts={{
          tips: tips.value,
          fundTips: fundTips.value,
          unread: messages.value.unread,
          todos: todos.value,
        }}
        notice={this.notice}
        messages={messages.value}
        leaflets={this.leaflets.value}
      />
    );
  }

  /** What waits for the user's approval, over the home. */
  private reviewReminder() {
    return <ReviewReminder todos={this.todos.value} onPick={goPageByLogin} />;
  }

  private applyMenu() {
    const { data, loggedIn } = this.home.data!;
    return <ApplyMenu customerAccount={(loggedIn && data.customerAccount) || {}} />;
  }
}
