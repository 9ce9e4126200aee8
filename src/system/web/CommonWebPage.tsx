/*
 * Shows a web address in a web view, with a title bar and a progress line. `load` works out the
 * address and starts a new visit; the events of the view then change the state, from which bar,
 * line, page or failure are drawn. Messages pass through `heard` to `carryOut`, which calls back
 * the `PageHost` methods here. Answers return as scripts bound to the origin that `heard` noted
 * last, so that must be set before a command runs.
 */
import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebViewMessageEvent, WebViewNavigation } from 'react-native-webview';
import { isIOS, navTop } from '@/base/constStr';
import { isMakerPage } from '@/base/makerPages';
import { PluginList } from '@/base/native/PluginList';
import type { ScreenProps } from '@/base/nav/routes';
import { turnTo } from '@/base/platform/orientation';
import { colours } from '@/ui/colours';
import { LoadingViews } from '@/ui/LoadingViews';
import { SharePanel, type ShareData, type ShareTargetId } from '@/ui/media/SharePanel';
import { Screen } from '@/ui/screen/Screen';
import { WebPage, type WebPageHandle } from '@/ui/web/WebPage';
import { answerScript } from './answerScript';
import { carryOut } from './commands';
import { LoadFailure } from './LoadFailure';
import { pageAddress, type WebPageParams } from './pageAddress';
import type { PageHost } from './PageHost';
import { pageStart } from './pageStart';

/** A progress beyond the whole: the line has been full for a moment and goes. */
const finished = 1.1;

/**
 * `httpError` is named although undefined: `setState` merges, and an earlier failure would
 * otherwise stay. `webUrl` and `visit` are left out so that `retry` keeps them.
 */
const notLoaded = { canGoBack: false, progress: 0, onLoadEnd: false, httpError: undefined };

interface State {
  /** Empty for an empty page; missing until it is known. */
  webUrl?: string;
  /** Counts the openings: each begins with a history of its own. */
  visit: number;
  /**
   * Not the web view's own word but what `moved` makes of it.
   */
  canGoBack: boolean;
  /**
   * From 0 to 1 while loading, then `finished`.
   */
  progress: number;
  /** The first load has ended. */
  onLoadEnd: boolean;
  /** Why the page did not load. */
  httpError?: { code: string };
}

const sameAddress = (one: string, other: string) => {
  try {
    return new URL(one).href === new URL(other).href;
  } catch {
    // An empty or incomplete address makes `URL` throw; the plain texts are compared then.
    return one === other;
  }
};

/** A page of the web over the whole screen. Pages of the maker may use the app by messages; see `commands`. */
export class CommonWebPage extends Screen<WebPageParams, State> implements PageHost {
  override state: State = { visit: 0, ...notLoaded };
  private readonly web = createRef<WebPageHandle>();
  private readonly sharePanel = createRef<SharePanel>();
  private finishing?: ReturnType<typeof setTimeout>;
  /** Of the page that spoke last. */
  private origin = '';
  private followsBluetooth = false;
  /**
   * Read by `during` once its work is over.
   */
  private left = false;

  protected override opened() {
    PluginList.eventCountWithAttributes('page', { type: this.params.pageTitle ?? '' });
    void this.load();
  }

  /**
   * The screen's own `setState` also ends up here, but with the same `params` object, so it
   * doesn't load again.
   */
  override componentDidUpdate({ params }: ScreenProps<WebPageParams>) {
    // Opened again while it stands in the stack.
    if (params !== this.props.params) void this.load();
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.left = true;
    clearTimeout(this.finishing);
    // A page may have turned the screen by `changeOrientation`; the next screen should not inherit
    // that.
    void turnTo('PORTRAIT');
  }

  private async load() {
    const { params } = this.props;
    const webUrl = await pageAddress(params);
    // The screen may have been opened again during the wait. The older address is dropped then,
    // whichever arrives last. A higher `visit` changes the key of `WebPage`, so a new view with an
    // empty history is mounted.
    if (params === this.props.params) this.setState({ ...notLoaded, webUrl, visit: this.state.visit + 1 });
  }

  /**
   * The failed view was already taken out, so clearing `httpError` mounts a new one at the same
   * `webUrl`.
   */
  private retry = () => this.setState(notLoaded);

  private progressed = (progress: number) => {
    // A timer left from the load before would blank the line in the middle of this one.
    clearTimeout(this.finishing);
    this.setState({ progress });
  };

  private finishSoon() {
    clearTimeout(this.finishing);
    this.finishing = setTimeout(() => this.setState({ progress: finished }), 500);
  }

  private loaded = () => {
    this.setState({ onLoadEnd: true });
    this.finishSoon();
  };

  /** The page goes, and with it its history. */
  private failed = ({ description, statusCode }: { description?: string; statusCode?: number }) => {
    // A description wins over the status: `{ statusCode: 404 }` alone gives `404`, and neither
    // gives an empty text.
    this.setState({
      httpError: { code: String(description || statusCode || '') },
      progress: 1,
      canGoBack: false,
    });
    this.finishSoon();
  };

  private moved = ({ url, canGoBack, navigationType }: WebViewNavigation) =>
    this.setState(({ webUrl = '', httpError, canGoBack: before }) => {
      // Back at the first address there is nothing left to go back to. On Android, opened at `/a`
      // and now at `/b` with `canGoBack` true, the page has a history; at `/a` again it has none,
      // and the next step back closes the screen.
      const atStart = sameAddress(url, webUrl);
      // An iPhone doesn't count what a page does by its own script.
      const moved = isIOS ? canGoBack || (navigationType === 'click' && !atStart) : canGoBack && !atStart;
      const hasHistory = moved && !httpError;
      // `null` spares a rendering when nothing changed.
      return hasHistory === before ? null : { canGoBack: hasHistory };
    });

  private heard = ({ nativeEvent: { url, data } }: WebViewMessageEvent) => {
    // The address is that of the speaker, wherever the page has wandered and whatever it frames.
    if (!isMakerPage(url)) return;
    this.origin = new URL(url).origin;
    void carryOut(data, this);
  };

  /**
   * The script compares the origin again when it runs, as the page may have moved on since it
   * asked.
   */
  answer = (name: string, value: unknown) =>
    this.web.current?.injectJavaScript(answerScript(this.origin, name, value), this.origin);

  goBack = () => {
    this.busy.clear();
    // Under another screen the page is closed instead of moving unseen through its history.
    if (this.state.canGoBack && this.link.isFocused()) this.web.current?.goBack();
    else this.exit();
  };

  exit = () => this.link.close();

  during = async <T,>(work: Promise<T>, text: string) => {
    const result = await this.busy.bring(work, text);
    // A promise that never settles: the steps of a command after its `await` don't run for a
    // screen that is gone.
    return this.left ? new Promise<T>(() => {}) : result;
  };

  progress = this.busy.progress;

  openSharePanel = (data: ShareData, targets?: ShareTargetId[], address?: string) =>
    void this.sharePanel.current?.show(data, targets, address);

  followBluetooth = () => {
    // Listens once, however often the page asks; the status below is requested every time.
    if (!this.followsBluetooth) this.listen('BlueToothOn', (on) => this.answer('blueToothOnChange', on));
    this.followsBluetooth = true;
    PluginList.getBlueToothStatus();
  };

  protected override backPressed() {
    this.goBack();
    return true;
  }

  protected override navBar() {
    return { backgroundColor: this.params.navColor };
  }

  protected override renderNavBar() {
    const { noNav, showNav, navColor } = this.params;
    const { onLoadEnd, httpError, canGoBack, progress } = this.state;
    // With `noNav` the app's bar stands only until the first load ends, and stays after a failure
    // so that there is a way out. Otherwise it gives way once the page has a history, unless
    // `showNav` holds it; a strip as high as `navTop` then keeps the page below the top edge.
    const pageHasBar = noNav ? onLoadEnd && !httpError : canGoBack && !showNav;
    if (pageHasBar) return noNav ? null : <View style={{ height: navTop, backgroundColor: navColor }} />;
    return (
      <>
        {super.renderNavBar()}
        <View style={styles.track}>
          <View
            style={{
              height: 2,
              width: `${100 * Math.min(progress, 1)}%`,
              backgroundColor: progress === finished ? colours.white : 'orange',
            }}
          />
        </View>
      </>
    );
  }

  private renderPage() {
    const { webUrl, visit, httpError } = this.state;
    // Only undefined means waiting. An empty address is a known one and shows `about:blank` below.
    if (webUrl === undefined) return LoadingViews.loadingContent();
    if (httpError) return <LoadFailure code={httpError.code} onRetry={this.retry} />;
    return (
      <WebPage
        key={visit}
        ref={this.web}
        source={{ uri: webUrl || 'about:blank' }}
        allowFileAccess
        textInteractionEnabled
        {...pageStart}
        onLoadProgress={({ nativeEvent }) => this.progressed(nativeEvent.progress)}
        onLoadEnd={this.loaded}
        onError={({ nativeEvent }) => this.failed({ description: nativeEvent.description })}
        onHttpError={({ nativeEvent }) => this.failed(nativeEvent)}
        onNavigationStateChange={this.moved}
        onMessage={this.heard}
      />
    );
  }

  protected override renderContent() {
    return (
      <>
        {this.renderPage()}
        <SharePanel ref={this.sharePanel} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  track: { height: 2, backgroundColor: colours.tint },
});
