import { Component, createRef, type ComponentType } from 'react';
import { Linking, StatusBar } from 'react-native';
import { isIOS, screenHeight } from '@/base/constStr';
import { onEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { shownRoute } from '@/base/nav/nav';
import { showAlert } from '@/base/platform/alert';
import { leaveApp, onBackKey } from '@/base/platform/backKey';
import type { MainConfig } from '@/base/records';
import { settings } from '@/base/settings';
import { getAsyncStorage, getRecord, setRecord, setStorage } from '@/base/storage/store';
import { setTheme } from '@/base/theme';
import { readMainToken } from '@/base/tools/tokens';
import { setUnread } from '@/base/unread';
import { Api } from '@/kit/Api';
import { clearChosen } from '@/kit/draftFiles';
import { BarcodeScanner } from '@/ui/barcode/BarcodeScanner';
import { linkColor } from '@/ui/colours';
import { LoadingViews } from '@/ui/LoadingViews';
import { SourceHost } from '@/ui/media/SourceSheet';
import { hasDialog, LayerHost } from '@/ui/overlay/LayerHost';
import { Popup } from '@/ui/overlay/Popup';
import { RetryView } from '@/ui/RetryView';
import { ScreenBoundary } from '@/ui/ScreenBoundary';
import { Toast } from '@/ui/Toast';
import { AgreementText } from './AgreementText';
import { checkIsNewYear } from './festive';
import { giveToUser } from './giveToUser';
import { buildNavigators } from './navigators';

interface RootState {
  loaded: boolean;
  /** The container of the stack with its tabs. */
  Navigators?: ComponentType;
}

let lastBackPress = 0;

/** Before the tabs are there nobody is anywhere else. */
const isAtHome = () => (shownRoute()?.name ?? 'Home') === 'Home';

/** The frame of the app: start sequence, main configuration, navigators, status bar, top-level back key. */
export class AppRoot extends Component<{}, RootState> {
  override state: RootState = { loaded: false };
  readonly agreePopu = createRef<Popup>();
  private endings: (() => void)[] = [];
  /** Since the start the messages have told how many of them are unread. */
  private isCounted = false;

  override async componentDidMount() {
    // Before the user has agreed nothing of him leaves the phone.
    if (!(await getAsyncStorage('agreed'))) return this.askAgreement();
    // What can't be read stays where it is, and keeps nobody from the app.
    await giveToUser().catch(() => undefined);
    this.startData();
  }

  private askAgreement() {
    this.agreePopu.current?.pop({
      title: '服务协议和隐私政策',
      content: <AgreementText open={this.goWebUrl} />,
      btns: [
        { text: '不同意', notClose: true, callback: leaveApp },
        { text: '同意', style: { color: linkColor() }, callback: this.agree },
      ],
    });
  }

  private agree = () => {
    void setStorage('agreed', '1');
    this.startData();
  };

  override componentWillUnmount() {
    for (const end of this.endings) end();
  }

  startData() {
    this.endings = [
      onBackKey(this._onBackPressed),
      onEvent('installDailyNum', (count) => {
        this.isCounted = true;
        setUnread(count);
      }),
      // What was unread was the last user's.
      onEvent('refreshHomeLogin', () => setUnread(0)),
    ];
    PluginList.initSystem();
    PluginList.initPush();
    void clearChosen().catch(() => undefined);
    void this.getUrlData();
  }

  getUrlData = async (reload = false) => {
    if (reload) this.setState({ loaded: false });
    const address = `${settings.platformUrl}/tesmar.php/Api/MainEnter/maincfg/appver/v4`;
    const login = readMainToken();
    const answer = new Api().get<MainConfig>(address, {}, { header: { timeout: 40000 } });
    const kept = await this.loadLocalData();
    const config = await answer;
    // At the edge, because the middle may offer to try again. On a screen or tab that was opened meanwhile it would seem
    // to tell of what the user does there.
    if (!config.ok && isAtHome()) Toast.show(config.text, 'bottom');
    if (config.ok && isDataValid(config.data)) {
      this.takeConfig(config.data, kept);
      // Somebody else may have logged in meanwhile.
      if ((await login) === (await readMainToken())) this.takeUser(config.data);
    } else if (!kept) this.setState({ loaded: true, Navigators: undefined });
  };

  private takeConfig(config: MainConfig, kept: MainConfig | null) {
    const festive = checkIsNewYear(config);
    void setRecord('maincfg', config);
    PluginList.setLocalStorage('isNewYear', festive ? '1' : '0');
    // New tabs would take the user away from where he is, and from what he types into a dialog. Those that stand read
    // their addresses from the kept one.
    const mayBegin = isAtHome() && !hasDialog();
    if (kept && (festive === checkIsNewYear(kept) || !mayBegin)) Object.assign(kept, config);
    else this.showTabs(config);
  }

  private takeUser({ usertype, noreadcnt }: MainConfig) {
    if (isDataValid(usertype)) void setStorage('usertype', String(usertype));
    // One from an earlier start says nothing of what is unread now, nor does a late one of what was read meanwhile.
    if (!this.isCounted) setUnread(noreadcnt);
  }

  /** A start waits for the service only where the phone keeps no configuration of an earlier one. */
  async loadLocalData() {
    const config = await getRecord('maincfg');
    if (config) this.showTabs(config);
    return config;
  }

  private showTabs(config: MainConfig) {
    const festive = checkIsNewYear(config);
    setTheme(festive);
    this.setAppTabNavigator(festive, { MainData: config });
  }

  setAppTabNavigator(isNewYear: boolean, params: { MainData: MainConfig }) {
    this.setState({ loaded: true, Navigators: buildNavigators(isNewYear, params) });
  }

  /** Only sees presses that no screen consumed: the second within two seconds leaves the app. */
  _onBackPressed = () => {
    const now = Date.now();
    if (now - lastBackPress <= 2000) {
      leaveApp();
      return false;
    }
    lastBackPress = now;
    Toast.show('再按一次退出应用');
    return true;
  };

  /** The root stands outside the stack, so an address opens in the system's browser. */
  goWebUrl = (_title: string, url: string) => {
    Linking.openURL(url).catch(() => showAlert('', 'An error occurred'));
  };

  private renderContent() {
    const { loaded, Navigators } = this.state;
    if (!loaded) return LoadingViews.loadingView();
    return Navigators ? <Navigators /> : <RetryView onRetry={() => this.getUrlData(true)} />;
  }

  override render() {
    const darkContent = isIOS || PluginList.AndroidSdkVer >= 19;
    const background = isIOS || PluginList.CanSetDarkStatus ? 'transparent' : 'rgba(0,0,0,0.2)';
    return (
      <LayerHost>
        {this.renderContent()}
        <StatusBar
          translucent={darkContent}
          barStyle={darkContent ? 'dark-content' : 'light-content'}
          backgroundColor={darkContent ? background : '#000'}
        />
        <Popup
          ref={this.agreePopu}
          isOverlayClickClose={false}
          contentstyle={{ height: screenHeight - 210 }}
        />
        <ScreenBoundary isBeside>
          <SourceHost />
        </ScreenBoundary>
        <ScreenBoundary isBeside>
          <BarcodeScanner />
        </ScreenBoundary>
      </LayerHost>
    );
  }
}
