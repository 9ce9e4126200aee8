import { createElement, type ComponentType, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { navheight } from '@/base/constStr';
import { nav } from '@/base/nav/nav';
import type { CommonParams, RouteName, Routes, ScreenProps } from '@/base/nav/routes';
import { success } from '@/base/outcome';
import { turnBack } from '@/base/platform/turnBack';
import type { TokenRecord, Urls } from '@/base/records';
import { enterBackend, type BackendEntry, type BackendWay } from '@/kit/enterBackend';
import type { Content, Loadable } from '@/kit/Content';
import { pause } from '@/kit/pause';
import { basestyle } from '../basestyle';
import { drawLoadable } from '../drawLoadable';
import { Holder } from '../Holder';
import { keepsUnsent } from '../overlay/keepsUnsent';
import { LoadingOverlay } from '../LoadingOverlay';
import { LoadingViews } from '../LoadingViews';
import { looksSame } from '../looksSame';
import { NavBar, type NavBarProps } from '../NavBar';
import { Touch } from '../press/Touch';

/** The endpoint table is that of the screen around, unless another one is given. */
type PartParams<P> = P extends { urls: infer Table } ? Omit<P, 'urls'> & { urls?: Table } : P;

/** Those of a route without the endpoint table, which this screen hands on. */
type Handed<Name extends RouteName> =
  {} extends PartParams<Routes[Name]>
    ? [params?: PartParams<Routes[Name]>]
    : [params: PartParams<Routes[Name]>];

/** Functions are made anew with every redraw. */
const valuesIn = (params: object) =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => typeof value !== 'function'));

/**
 * The base of every screen: its bar, its overlay, its questions, its requests, its way to other screens. Once the
 * screen is left its ways lead nowhere, and a phone that it turned stands upright again.
 */
export abstract class Screen<Params extends object = {}, State = {}> extends Holder<
  ScreenProps<Params>,
  State
> {
  /** The title of the bar; the caller's `pageTitle` where a screen has none of its own. */
  title = '';
  /** Stands beside the arrow of the return button: the project or the order that the screen belongs to. */
  protected readonly backTitle?: string;

  /**
   * What must be there before the screen begins: nothing is drawn and no first request starts without it. For the
   * entry screen of a backend it is `this.enters({ … })`.
   */
  protected readonly entry?: Loadable;

  /** Going back asks nothing, whatever was filled in: it is a login or a password, or it is kept. */
  protected readonly leavesFreely: boolean = false;
  private freeSwipe?: () => void;

  /** Goes back to the screen of that name where it is open below, with the new parameters; else like `visit`. */
  protected readonly open = this.whileHere(nav.open);
  /** Opens a screen of its own module, which gets the endpoint table, unless another one is given. */
  protected push<Name extends RouteName>(name: Name, ...[params]: Handed<Name>) {
    if (this.here) nav.openModule(name, { urls: this.endpoints, ...params });
  }
  /** `push` in place of this screen. */
  protected replace<Name extends RouteName>(name: Name, ...[params]: Handed<Name>) {
    if (this.here) nav.replace(name, { urls: this.endpoints, ...params } as Routes[Name]);
  }
  /** `push` for a screen of another module, which has a table of its own. */
  protected readonly visit = this.whileHere(nav.push);
  /** `visit` in place of this screen. */
  protected readonly leaveFor = this.whileHere(nav.replace);
  /** `visit` by a name that the server gives. The user is told where there is no such screen. */
  protected readonly openModule = this.whileHere(nav.openModule);
  protected readonly back = this.whileHere(nav.back);
  /** Back to the lowest screen of that name; where there is none, one step back. */
  protected readonly backTo = this.whileHere(nav.backTo);
  protected readonly backToTabs = this.whileHere(nav.backToTabs);

  get params(): Params & CommonParams {
    return this.props.params;
  }

  /** Who goes back to what he chose, and comes again with it, still sends the same. */
  protected override get doubtKey() {
    const { pickerKey } = this.params;
    // Its own doubts end with its lists, which don't show what was sent from here.
    return pickerKey ? `chosen on ${pickerKey}` : super.doubtKey;
  }

  protected override get endpoints(): Urls | undefined {
    const entered = this.entry as Partial<Content<BackendEntry>> | undefined;
    return entered?.data?.urls ?? this.params.urls;
  }

  /** The screen came to the front, also for the first time; `byTab` when the user chose its tab. */
  protected shown(_byTab: boolean): void {}
  /** Another screen covers it, or the user chose another tab. */
  protected covered(): void {}
  /** The phone's back key, while the screen is in front; true keeps the screen. */
  protected backPressed(): boolean {
    return false;
  }
  /** The screen around gives this page other parameters. */
  protected paramsChanged(_before: Params): void {}

  protected abstract renderContent(): ReactNode;

  /**
   * The way into the backend of this screen, for its `entry`: the token, then the endpoint table, which
   * `endpoints` then holds. All screens behind this one find the token stored.
   */
  protected enters<Reply = TokenRecord, Table = Urls>(way: BackendWay<Reply>) {
    return this.loads<BackendEntry<Reply, Table>>(() => enterBackend(this.backend, way));
  }

  /** The return button of a bar: it does what the back key does. */
  protected leave = () => {
    if (!this.link.pressBack()) this.back();
  };

  protected override begin() {
    const { entry } = this;
    if (!entry) return this.takePlace();
    let started = false;
    const start = () => {
      if (started || entry.phase === 'loading' || entry.phase === 'failed') return;
      started = true;
      this.takePlace();
    };
    entry.subscribe(start);
    void entry.reload();
  }

  /** What was filled in and not sent is lost with the screen. */
  private get mayLose() {
    return !this.leavesFreely && this.isUnsent;
  }

  private holdSwipe() {
    if (this.mayLose === Boolean(this.freeSwipe)) return;
    this.freeSwipe?.();
    this.freeSwipe = this.mayLose ? this.link.holdSwipe() : undefined;
  }

  private takePlace() {
    super.begin(this.entry);
    let inFront = false;
    const shown = (byTab: boolean) => {
      // A screen that opens at once is told of its focus twice.
      if (inFront) return;
      inFront = true;
      this.shown(byTab);
    };
    const covered = () => {
      inFront = false;
      this.covered();
    };
    this.endsWith(this.link.on('focus', shown));
    this.endsWith(this.link.on('blur', covered));
    this.endsWith(this.link.onBack(() => this.backPressed(), this.depth));
    this.endsWith(this.link.onLeave(() => this.mayLose && keepsUnsent(this.ask, this.back)));
    if (this.link.isFocused()) shown(false);
  }

  override componentDidUpdate({ params }: ScreenProps<Params>) {
    if (!looksSame(valuesIn(params), valuesIn(this.params))) this.paramsChanged(params);
    this.holdSwipe();
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.freeSwipe?.();
    if (!this.props.isPart) void turnBack();
  }

  /** The look of the page behind its content, where it is not the usual one. */
  protected pageStyle(): StyleProp<ViewStyle> {
    return null;
  }

  /** What the bar shows beside the title and the back button. */
  protected navBar(): NavBarProps {
    return {};
  }

  protected renderNavBar(): ReactNode {
    return (
      <NavBar
        title={this.title || this.params.pageTitle}
        leftIconName="return"
        leftButtonTitle={this.backTitle}
        onLeftButtonPress={this.leave}
        {...this.navBar()}
      />
    );
  }

  /**
   * Loads again what an action goes by. Where the network is too bad for that, it goes by what is there. False after the
   * back key, which ends the wait and the action.
   */
  protected lookAgain = (load: () => Promise<unknown>) =>
    this.run({
      reads: true,
      wait: '刷新中',
      send: async () => success(await Promise.race([load(), pause(10_000)])),
    });

  /** Draws a thing from the server once it is there; else that it loads, why it failed, or `emptyText` for nothing. */
  protected renderLoadable<T>(
    loadable: Loadable<T>,
    render: (data: NonNullable<T>) => ReactNode,
    emptyText?: string,
  ): ReactNode {
    return drawLoadable(loadable, render, () => LoadingViews.noDataContent(emptyText));
  }

  /**
   * Draws another screen as a part of this one, such as a page below a tab. It gets the endpoint table of this one and
   * what is named here.
   */
  protected renderPart<P extends object, Page>(
    Page: new (props: ScreenProps<P>) => Page,
    params: PartParams<P>,
    ref?: Ref<Page>,
  ): ReactNode {
    return createElement(Page as unknown as ComponentType<ScreenProps & { ref?: Ref<Page> }>, {
      params: { urls: this.endpoints, ...params },
      isPart: true,
      ref,
    });
  }

  override render() {
    return (
      <View style={[basestyle.container, this.pageStyle()]}>
        {!this.props.isPart && this.renderNavBar()}
        {this.entry ? drawLoadable(this.entry, () => this.renderContent()) : this.renderContent()}
        <LoadingOverlay loading={this.busy.loadingWait && !this.isAsking} text={this.busy.loadingWaitText} />
        {/* An iPhone has no back key: the arrow answers through the overlay as the key does. Tabs have none. */}
        {this.busy.loadingWait && !this.props.isPart && nav.current() !== 'tabmain' && (
          <Touch onPress={this.leave} style={styles.arrow} />
        )}
      </View>
    );
  }

  private whileHere<F extends (...args: never[]) => void>(way: F): F {
    return ((...args: Parameters<F>) => void (this.here && way(...args))) as F;
  }
}

const styles = StyleSheet.create({
  arrow: { position: 'absolute', top: 0, left: 0, width: 56, height: navheight },
});
