import { bidOf, limitsOf, problemOf } from './signUp';

const contact = { linkman: '陈国强', street: '仓前街道', detail: '文一西路 998 号' };
const own = {
  id: 7,
  pid: 3,
  number: 4,
  unitPrice: 300.5,
  linkName: '陈国强',
  address: '仓前街道文一西路 998 号',
  remark: null,
};

/** What becomes of a bid with these changes: what is wrong with it, or how many doors it takes at what price. */
function bid(item: object, before?: typeof own, isLocked = false, typed: object = {}) {
  const offered = { id: 3, number: 20, ...item };
  const limits = limitsOf(offered, before, isLocked);
  const { number, unitPrice } = limits;
  const sent = bidOf(offered, before, { number, unitPrice, remark: '', contact, ...typed });
  return problemOf(sent, limits, before) ?? `${sent.number} × ${sent.unitPrice}`;
}

test.each([
  [
    'the floor of an odd factor',
    { unitPrice: 100, pricerate: 1.1 },
    { unitPrice: '109' },
    '最低竞标价格为110',
  ],
  ['exactly that floor', { unitPrice: 100, pricerate: 1.1 }, { unitPrice: '110' }, '1 × 110'],
  ['a floor between two yuan', { unitPrice: 99, pricerate: 1.5 }, { unitPrice: '148' }, '最低竞标价格为149'],
  ['an emptied price', { unitPrice: 99 }, { unitPrice: '' }, '最低竞标价格为99'],
  ['a fixed price', { way: '1', unitPrice: 120.8, pricerate: 1.5 }, {}, '1 × 120.8'],
  ['fewer doors than the least', { unitPrice: 9, minimunBid: 5 }, { number: '4' }, '最低数量为5'],
  ['fewer doors left than the least', { unitPrice: 9, minimunBid: 5, number: 3 }, {}, '3 × 9'],
])('a new bid: %s', (_, item, typed, expected) => expect(bid(item, undefined, false, typed)).toBe(expected));

test.each([
  ['nothing', false, {}, '信息未发生改变'],
  ['the remark', false, { remark: '急' }, '4 × 300.5'],
  ['a lower price', false, { unitPrice: '300' }, '最低竞标价格为300.5'],
  ['a higher price', false, { unitPrice: '301' }, '4 × 301'],
  ['the remark of one that is settled', true, { remark: '急' }, '4 × 300.5'],
])('a changed bid: %s', (_, isLocked, typed, expected) =>
  expect(bid({ unitPrice: 900, pricerate: 2 }, own, isLocked, typed)).toBe(expected),
);
