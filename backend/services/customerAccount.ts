import type { Call } from '../call.ts';
import type { Person } from '../people.ts';
import { refuse, service } from '../service.ts';
import type { World } from '../world.ts';

/** By user: what he wants to see with his customer account. */
const applications = (world: World) => world.shelf('customerAccounts', () => new Map<string, string>());

const managers = [
  { userName: '周敏', phone: '13800000001' },
  { userName: '刘芳', phone: '13800000003' },
];

const forApp = (answer: (call: Call, person: Person) => unknown) => (call: Call) => {
  const isOrderToken = call.header('access_token').startsWith('order-') && call.header('mark') === 'app';
  return call.person && isOrderToken ? answer(call, call.person) : refuse('订单系统令牌无效');
};

/** A dealer applies for a customer account; with it he has business managers. */
export const customerAccount = service('/order/customerAccount', (world) => ({
  '/apply': forApp((call, { uid }) => {
    const wish = call.value('checkType');
    return wish ? void applications(world).set(uid, wish) : refuse('请选择要查看的数据类型');
  }),
  '/managers': forApp(() => managers),
}));

/** What the home offers to a user. */
export const customerAccountOf = (world: World, { uid, role }: Person) => {
  const order = `${world.origin}/demo/order`;
  const hasAccount = applications(world).has(uid);
  return {
    tokenUrl: `${order}/token`,
    applyUrl: `${order}/customerAccount/apply`,
    businessManagerUrl: hasAccount ? `${order}/customerAccount/managers` : '',
    canApply: role === 'dealer' && !hasAccount,
  };
};
