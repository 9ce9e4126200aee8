import type { Call } from '../call.ts';
import { dayBefore } from '../clock.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { book } from './bookings.ts';
import { common } from './pendingGoods.ts';
import { newerProductOf, productOf } from './products.ts';

interface Goods {
  dataId: string;
  amount: number;
  salePrice: string;
  [field: string]: unknown;
}

interface Balance {
  id: string;
  /** 2 laid out at the customer's, 3 sent, 4 kept for him. */
  type: number;
  sourceDept: string;
  sourceDeptId: string;
  customerName: string;
  date: string;
  invoiceNumber: string;
  goods: Goods[];
  chosen?: object;
}

const customers = ['陈国强', '李秀英', "O'Neil 门业 & 装饰"];
const departments = ['金华经营部', '杭州经营部', '宁波经营部'];

const goodsOf = (group: string, index: number): Goods => {
  const type = `M${group}${10 + index}`;
  const { qc_price, sale_price, allot_fee, zhizaobm } = productOf(type);
  return {
    ...newerProductOf(type),
    manufacturingSector: index === 2 ? '' : zhizaobm,
    dataId: `D${group}${index}`,
    amount: 2 + (index % 4),
    stockAgeInfo: `${20 + 7 * index}天`,
    costPrice: qc_price,
    salePrice: sale_price,
    storageIncome: allot_fee,
    positionCode: 'A01',
    accruedIinstallFee: index ? '' : '30',
  };
};

const earlier = () =>
  [2, 3, 4].flatMap((type) =>
    Array.from({ length: type === 2 ? 31 : 4 }, (_, index): Balance => {
      const id = `${type}${index}`;
      return {
        id,
        type,
        // A department and a customer have one of a day.
        date: dayBefore(index),
        invoiceNumber: `JC2027${id}`,
        sourceDept: departments[index % 3]!,
        sourceDeptId: String(102 + (index % 3)),
        customerName: customers[index % 3]!,
        goods: Array.from({ length: index === 1 ? 23 : 1 + (index % 4) }, (__, place) => goodsOf(id, place)),
      };
    }),
  );

/** What customers still have in the stock. Once it is moved out or sold it is gone from here. */
export const customerBalances = service('/stock', { token: inQuery }, (world: World) => {
  const balances = () => world.shelf('customerBalances', earlier).filter(({ goods }) => goods.length);
  const has = (record: object, { value }: Call) => JSON.stringify(record).includes(value('keyWord'));

  const rowOf = ({ id, type: _, goods, chosen: _chosen, ...balance }: Balance) => ({
    ...balance,
    totalAmount: goods.reduce((sum, { amount }) => sum + amount, 0),
    costOfSales: goods.reduce((sum, { amount, salePrice }) => sum + amount * Number(salePrice), 0),
    detailUrl: world.at(`/stock/balanceGoods/balance/${id}`),
  });

  const sentGoods = ({ body }: Call) =>
    (body.data as Record<string, unknown>[]).flatMap((sent) =>
      balances().flatMap((balance) => {
        const { detailUrl: _, ...row } = rowOf(balance);
        const isWhole = JSON.stringify(row) === JSON.stringify(sent);
        return balance.goods
          .filter(({ dataId }) => isWhole || dataId === sent.dataId)
          .map((goods) => ({ balance, goods, sent }));
      }),
    );

  const settle = on({ token: inQuery, values: ['query', 'body'] }, (call) => {
    const { value } = call;
    const settled = sentGoods(call);
    if (!settled.length || settled.some(({ balance }) => String(balance.type) !== value('type'))) {
      return refuse('没有可操作的结存');
    }
    book(world, call, {
      opertype: 6,
      oper_type: value('operType') || '10',
      operate_name: value('incomeExpendType'),
      type: 1,
      customer_name: value('incomeExpendDetail'),
      is_invoice: value('salesMethod'),
      handled_by: value('handledBy'),
      goods: settled.map(({ goods }) => ({ product: goods, amount: goods.amount, barcodes: [] })),
    });
    for (const { balance, goods } of settled)
      balance.goods = balance.goods.filter((other) => other !== goods);
    return {};
  });

  return {
    getIncomeType: ({ value }) =>
      value('type') === '2'
        ? ['铺货收回', '铺货转销售']
        : [
            { id: 1, name: '正常收入' },
            { id: 2, name: '其他收入' },
          ],
    getBalanceTransfer: (call) => {
      const rows = balances()
        .filter(({ type }) => String(type) === call.value('type'))
        .map(rowOf)
        .filter((row) => has(row, call));
      const { deliverBalance, sellBalance } = world.urls('/stock');
      return { ...pageOf(rows, call), oneClickDeliveryUrl: deliverBalance, oneClickSalesUrl: sellBalance };
    },
    balanceGoods: on({ token: inQuery, values: ['path', 'query'] }, (call) => {
      const balance = world
        .shelf('customerBalances', earlier)
        .find(({ id }) => id === call.value('balance'))!;
      return {
        ...pageOf(
          balance.goods.filter((goods) => has(goods, call)),
          call,
        ),
        pricingMethod: ['樘', '平方'],
        saveAdditionalUrl: world.at('/stock/saveBalance'),
        ...balance.chosen,
      };
    }),
    deliverBalance: settle,
    sellBalance: settle,
    saveBalance: on({ token: inQuery, values: ['query', 'body'] }, (call) => {
      for (const { balance, goods, sent } of sentGoods(call)) {
        Object.assign(goods, sent);
        const { customerName, handledBy } = sent;
        const positions = balance.goods.map(({ positionCode }) => positionCode);
        balance.chosen = { customerName, handledBy, positionCode: common(positions) };
      }
    }),
  };
});
