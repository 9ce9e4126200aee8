/*
 * Serves the user's own page: the menu that fits his role, tickets for binding WeChat, logout, and
 * codes by which somebody else can log in to his account. The menu hands out the addresses of
 * other services, so the app learns them from here. Tickets and codes live in the closure of
 * myAccount, while nickname and picture come from accountOf. The QR code of a ticket and the legal
 * pages are served without a token rule.
 */
import { randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { Person } from '../people.ts';
import { on, refuse, service } from '../service.ts';
import { anyHow, inPath, inQuery } from '../terms.ts';
import { webPage } from '../webPage.ts';
import type { World } from '../world.ts';
import { dealerAccountUrls } from './dealerAccounts.ts';
import { accountOf } from './userCentre.ts';

const base = (world: World) => world.at('/platform');

/** In an order of the server's own, with an entry that the app does not know. */
const entriesOf = (world: World, person?: Person) => {
  // url is plain text for some entries, an object of several addresses for others, and empty where
  // none is given.
  const item = (label: string, name: string, url: unknown = '') => ({ label, name, url });
  const forAll = [item('fankui', '反馈意见', `${base(world)}/feedback`), item('aboutus', '关于软件')];
  if (!person) return forAll;
  return [
    item('selfset', '安全设置', { updatepwdurl: `${base(world)}/ucenter.php/Api/UCenter/updatepwd` }),
    ...forAll,
    item('signIn', '每日签到'),
    item('bindWx', '微信绑定', `${base(world)}/my/ticket`),
    item('newCollect', '我的收藏', `${base(world)}/favourites`),
    item('receiptAddr', '收货地址', world.at('/order/token')),
    ...(person.role === 'dealer'
      ? [
          item('balance', '余额明细', {
            searchUrl: `${base(world)}/balance/search`,
            proUrl: `${base(world)}/balance/products`,
            myUrl: `${base(world)}/balance/mine`,
            tokenurl: world.at('/order/token'),
            yueCount: world.urls('/customer/figures').yueCount,
          }),
          item('childAccount', '子账号', dealerAccountUrls(world).childAccount),
        ]
      : [item('parentAccount', '母账号', dealerAccountUrls(world).parentAccount)]),
  ];
};

/** The user centre of the platform service. */
export const myAccount = service('/platform', { token: inPath }, (world) => {
  // Counts over all users together, so each new ticket differs: if the first is ticket-u2-1, the
  // next one ends in 2, whoever asks.
  let tickets = 0;
  const ticketOf = ({ uid }: Person) => `ticket-${uid}-${(tickets += 1)}`;
  /** Whose account a code opens to others. */
  const authCodes = new Map<string, Person>();

  return {
    'my/functions': on(anyHow, ({ person }) => ({
      userinfo: person && {
        nickname: accountOf(world, person).profile.nickname,
        imageurl: accountOf(world, person).imageurl,
        getuserinfourl: `${base(world)}/ucenter.php/Api/UCenter/userinfo`,
        uploadimageurl: `${base(world)}/ucenter.php/Api/UCenter/uploadimage`,
        setimageurl: `${base(world)}/ucenter.php/Api/UCenter/setimage`,
      },
      items: entriesOf(world, person),
      orderinfo: [],
      moneyinfo: [],
    })),

    /** 陈国强 has bound his WeChat already. */
    'my/ticket': ({ person, method }) => {
      if (!person) return refuse('请先登录');
      // Only a GET reports the binding; by another method u2 gets a ticket like everybody else.
      // The refusal carries a ticket too, beside its code -3.
      const isBound = person.uid === 'u2' && method === 'GET';
      return isBound ? refuse('该账号已绑定微信', -3, ticketOf(person)) : ticketOf(person);
    },

    'ucenter.php/Api/UCenter/logout': ({ person, token }) =>
      person ? world.logout(token) : refuse('请先登录'),

    'api/user/generateAuthCode': on({ token: inQuery }, ({ person }) => {
      if (!person) return refuse('请先登录');
      // A new code replaces the user's earlier one, so he has one at a time. A Map allows deleting
      // during iteration; the loop goes on with the remaining entries.
      for (const [code, { uid }] of authCodes) if (uid === person.uid) authCodes.delete(code);
      const authCode = randomBytes(4).toString('hex').toUpperCase();
      authCodes.set(authCode, person);
      return { authCode };
    }),
    'api/user/authorizedLogin': on({ token: inQuery }, (call) => {
      // Using a code does not remove it: it works until its owner generates another. The login
      // that results is the owner's, not the caller's.
      const person = authCodes.get(call.value('authCode'));
      if (!person) return refuse('授权码错误或已失效');
      const { uid, usertype, phone } = person;
      return { token: world.login(person), uid, usertype, phone, isset: 0 };
    }),
  };
});

/** Draws the QR codes of an official account. */
export const wechat = service('/wechat/cgi-bin/showqrcode', {}, () => ({
  '': async (call) => {
    const { prepareZXingModule, writeBarcode } = await import('zxing-wasm/writer');
    // Handing over the bytes spares the module from loading its WASM file itself. The path is
    // relative, so the process has to run in the directory that holds node_modules.
    const wasm = readFileSync('node_modules/zxing-wasm/dist/writer/zxing_writer.wasm');
    prepareZXingModule({ overrides: { wasmBinary: wasm.buffer as ArrayBuffer } });
    const { image } = await writeBarcode(`https://example.com/bind/${call.value('ticket')}`, {
      format: 'QRCode',
      scale: 10,
    });
    return new Response(image);
  },
}));

export const accountPages = service('/h5/account', {}, () => ({
  agreement: () =>
    webPage(
      '服务协议',
      '<p>柘岭掌册供柘岭门业的销售人员、经销商及其员工使用。账号仅限本人使用，请妥善保管密码与授权登录码。</p>',
    ),
  privacy: () =>
    webPage(
      '隐私权政策',
      '<p>我们仅为提供订货、发货与售后服务收集必要的信息：手机号码、所在城市与设备编号。您可以随时在“安全设置”中注销账号。</p>',
    ),
}));
