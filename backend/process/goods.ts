/*
 * Answers the requests about goods sold on a day from generated data that it keeps per world.
 * stockOf makes 26 records and, from their ids, the lines that belong to them, and puts both on
 * one shelf. The two search handlers filter and page these arrays, and the two modify handlers
 * write into the same objects, so a completed price shows up in the next search. A record is found
 * by its whole list of ids, a line by its own id.
 */
import { on, pageOf, refuse, service } from '../service.ts';
import type { Terms } from '../terms.ts';
import type { World } from '../world.ts';

/**
 * searchFileTransfer alone takes the token from the query as well as the header; the other
 * handlers fall under inHeader, the terms of the service.
 */
const bothPlaces: Terms = { token: { query: 'token', header: 'token' }, system: 'workflow' };
const inHeader: Terms = { token: { header: 'token' }, system: 'workflow' };

const customers = ['杭州余杭旗舰店', '义乌门业中心', '丽水莲都店'];
const suits = ['古铜', '胡桃木', '象牙白'];
const sizes = ['960×2050', '960×2150', '1200×2150'];

/**
 * Everything that varies is computed from the id, so a line can be foretold. Id 3 gives
 * GD202710003, the first customer and a cost price of 860 + 3 * 40 = 980; since 3 % 4 is 3, it has
 * no sale price yet and an empty remark. The size has to stand first in specificationSplicing,
 * because the detail search matches it with startsWith.
 */
const lineOf = (id: number) => ({
  id,
  workOrderNo: `GD2027${String(10000 + id)}`,
  customerName: customers[id % 3]!,
  salePrice: id % 4 === 3 ? null : 1280 + (id % 9) * 60,
  remark: id % 4 === 3 ? '' : '门店零售',
  secondCustomer: null,
  orderType: '常规订单',
  doorType: ['防盗门', '室内门'][id % 2],
  doorFrame: '复合框',
  suit: suits[id % 3],
  surfaceWay: '转印',
  doorLeafOpening: '标准孔',
  amount: 1 + (id % 3),
  costPrice: 860 + (id % 9) * 40,
  grossProfitMargin: '31%',
  operator: '周敏',
  operateTime: '2027-01-01 09:20',
  specificationSplicing: `${sizes[id % 3]}&90&1.0&0.8`,
});

/** The goods of one customer and day, and their lines: the first record has more than a page of them. */
function recordOf(index: number, today: Date) {
  // The remainder keeps the day between 1 and today's, so no record lies in the future: on the 3rd
  // the days run 01, 02, 03, 01 and so on. The padding lets dates be compared as text.
  const day = String(1 + (index % today.getDate())).padStart(2, '0');
  // Steps of 100 keep the ids of different records apart: the first has 1 to 24, the next 101 to
  // 103, then 201 to 203. More than 100 lines in a record would make them overlap.
  const ids = Array.from({ length: index ? 3 : 24 }, (_, place) => index * 100 + place + 1);
  return {
    ids,
    checkType: index % 4 === 2 ? '已验收' : '未验收',
    date: `${today.getFullYear()}-${String(today.getMonth() + 1).padStart(2, '0')}-${day}`,
    sourceDept: '永康基地',
    deptName: '华东销售部',
    customerName: customers[index % 3]!,
    projectName: index % 3 ? '' : '滨江花园三期',
    salesRevenue: 5280 + index * 310,
    costOfSales: 3610 + index * 190,
    grossProfitMargin: index % 2 ? '31.5%' : 31.5,
    amount: ids.length,
    isSalePriceCorrect: null,
    isSalePriceHandle: index % 2 ? '是' : null,
    isSalePriceTax: index % 2 ? '否' : null,
    accrualStandard: index % 2 ? '按合同' : null,
    handledBy: index % 2 ? '周敏' : null,
    transferRemark: index % 2 ? '无' : null,
  };
}

function stockOf(world: World) {
  // The lines are made from the ids of the records, so both have to be built together and share
  // one shelf.
  return world.shelf('dailySales', () => {
    const today = new Date();
    const records = Array.from({ length: 26 }, (_, index) => recordOf(index, today));
    return { records, lines: records.flatMap(({ ids }) => ids.map(lineOf)) };
  });
}

/** The goods that were sold on a day, whose prices the sales department completes. */
export const goods = service('/gateway/sales_daily_7011/api/quorvane/loadingList', inHeader, (world) => ({
  searchFileTransfer: on(bothPlaces, (call) => {
    // The defaults stand in for missing fields, not for null. '9999' sorts after the dates of the
    // records as text, so a missing end date leaves the range open.
    const { type, searchKey = '', startDate = '', endDate = '9999' } = call.body;
    // A type of null takes both states and 1 the accepted records; another value takes those not
    // yet accepted. Both ends of the date range are included.
    const rows = stockOf(world).records.filter(
      ({ checkType, customerName, date }) =>
        (type === null || (checkType === '已验收') === (type === 1)) &&
        customerName.includes(searchKey) &&
        startDate <= date &&
        date <= endDate,
    );
    return pageOf(rows, call);
  }),
  modifyFileTransfer: ({ body }) => {
    // The ids are split off because they name the record and must not be among the values written
    // to it.
    const { ids, ...values } = body.data;
    // Joined text compares the lists by content, and their order counts: [101, 102, 103] matches
    // "101,102,103" but not the same ids reversed.
    const record = stockOf(world).records.find((one) => one.ids.join() === ids.join());
    // void turns the result of Object.assign into undefined, so the changed record is not sent
    // back.
    return record ? void Object.assign(record, values) : refuse('记录不存在');
  },
  searchFileTransferDetail: (call) => {
    const { ids, customerName, suit, specification } = call.body;
    // The ids are required and limit the search to one record's lines; the other three filters are
    // skipped when empty.
    const rows = stockOf(world).lines.filter(
      (line) =>
        ids.includes(line.id) &&
        (!customerName || line.customerName === customerName) &&
        (!suit || line.suit === suit) &&
        (!specification || line.specificationSplicing.startsWith(specification)),
    );
    const { list, total } = pageOf(rows, call);
    // The three choices are the full lists, whatever the filters left over.
    return { list, count: total, crmCustomerList: customers, suitList: suits, specificationList: sizes };
  },
  modifyFileTransferDetail: ({ body }) => {
    const { id, ...values } = body.data;
    // Number(null) is 0 and Number(undefined) is NaN, and neither is greater than 0. A test for <=
    // 0 would let NaN through.
    if (!(Number(values.salePrice) > 0)) return refuse('销售单价必须大于0');
    const line = stockOf(world).lines.find((one) => one.id === id);
    return line ? void Object.assign(line, values) : refuse('明细不存在');
  },
}));
