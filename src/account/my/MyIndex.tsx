import { createRef } from 'react';
import { defaultH5Url, navheight } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import type { ScreenProps, TabParams } from '@/base/nav/routes';
import { colours } from '@/ui/colours';
import { LoadingViews } from '@/ui/LoadingViews';
import { NavBar } from '@/ui/NavBar';
import type { NavBarButton } from '@/ui/NavBarButton';
import { PageUnderBar } from '@/ui/PageUnderBar';
import { Screen } from '@/ui/screen/Screen';
import { AuthoriPopup } from '../codes/AuthoriPopup';
import { localNeedShow, loginEntries, type MyMenuEntry } from './entries';
import { EntryRows, QuickEntries } from './EntryViews';
import { forMembers, openMyEntry } from './openMyEntry';
import { ProfileHeader } from './ProfileHeader';
import { UserCentre } from './UserCentre';

/** Where the bar comes in over the header. A tall status bar must not turn the order of the offsets round. */
const fadeFrom = Math.max(0, 200 - 2 * navheight - 10);
const fade: [number, number][] = [
  [0, 0],
  [fadeFrom, 0.3],
  [fadeFrom + 10, 0.6],
  [200 - navheight, 1],
];

/** The tab "我的": who is logged in, and everything that belongs to his account. */
export class MyIndex extends Screen<TabParams> {
  override title = '我的';
  private readonly authoriPopup = createRef<AuthoriPopup>();
  private readonly centre = this.uses(
    new UserCentre(() =>
      this.api.get(
        this.params.MainData.bottom?.myfunction ?? '',
        { appver: 'v6' },
        { header: { timeout: 40000 } },
      ),
    ),
  );

  /** What opens here and not on a screen of its own. */
  private readonly popups: Record<string, (entry: MyMenuEntry) => void> = {
    authorizationCode: forMembers(() => {
      const shown = new Promise<void>((done) =>
        this.authoriPopup.current?.show({ type: 0, title: '授权登录码' }, () => done()),
      );
      void this.busy.during(shown, '');
    }),
    changeUser: forMembers(() => this.authoriPopup.current?.show({ type: 1, title: '切换用户' })),
  };

  private readonly buttons: NavBarButton[] = [
    { iconName: 'scan', iconSize: 22, onButtonPress: () => this.scan() },
    { iconName: 'installation-technique', iconSize: 20, onButtonPress: () => this.openProfile() },
  ];

  constructor(props: ScreenProps<TabParams>) {
    super(props);
    PluginList.eventCountWithAttributes('page', { type: '我的' });
  }

  protected override opened() {
    this.listen('refreshHomeLogin', this.refresh);
    this.listen('userInfoChange', this.centre.update);
    // A new name may have been saved without an answer.
    this.listen('outdated', () => (this.centre.isOld = true));
    void this.centre.reload();
  }

  protected override shown() {
    if (this.centre.isOld) void this.centre.reload();
  }

  private refresh = () => this.busy.during(this.centre.reload(), '');

  private scan() {
    const base = this.params.MainData.other?.h5 || defaultH5Url;
    PluginList.startBarCode((result) => {
      if (!result) return;
      this.visit('commonWebPage', {
        url: `${base}/scan-result/index`,
        pageTitle: '扫码结果',
        navColor: colours.white,
        noNav: true,
        urlOtherParam: { result },
      });
    });
  }

  private openProfile = () => {
    const { loggedIn, userinfo } = this.centre;
    if (loggedIn) this.push('info', { userinfo });
    else this.push('login');
  };

  private press = (entry: MyMenuEntry) => (this.popups[entry.label] ?? openMyEntry)(entry);

  /** Until there is something to scroll the bar stands above, later it comes in over the header. */
  protected override renderNavBar() {
    return this.centre.data ? null : <NavBar title={this.title} />;
  }

  protected override renderContent() {
    const { data, loggedIn, userinfo } = this.centre;
    if (!data) return LoadingViews.loadingContent();
    const look = { isNewYear: this.params.isNewYear, onPress: this.press };
    return (
      <>
        <PageUnderBar fade={fade} bar={<NavBar title={this.title} rightBtns={this.buttons} />}>
          <ProfileHeader
            name={loggedIn ? (userinfo.nickname ?? '') : undefined}
            avatar={userinfo.imageurl}
            buttons={this.buttons}
            onPress={this.openProfile}
          />
          {data.topItems.length > 0 && <QuickEntries {...look} entries={data.topItems} />}
          <EntryRows {...look} entries={[...loginEntries, ...data.items, ...localNeedShow]} />
        </PageUnderBar>
        <AuthoriPopup ref={this.authoriPopup} />
      </>
    );
  }
}
