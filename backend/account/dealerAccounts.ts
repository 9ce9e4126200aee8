/*
 * Answers requests about the accounts around a dealer and hands out the addresses for them. The
 * service takes its token from the access_token header. dealerAccountUrls builds addresses that
 * end in the names of the service's handlers, so a renamed handler has to be renamed there too.
 */
import { orderSystem } from '../order/system.ts';
import { records } from '../records.ts';
import { service } from '../service.ts';
import type { World } from '../world.ts';

const roles = ['下单', '查看价格', '查看余额', '确认对账单', '质量售后申报', '库存管理'].map(
  (roleName, index) => ({ id: index + 1, roleName }),
);

/**
 * Index 5 gives s6, 王仓管 and all six roles; index 6 begins again with a single role.
 */
const firstSubAccounts = () =>
  Array.from({ length: 23 }, (_, index) => ({
    id: `s${index + 1}`,
    customerName: `${'王李张刘陈'[index % 5]}${['店长', '仓管', '导购', '会计'][index % 4]}`,
    telephone: String(13900000001 + index),
    customerRole: roles.slice(0, 1 + (index % roles.length)),
  }));

/** The accounts of a dealer: the one above his, and those below it. */
export const dealerAccounts = service(
  '/order/accounts',
  { ...orderSystem, token: { header: 'access_token' } },
  (world) => {
    const subAccounts = records(world, 'subAccounts', firstSubAccounts, { perUser: true });
    return {
      parent: () => ({ userName: '杭州余杭旗舰店', phone: '13800000002' }),
      list: subAccounts.list,
      roles: () => roles,
      save: subAccounts.save,
      remove: subAccounts.remove,
    };
  },
);

/** The endpoint tables of the screens for these accounts. */
export const dealerAccountUrls = (world: World) => {
  const own = world.at('/order/accounts');
  const tokenUrl = world.at('/order/token');
  return {
    parentAccount: { tokenUrl, getUrl: `${own}/parent` },
    childAccount: {
      tokenUrl,
      getUrl: `${own}/list`,
      deleteUrl: `${own}/remove`,
      roleList: `${own}/roles`,
      addUrl: `${own}/save`,
    },
  };
};
