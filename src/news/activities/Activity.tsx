import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebViewMessageEvent, WebViewNavigation } from 'react-native-webview';
import { isIOS, screenHeight, screenWidth } from '@/base/constStr';
import { isMakerPage } from '@/base/makerPages';
import { checkUser } from '@/base/nav/loginGuard';
import { tabNames } from '@/base/nav/routes';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { messageScript, pageStart } from '@/system/parts';
import { colours } from '@/ui/colours';
import { LoadingViews } from '@/ui/LoadingViews';
import { SharePanel, shareWith } from '@/ui/media/SharePanel';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { RetryView } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';
import { Article } from '@/ui/web/Article';
import { WebPage, type WebPageHandle } from '@/ui/web/WebPage';
import { activityPage, beginsWith, hasSameHost, readVersion } from './activityPage';
import { SharePopup } from './SharePopup';
import type { ActivityBridgeMessage, ActivityShare } from './share';

interface ActivityParams {
  /** Its page, and the address that the page asks for its data. */
  htmlurl: string;
  detailurl?: string;
  title?: string;
  /** The colour of the bar. */
  navbg?: string;
}

interface State {
  /** The page with what it has to know of the user. */
  address?: string;
  hasFailed?: boolean;
  /** What the page offers to share in a box of its own. */
  popup?: ActivityShare;
  /** The rules of the activity, while they show. */
  rule?: string;
}

type Command = (message: ActivityBridgeMessage, speaker: string) => unknown;

/** The page of an activity, which may use the app by messages. */
export class Activity extends Screen<ActivityParams, State> {
  override title = this.params.title || '活动送大礼';
  override state: State = {};
  private readonly web = createRef<WebPageHandle>();
  private readonly sharePanel = createRef<SharePanel>();
  /** Where the user is by now. */
  private shownPage = this.params.htmlurl;
  private canGoBack = false;
  /** What the button of the bar shares. */
  private kept: Pick<ActivityBridgeMessage, 'data' | 'sharelist'> = {};

  private readonly commands: Record<string, Command> = {
    go: ({ page, param }) => this.go(page ?? '', param),
    backpage: () => this.link.close(),
    back: () => this.goBack(),
    shareActivityData: ({ data, sharelist }) => void (this.kept = { data, sharelist }),
    doshare: ({ type = '', data }) => this.withLink(data, (share) => this.shareAtOnce(type, share)),
    share: ({ type, data, sharelist }) =>
      this.withLink(data, (share) => {
        if (type?.toLowerCase() === 'popu') this.setState({ popup: share });
        else void this.sharePanel.current?.show(share, sharelist, share.url);
      }),
    toast: ({ msg = '', type }) => (type === 'popu' ? this.inform(msg) : this.tell(msg)),
    rule: ({ ruledata }) => this.setState({ rule: ruledata }),
    getToken: async (_, speaker) => {
      const { htmlurl } = this.params;
      if (!hasSameHost(speaker, htmlurl) || !hasSameHost(this.shownPage, htmlurl)) return;
      this.answer(speaker, 'getToken', await readMainToken());
    },
    getPlatform: (_, speaker) => this.answer(speaker, 'getPlatform', isIOS ? 'ios' : 'android'),
    getVersion: async (_, speaker) => this.answer(speaker, 'getVersion', await readVersion()),
  };

  protected override opened() {
    void this.load();
  }

  private load = async () => {
    const token = await readMainToken();
    if (!isTokenLogin(token)) {
      this.tell('需要登陆');
      return this.leaveFor('login');
    }
    const { htmlurl, detailurl } = this.params;
    // It may come from a page.
    if (!/^https?:/.test(htmlurl)) return this.setState({ hasFailed: true });
    const address = await activityPage(htmlurl, token, detailurl);
    if (this.here) this.setState({ address, hasFailed: false });
  };

  private go(page: string, param?: { index?: number } | null) {
    if (page === 'tabmain') this.backToTabs(tabNames[Number(param?.index ?? 0)]);
    // What keeps the modules of the home shut keeps them shut for pages as well.
    else checkUser((loggedIn) => loggedIn && this.openModule(page, param ?? {}));
  }

  private withLink(data: ActivityShare | undefined, then: (data: ActivityShare) => void) {
    if (data?.url) then(data);
    else this.tell('分享内容为空');
  }

  private shareAtOnce = (target: string, share: ActivityShare) => {
    shareWith(target, share, share.url);
    this.setState({ popup: undefined });
  };

  private answer(speaker: string, label: string, data: unknown) {
    const { origin } = new URL(speaker);
    this.web.current?.injectJavaScript(messageScript(origin, { label, data }), origin);
  }

  /** The address is that of the speaker, wherever the page has wandered and whatever it frames. */
  private heard = async ({ nativeEvent: { url, data } }: WebViewMessageEvent) => {
    if (!isMakerPage(url)) return;
    try {
      const message: ActivityBridgeMessage = JSON.parse(data);
      const label = String(message?.label).replaceAll(' ', '');
      if (Object.hasOwn(this.commands, label)) await this.commands[label]!(message, url);
    } catch {
      // Pages also send what is no message, and expect nothing of it.
    }
  };

  private moved = ({ url, canGoBack }: WebViewNavigation) => {
    this.canGoBack = canGoBack;
    if (url.startsWith('http')) this.shownPage = url;
  };

  private goBack = () => {
    // A server may lead on from the first page at once: then there is none to go back to.
    const isFirst = !this.canGoBack || beginsWith(this.shownPage, this.params.htmlurl);
    if (this.state.hasFailed || isFirst) return this.link.close();
    this.sharePanel.current?.closeShareModal();
    this.closeRule();
    this.web.current?.goBack();
  };

  protected override backPressed() {
    this.goBack();
    return true;
  }

  private closeRule = () => this.setState({ rule: undefined });

  private share = () => {
    this.closeRule();
    const { data, sharelist } = this.kept;
    if (data?.url) void this.sharePanel.current?.show(data, sharelist, data.url);
    else this.tell('暂无分享数据');
  };

  protected override navBar() {
    return {
      backgroundColor: this.params.navbg,
      rightIconName: 'gengduo' as const,
      onRightButtonPress: this.share,
    };
  }

  private renderPage() {
    const { address, hasFailed } = this.state;
    if (hasFailed) return <RetryView text="加载失败,网络或服务器错误!" onRetry={this.load} />;
    if (!address) return LoadingViews.loadingContent();
    const fail = () => this.setState({ hasFailed: true });
    return (
      <WebPage
        ref={this.web}
        source={{ uri: address }}
        {...pageStart}
        onError={fail}
        onHttpError={fail}
        onNavigationStateChange={this.moved}
        onMessage={this.heard}
      />
    );
  }

  protected override renderContent() {
    const { popup, rule } = this.state;
    return (
      <>
        {this.renderPage()}
        <SharePanel ref={this.sharePanel} />
        <SharePopup
          share={popup}
          onShare={this.shareAtOnce}
          onClose={() => this.setState({ popup: undefined })}
        />
        <OverlayModal visible={rule !== undefined} onRequestClose={this.closeRule} style={styles.layer}>
          <DialogBox
            title="活动规则"
            buttons={[{ text: '关闭' }]}
            buttonTextStyle={styles.close}
            onButton={this.closeRule}
            style={styles.rule}
          >
            <View style={styles.article}>
              <Article content={rule} width={ruleWidth} />
            </View>
          </DialogBox>
        </OverlayModal>
      </>
    );
  }
}

const ruleWidth = 0.75 * screenWidth;

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  rule: { width: ruleWidth, height: 0.75 * screenHeight },
  // The page of the rules has edges of its own.
  article: { flexGrow: 1, marginHorizontal: -20 },
  close: { color: colours.link },
});
