import { afterLogin, checkUser } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import { settings } from '@/base/settings';
import type { MyMenuEntry } from './entries';

type Opening = (entry: MyMenuEntry) => void;

/** Others are sent to the login. */
export const forMembers =
  (open: Opening): Opening =>
  (entry) =>
    checkUser((loggedIn) => (loggedIn ? open(entry) : nav.push('login')));

/** A module of the app, with what the server says of its entry. */
const toModule =
  (route: string): Opening =>
  ({ name, url, newurl, orderstate = 0 }) => {
    const { searchUrl = '', proUrl = '', myUrl = '' } = (typeof url === 'object' && url) || {};
    nav.openModule(route, {
      url: newurl || url,
      from: 'userindex',
      orderstat: orderstate,
      searchUrl,
      proUrl,
      myUrl,
      pageTitle: name,
    });
  };

const toScreen =
  (route: string, params = {}): Opening =>
  () =>
    nav.openModule(route, params);

const toDocument = (pageTitle: string, url: string) =>
  toScreen('commonWebPage', { pageTitle, url, showNav: true });

const openings: Record<string, Opening> = {
  newCollect: forMembers(toModule('newCollect')),
  receiptAddr: forMembers(toModule('receiptAddr')),
  balance: forMembers(toModule('NewBalanceDetail')),
  bindWx: forMembers(toModule('bindWx')),
  selfset: forMembers(toModule('selfset')),
  fankui: (entry) => afterLogin(() => toModule('fankui')(entry)),
  aboutus: toModule('aboutus'),
  parentAccount: forMembers(toModule('parentAccount')),
  childAccount: forMembers(toModule('childAccount')),
  userAgreement: toDocument('服务协议', settings.agreementUrl),
  tos: toDocument('隐私权政策', settings.privacyUrl),
  FileBrowse: toScreen('FileBrowse'),
  NetTrace: toScreen('NetTrace'),
};

/** Opens an entry of the my-account list, wherever it was found. */
export const openMyEntry = (entry: MyMenuEntry) => openings[entry.label]?.(entry);
