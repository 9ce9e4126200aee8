/*
 * Answers the calls about balances, sales trends, visits, reports and stock. Customers come from
 * the shared list and orders from the order module, while movements, trends and trips are computed
 * from the customer's balance or number, so repeated calls agree. Handlers find their customer by
 * phone, name or customer number, build the complete list and let pageOf cut out the page.
 * yueCount leads on to the movements: the positions it hands out as typeId are what that call
 * expects back.
 */
import { dayBefore } from '../clock.ts';
import type { Call } from '../call.ts';
import { ordersOf, visibleOrders } from '../order/orders.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inPath, inQuery, type Terms } from '../terms.ts';
import type { World } from '../world.ts';
import { customersOf, numberOf, type DemoCustomer } from './customers.ts';
import { inHeaders } from './manage.ts';

/** What changed a balance, the newest first. */
const amounts = ['0.50', '-35.00', '0', '120.50', '-1,280.00', '3600.00', '-860.25'];

/** Each movement tells the balance after it. */
function movementsOf(balance: number, count: number) {
  // Works in whole cents to avoid rounding drift, and walks back in time from the present balance.
  // From 9300.50 the first row shows 9300.50 with a change of 0.50, the second 9300.00 with
  // -35.00, the third 9335.00.
  let cents = Math.round(balance * 100);
  return Array.from({ length: count }, (_, index) => {
    const jine = amounts[index % amounts.length]!;
    const movement = { jine, date: `${dayBefore(1 + index * 3)} 10:24`, yue: (cents / 100).toFixed(2) };
    // Taking the change away gives the balance before it, which belongs to the next, older row.
    // The comma must go first, as Number('-1,280.00') is NaN.
    cents -= Math.round(Number(jine.replace(',', '')) * 100);
    return movement;
  });
}

/**
 * No balances add up to 0.
 */
const balanceOf = ({ balances }: DemoCustomer) => balances.reduce((sum, { balance }) => sum + balance, 0);

/** All numbers of a customer as one text, or the number of a dealer who asks for himself. */
function customerBehind(world: World, { value, places, person }: Call) {
  // Only the presence of the phone key decides, not its value. The separator used below must match
  // the one in asRecord, whose telephone text has the same form.
  const isSelf = !('phone' in places.query);
  return customersOf(world).find(({ telephoneList }) =>
    isSelf ? telephoneList.includes(person?.phone ?? '') : telephoneList.join('，') === value('phone'),
  );
}

/**
 * Runs from 2026-12 back to 2026-01, so the first three are the latest.
 */
const months = Array.from({ length: 12 }, (_, index) => `2026-${String(12 - index).padStart(2, '0')}`);

/**
 * The order of the keys is the order of the columns.
 */
const columns = (names: Record<string, string>) =>
  Object.entries(names).map(([field, headerName]) => ({ field, headerName }));

/**
 * The keys of head, apart from month, must match what monthOf returns, since a column finds its
 * value by field.
 */
const trends = {
  salesTrend: {
    head: columns({ month: '月份', quantity: '数量(樘)', money: '销售额' }),
    // Seeds run from 0 to 22, so money lies between 36000 and 76700.
    monthOf: (seed: number) => ({ quantity: 20 + seed, money: 36000 + 1850 * seed }),
  },
  profitTrend: {
    head: columns({
      month: '月份',
      sales: '销售额',
      cost: '成本',
      freight: '运费',
      discount: '折扣',
      service: '售后',
      money: '利润',
    }),
    monthOf: (seed: number) => {
      // With seed 10, sales are 54500 and cost 40000; less the fixed 1450 that leaves a profit of
      // 13050.
      const [sales, cost, freight, discount, service] = [
        36000 + 1850 * seed,
        27000 + 1300 * seed,
        900,
        400,
        150,
      ];
      return { sales, cost, freight, discount, service, money: sales - cost - freight - discount - service };
    },
  },
};

const trendOf =
  (world: World, name: keyof typeof trends) =>
  ({ value }: Call) => {
    // The call sends the customer's name under username.
    const customer = customersOf(world).find(({ customerName }) => customerName === value('username'));
    if (!customer) return refuse('客户不存在');
    const number = numberOf(customer);
    const { head, monthOf } = trends[name];
    // A new customer has begun lately.
    const known = number % 5 === 2 ? months.slice(0, 3) : months;
    // The seed depends on customer and month alone. For k1 the first month has seed 5, so sales of
    // 45250, and the second 12; steps of 7 modulo 23 do not repeat within twelve months.
    return {
      head,
      list: known.map((month, index) => ({ month, ...monthOf((number * 5 + index * 7) % 23) })),
    };
  };

/**
 * Repeated in turn when a customer has more than three visits; some leave out optional fields on
 * purpose of variety in the list.
 */
const trips = [
  {
    cooperationMethod: '专卖店合作',
    wayCommunication: '上门拜访',
    cooperationIntention: '强烈',
    laterPlanning: '下月签订年度协议',
    travelerName: '周敏、刘芳',
    communicationContent: '介绍云境系列与年度返利政策，实地查看门市与库房',
    communicateResults: '客户同意先上样三樘，并预留橱窗位置',
    remark: '样品需在月底前到店',
    auditStatus: '1',
    auditStatusName: '已审核',
  },
  {
    cooperationMethod: '工程合作',
    wayCommunication: '电话',
    cooperationIntention: '一般',
    laterPlanning: '跟进投标',
    travelerName: '周敏',
    communicationContent: '了解滨江花园三期的进户门需求',
    communicateResults: '等待甲方确定技术标准',
    auditStatus: '0',
    auditStatusName: '待审核',
  },
  {
    cooperationMethod: '分销合作',
    cooperationIntention: '待定',
    laterPlanning: '年后再访',
    travelerName: '孙丽',
    communicationContent: '核对往来账目',
    communicateResults: '账目一致',
    auditStatus: '2',
    auditStatusName: '已退回',
  },
];

/**
 * The first test skips customers without a number, such as k3, whom an empty number would
 * otherwise match.
 */
const customerBy = (world: World, number: string) =>
  customersOf(world).find(({ customerNo }) => customerNo && customerNo === number);

/** The orders that a call is about: of a customer, one by its number, or all that the user may see. */
function ordersFor(world: World, call: Call) {
  const orders = visibleOrders(world, call).filter(({ waitsFor }) => !waitsFor);
  // An order number takes precedence over a customer number, and with neither the list stays as it
  // is.
  const [customerNo, orderNo] = [call.value('customerNo'), call.value('orderNo')];
  if (orderNo) return ordersOf(world).filter(({ oea01 }) => oea01 === orderNo);
  if (!customerNo) return orders;
  // Orders carry the customer's name, not his number, so the number is translated first.
  const name = customerBy(world, customerNo)?.customerName;
  return orders.filter(({ customer_name }) => customer_name === name);
}

/**
 * The status links the two calls: reportMenu hands it out and reportCollect looks the report up by
 * it. Header fields must be among those that linesFor returns.
 */
const reports = [
  {
    title: '订单明细',
    status: '1',
    header: columns({
      orderNo: '订单号',
      orderItem: '项次',
      huase: '花色',
      guige: '规格',
      quantity: '数量',
      signedTime: '下单日期',
      productTime: '投产日期',
    }),
  },
  {
    title: '入库明细',
    status: '2',
    header: columns({ orderNo: '订单号', orderItem: '项次', quantity: '数量', storageTime: '入库日期' }),
  },
  {
    title: '未投产订单',
    status: '3',
    header: columns({ orderNo: '订单号', quantity: '数量', signedTime: '下单日期' }),
  },
];

/**
 * One row for each order line, with the order's number and date repeated on it.
 */
const linesFor = (world: World, call: Call) =>
  ordersFor(world, call).flatMap(({ oea01, addtime, lines }) =>
    lines.map((line) => ({
      orderNo: oea01,
      orderItem: line.oeb03,
      huase: line.huase,
      guige: line.guige,
      quantity: line.amount,
      signedTime: addtime.slice(0, 10),
      productTime: line.jhlotdate,
      storageTime: line.instoredate,
    })),
  );

/**
 * The token goes by a different name in the header than in the query.
 */
const twice: Terms = { token: { header: 'access_token', query: 'token' } };

/** What customers owe, buy and have ordered. */
export const figures = service('/customer/figures', { token: inQuery, system: 'order' }, (world) => ({
  yueCount: (call) => {
    // Finding nobody gives null as the answer, not a refusal.
    const customer = customerBehind(world, call);
    if (!customer) return null;
    return {
      customerName: customer.customerName,
      balance: balanceOf(customer).toFixed(2),
      url: world.at('/customer/figures/balance/movements'),
      data: customer.balances.map(({ deptname, balance }, index) => ({
        title: deptname,
        money: balance.toFixed(2),
        typeId: String(index),
        deptId: String(index),
        handler: index ? '刘芳' : customer.handler,
      })),
    };
  },
  'balance/movements': (call) => {
    // The position that yueCount gave out. The text '0' is truthy, so the first department does
    // not fall through to deptId. It has 45 movements, the others 4 each.
    const index = Number(call.value('typeId') || call.value('deptId'));
    const type = customerBehind(world, call)?.balances[index];
    return pageOf(type ? movementsOf(type.balance, index ? 4 : 45) : [], call);
  },
  xsrbCashJournalUrl: on({ system: 'platform' }, (call) => {
    // Here the movements start from the sum over all departments; a customer without balances gets
    // an empty page.
    const customer = customersOf(world).find(({ customerName }) => customerName === call.value('username'));
    return pageOf(customer?.balances.length ? movementsOf(balanceOf(customer), 45) : [], call);
  }),

  /** Each trend lies below it. */
  jxcCountUrl: () => refuse('统计类型不存在'),
  'jxcCountUrl/salesTrend': on({ system: 'platform', token: inPath }, trendOf(world, 'salesTrend')),
  'jxcCountUrl/profitTrend': on({ system: 'platform', token: inPath }, trendOf(world, 'profitTrend')),

  getTravelAudit: on(twice, (call) => {
    const customer = customerBy(world, call.value('customerNo'));
    // Sets how many visits there are: k1 has 25, k5 has one, k4 none. An unknown customer counts
    // as 0 and so has no rows, which is why customer! below is never read without one.
    const number = customer ? numberOf(customer) : 0;
    const count = number === 1 ? 25 : number % 4;
    const { list, total } = pageOf(
      Array.from({ length: count }, (_, index) => ({
        ...trips[index % trips.length],
        customerName: customer!.customerName,
        visitDate: dayBefore(4 + index * 9),
      })),
      call,
    );
    return { list, count: total };
  }),

  reportMenu: on(inHeaders, () => reports.map(({ title, status }) => ({ title, status }))),
  reportCollect: on(inHeaders, (call) => {
    const report = reports.find(({ status }) => status === call.value('status'));
    if (!report) return refuse('报表不存在');
    // Status 1 keeps all lines, 2 those with a storage date, and 3 those without a production
    // date.
    const wanted = linesFor(world, call).filter(
      ({ productTime, storageTime }) =>
        report.status === '1' || (report.status === '2' ? storageTime : !productTime),
    );
    return { header: report.header, ...pageOf(wanted, call) };
  }),

  queryPlanData: (call) => {
    // Adds up the stock of an order's lines and drops orders with none. This happens before
    // paging, so the count covers only what can be shown. Lines without stock stay in subitem.
    const orders = ordersFor(world, call)
      .map(({ oea01, lines }) => ({
        dingdanh: oea01,
        zmjc_amount: lines.reduce((sum, { jiecunnum }) => sum + Number(jiecunnum), 0),
        subitem: lines.map((line) => ({
          xiangci: line.oeb03,
          menkuang: line.menkuang,
          guige: line.guige,
          huase: line.huase,
          biaomian: line.biaomcl,
          kaixiang: line.kaixiang,
          zmjc: line.jiecunnum,
        })),
      }))
      .filter(({ zmjc_amount }) => zmjc_amount > 0);
    const { list, total } = pageOf(orders, call);
    return { list, count: total };
  },
}));
