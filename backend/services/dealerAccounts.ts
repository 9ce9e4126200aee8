/*
 * Answers a dealer's calls about the account above his and the accounts below it, and tells the
 * screens where to call. Listing, saving and removing work on one shared shelf of sub-accounts, so
 * a change shows in the next list.
 */
import { service } from '../service.ts';
import type { World } from '../world.ts';

const roles = ['下单', '查看价格', '查看余额', '确认对账单', '质量售后申报', '库存管理'].map(
  (roleName, index) => ({ id: index + 1, roleName }),
);

interface SubAccount {
  id: string;
  customerName: string;
  telephone: string;
  customerRole: typeof roles;
}

/**
 * Roles grow with the index and start over after six: index 0 has one, index 5 has all, index 6
 * one again.
 */
const firstSubAccounts = (): SubAccount[] =>
  Array.from({ length: 23 }, (_, index) => ({
    id: `s${index + 1}`,
    customerName: `${'王李张刘陈'[index % 5]}${['店长', '仓管', '导购', '会计'][index % 4]}`,
    telephone: String(13900000001 + index),
    customerRole: roles.slice(0, 1 + (index % roles.length)),
  }));

/** The accounts of a dealer: the one above his, and those below it. */
export const dealerAccounts = service('/order', (world) => {
  const subAccounts = () => world.shelf('subAccounts', firstSubAccounts);
  return {
    '/accounts/parent': () => ({ userName: '杭州余杭旗舰店', phone: '13800000002' }),
    '/accounts/list': (call) => {
      // Both numbers must come with the call, as there is no default: page 2 of size 10 gives rows
      // 10 to 19.
      const [page, size] = [Number(call.value('page')), Number(call.value('pagesize'))];
      const found = subAccounts().filter(({ customerName, telephone }) =>
        `${customerName} ${telephone}`.includes(call.value('searchKey')),
      );
      return { list: found.slice((page - 1) * size, page * size), total: found.length };
    },
    '/accounts/roles': () => roles,
    '/accounts/save': ({ body }) => {
      const list = subAccounts();
      const index = list.findIndex(({ id }) => id === body.id);
      // An unknown id means a new account, put in front under an id made here, which overrides one
      // in the body. A known account is replaced whole, so the body must carry all its fields.
      if (index < 0) list.unshift({ ...body, id: `s${Date.now()}` });
      else list[index] = body;
      return null;
    },
    '/accounts/remove': (call) => {
      const list = subAccounts();
      list.splice(
        list.findIndex(({ id }) => id === call.value('id')),
        1,
      );
      return null;
    },
  };
});

/** The endpoint tables of the screens for these accounts. */
export const dealerAccountUrls = (world: World) => {
  const order = `${world.origin}/demo/order`;
  const tokenUrl = `${order}/token`;
  return {
    parentAccount: { tokenUrl, getUrl: `${order}/accounts/parent` },
    childAccount: {
      tokenUrl,
      getUrl: `${order}/accounts/list`,
      deleteUrl: `${order}/accounts/remove`,
      roleList: `${order}/accounts/roles`,
      addUrl: `${order}/accounts/save`,
    },
  };
};
