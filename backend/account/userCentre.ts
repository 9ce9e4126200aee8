/*
 * Logs users in by password, by text-message code or by WeChat account, and lets them change
 * password and profile. logins serves callers before the login, profiles only a known user; both
 * reach the same Account through accountOf, which creates it on first use and keeps it on the
 * world's shelf. A new phone passes from loginCode through personWith to loginReply, whose isset 1
 * tells that no password is set yet. A second loginCode call, now with a token, sets it.
 */
import type { Call } from '../call.ts';
import type { Person } from '../people.ts';
import { on, refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { inPath, noToken } from '../terms.ts';
import type { World } from '../world.ts';

const smsCode = '8888';

/** What the platform knows of a user beside his place in the company. */
interface Account {
  /** Missing until he sets one. */
  password?: string;
  profile: { nickname: string; qq: string; wx: string; homeaddr: string };
  imageurl: string;
}

const accountsOf = (world: World) => world.shelf('accounts', () => new Map<string, Account>());

export function accountOf(world: World, { uid, name }: Person): Account {
  const accounts = accountsOf(world);
  const known = accounts.get(uid);
  if (known) return known;
  // Ids made of u and one digit begin with a preset password. Others, such as those from
  // personWith, begin without one, which makes loginReply answer isset 1.
  const isNew = !/^u\d$/.test(uid);
  const account: Account = {
    password: isNew ? undefined : '123456',
    profile: { nickname: name, qq: '', wx: '', homeaddr: '' },
    imageurl: '',
  };
  accounts.set(uid, account);
  return account;
}

/** A phone that nobody knows yet becomes a new dealer. */
function personWith(world: World, phone: string): Person {
  const known = world.people.find((person) => person.phone === phone);
  if (known) return known;
  const person: Person = {
    uid: `new${phone}`,
    phone,
    name: `用户${phone.slice(-4)}`,
    role: 'dealer',
    usertype: '2',
  };
  world.people.push(person);
  return person;
}

const loginReply = (world: World, person: Person) => ({
  token: world.login(person),
  uid: person.uid,
  usertype: person.usertype,
  isset: accountOf(world, person).password ? 0 : 1,
});

/**
 * Gives false for the right code and the refusal otherwise, so callers can go on with ||.
 */
const wrongCode = (call: Call) => call.value('yzm') !== smsCode && refuse('验证码错误');

const base = '/platform/ucenter.php/Api/UCenter';

/** The user centre of the platform, before the login. */
export const logins = service(base, { token: noToken }, (world) => {
  /** Phones by their WeChat account. */
  const bound = new Map<string, string>();

  return {
    sms: on({ values: ['path', 'body'] }, () => null),
    // An unknown phone and a wrong password get the same answer, which does not tell whether the
    // phone is registered.
    login: (call) => {
      const person = world.people.find(({ phone }) => phone === call.value('phone'));
      const isRight = person && accountOf(world, person).password === call.value('pwd');
      return isRight ? loginReply(world, person) : refuse('手机号或密码错误');
    },
    // With the token of a login that has just taken place it takes the first password.
    loginCode: (call) => {
      if (call.person) accountOf(world, call.person).password = call.value('pwd');
      return call.person
        ? null
        : wrongCode(call) || loginReply(world, personWith(world, call.value('phone')));
    },
    // Works in two rounds. A call with only a code, say abc, gets the openid wx-abc and an empty
    // phone, unless a phone is bound to it already. A call with openid, phone and yzm then binds
    // the two and logs in; from there on the code alone is enough.
    wechat: (call) => {
      const openid = call.value('openid') || `wx-${call.value('code')}`;
      if (call.value('openid')) {
        const refusal = wrongCode(call);
        if (refusal) return refusal;
        bound.set(openid, call.value('phone'));
      }
      const phone = bound.get(openid);
      return phone
        ? { ...loginReply(world, personWith(world, phone)), phone, openid }
        : { phone: '', openid };
    },
    // Unlike loginCode, it refuses an unknown phone instead of creating a user for it.
    findpwd: (call) => {
      const person = world.people.find(({ phone }) => phone === call.value('phone'));
      if (!person) return refuse('该手机号未注册');
      const refusal = wrongCode(call);
      if (!refusal) accountOf(world, person).password = call.value('newpwd');
      return refusal || null;
    },
    // The picture of a profile.
    uploadimage: on({ values: ['query', 'body'] }, ({ body }) => {
      // Takes what follows the last comma, so a data URL and bare base64 both work.
      const picture = Buffer.from(String(body.data).split(',').at(-1)!, 'base64');
      return { url: filesOf(world).keep(new File([picture], '头像.jpg')).url };
    }),
  };
});

/** The user's own password and profile. */
export const profiles = service(base, { token: inPath }, (world) => {
  /** A guest has none. */
  const own = (answer: (account: Account, call: Call) => unknown) => (call: Call) =>
    call.person ? answer(accountOf(world, call.person), call) : refuse('请先登录', -2);

  return {
    updatepwd: own((account, call) => {
      if (account.password !== call.value('oldpwd')) return refuse('旧密码错误');
      account.password = call.value('newpwd');
      return null;
    }),

    userinfo: own(({ profile }) => ({ 0: profile, updateuser: world.at(`${base}/updateuser`) })),
    updateuser: own((account, call) => {
      // Replaces the whole profile, so a caller has to send all four fields, even the unchanged
      // ones. Nickname and address are percent-decoded on the way in.
      account.profile = {
        nickname: decodeURIComponent(call.value('nickname')),
        homeaddr: decodeURIComponent(call.value('homeaddr')),
        qq: call.value('qq'),
        wx: call.value('wx'),
      };
      return null;
    }),
    setimage: own((account, call) => {
      account.imageurl = call.value('hdimg');
      return null;
    }),
  };
});

export const pushTokens = service('/platform/pushToken', { token: inPath }, () => ({ '': () => null }));
