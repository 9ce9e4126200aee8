import { failure, pending, success, type Outcome } from '@/base/outcome';
import { SqlCache } from '@/base/sqlite/SqlCache';
import { setStorage } from '@/base/storage/store';
import { PrefixCache, prefixScans, prefixTypes } from './PrefixCache';

interface Door {
  key?: string;
  price?: number;
}

const wood: Door = { key: 'wood', price: 9 };
const broken = failure('超时');

/** A phone with this cache. The server gives these answers, and then the last of them for ever. */
function phone(...answers: Outcome<Door | null>[]) {
  const look = jest.fn(() => pending(async () => (answers.length > 1 ? answers.shift()! : answers[0]!)));
  const doors = new PrefixCache<Door>({
    cache: new SqlCache({
      name: 'doors',
      version: '1.0',
      tables: { door_type: `${prefixTypes}, price text`, door_scan: prefixScans },
    }),
    types: 'door_type',
    scans: 'door_scan',
    extra: { column: 'price' },
    keyOf: ({ key }) => key,
    backend: 'platform',
    look,
  });
  const enter = (...codes: string[]) => Promise.all(codes.map((code) => doors.enter(code)));
  return { doors, enter, look };
}

const dataOf = async <T>(found: Promise<Outcome<T>>) => {
  const outcome = await found;
  if (!outcome.ok) throw new Error(outcome.text);
  return outcome.data;
};

const codesOf = (prefix: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${prefix}${String(index + 1).padStart(4, '0')}`);

beforeEach(() => setStorage('token', 'secret'));

test('ten codes of a new prefix share their lookup, and one that fails costs nobody the product', async () => {
  const { doors, enter, look } = phone(broken, success(wood));
  const ten = codesOf('M1', 10);
  const outcomes = await enter(...ten);
  expect(new Set(outcomes.map(({ fate }) => fate))).toEqual(new Set(['stored']));
  expect(await enter('M10011', 'M10001')).toMatchObject([{ fate: 'known' }, { fate: 'twice' }]);
  expect(look).toHaveBeenCalledTimes(2);
  const [product, ...others] = await dataOf(doors.matched());
  expect(others).toEqual([]);
  expect(product!.codes.sort()).toEqual([...ten, 'M10011']);
});

test('codes whose lookup failed join the product that a later one brings', async () => {
  const { doors, enter } = phone(broken, broken, success(wood));
  expect(await enter('M10001', 'M10002')).toMatchObject([{ fate: 'failed' }, { fate: 'failed' }]);
  expect(await dataOf(doors.failed(-1))).toMatchObject([{ type: 'M1', codes: ['M10002', 'M10001'] }]);
  await enter('M10003');
  expect(await dataOf(doors.failed(-1))).toEqual([]);
  expect(await dataOf(doors.matched())).toMatchObject([{ codes: ['M10003', 'M10002', 'M10001'] }]);
});

test.each([
  ['nothing', success(null)],
  ['a product without a key', success({ price: 9 })],
])('where the server knows %s, the code has no product', async (_, answer) => {
  const { doors, enter } = phone(answer);
  expect(await enter('M10001')).toMatchObject([{ fate: 'noProduct' }]);
  expect(await dataOf(doors.failed(0))).toMatchObject([{ type: 'M1', codes: ['M10001'] }]);
  expect(await dataOf(doors.matched())).toEqual([]);
});

test('a typed price holds for every prefix of its product, and outlasts the app', async () => {
  const { doors, enter } = phone(success(wood));
  await enter('M10001');
  await doors.setExtra('wood', '12.50');
  await enter('N20001');
  const [product, ...others] = await dataOf(phone(broken).doors.matched());
  expect(others).toEqual([]);
  expect(product).toMatchObject({ key: 'wood', product: wood, extra: '12.50', codes: ['N20001', 'M10001'] });
  await doors.clear();
  await enter('M10001');
  expect(await dataOf(doors.matched())).toMatchObject([{ extra: '' }]);
});

test('what is taken out while it is looked up stays out, and what is being looked up has not failed', async () => {
  let answer = (_: Outcome<Door>) => {};
  const { doors, look } = phone(broken);
  look.mockImplementationOnce(() => pending(() => new Promise((done) => (answer = done))));
  const entered = Promise.all([doors.enter('M10001'), doors.enter('M10002')]);
  while (!look.mock.calls.length) await new Promise((wait) => setTimeout(wait));
  expect(await dataOf(doors.failed(-1))).toEqual([]);
  expect(await doors.remove(['M10001'])).toMatchObject({ data: true });
  expect(await doors.remove(['M10001'])).toMatchObject({ data: false });
  answer(success(wood));
  await entered;
  expect(await dataOf(doors.matched())).toMatchObject([{ codes: ['M10002'] }]);
});

test('a lookup that fails late takes no product away', async () => {
  const slow = phone(broken);
  let fail = () => {};
  slow.look.mockImplementationOnce(() => pending(() => new Promise((done) => (fail = () => done(broken)))));
  const late = slow.enter('M10001');
  while (!slow.look.mock.calls.length) await new Promise((wait) => setTimeout(wait));
  await phone(success(wood)).enter('M10002');
  fail();
  expect(await late).toMatchObject([{ fate: 'stored', product: wood }]);
  expect(await dataOf(slow.doors.matched())).toMatchObject([{ codes: ['M10002', 'M10001'] }]);
});
