import { orderSystem } from '../order/system.ts';
import type { Person } from '../people.ts';
import { refuse, service } from '../service.ts';
import type { World } from '../world.ts';

/** By user: what he wants to see with his customer account. */
const applications = (world: World) => world.shelf('customerAccounts', () => new Map<string, string>());

const managers = [
  { userName: '周敏', phone: '13800000001' },
  { userName: '刘芳', phone: '13800000003' },
];

/** A dealer applies for a customer account; with it he has business managers. */
export const customerAccount = service(
  '/order/customerAccount',
  { ...orderSystem, token: { header: 'access_token' } },
  (world) => ({
    apply: ({ person, value }) => {
      const wish = value('checkType');
      return wish ? void applications(world).set(person!.uid, wish) : refuse('请选择要查看的数据类型');
    },
    managers: () => managers,
  }),
);

/** What the home offers to a user. */
export const customerAccountOf = (world: World, { uid, role }: Person) => {
  const { apply, managers } = world.urls('/order/customerAccount');
  const hasAccount = applications(world).has(uid);
  return {
    tokenUrl: world.at('/order/token'),
    applyUrl: apply,
    businessManagerUrl: hasAccount ? managers : '',
    canApply: role === 'dealer' && !hasAccount,
  };
};
