import { failure, pending, success } from '@/base/outcome';
import { PagedList } from '@/kit/PagedList';
import type { PlanLine } from '../records';
import { getResultData } from './lines';
import { PlanSelection } from './PlanSelection';

const line = (oebLot: string, fields: Partial<PlanLine> = {}): PlanLine => ({
  orderNo: 'DD1',
  orderItem: 1,
  oebLot,
  baseName: '永康基地',
  deliveryNumber: 5,
  unitCube: '0.5',
  originPrice: 80,
  ...fields,
});

const kit = (): PlanLine =>
  line('K', {
    deliveryNumber: 3,
    originPrice: 100,
    doorKitList: [
      { oebLot: 'K-1', deliveryNumber: 4, unitCube: 0.2, originPrice: 70 },
      { oebLot: 'K-2', deliveryNumber: 2, unitCube: 0.1, originPrice: 30 },
    ],
  });

const key = ({ orderNo, orderItem, oebLot }: PlanLine) => [orderNo, orderItem, oebLot].join('-');
const choose = (...lines: PlanLine[]) => {
  const selection = new PlanSelection({ key });
  for (const one of lines) selection.set(one, true);
  return selection;
};

test.each<[string, Partial<PlanLine>, object]>([
  ['all that may be shipped', {}, { totalAmount: 5, totalCube: '2.50', totalGoodsFee: 400, mustNumSum: 0 }],
  ['a chosen number', { num: '3' }, { totalAmount: 3, totalCube: '1.50', totalGoodsFee: 240 }],
  ['a must-load line', { remark: '客户自提必须先装' }, { mustFlSum: '2.50', mustNumSum: 5 }],
  ['a price of its own', { settlementPrice: '99.9' }, { totalGoodsFee: 499.5 }],
  ['no price, and one of 0', { settlementPrice: 0 }, { totalGoodsFee: 400 }],
  ['null where a price should be', { settlementPrice: null }, { totalGoodsFee: 400 }],
  ['what is short, once for the line', { deficiency: '2' }, { totalDeficiency: 2 }],
  ['texts that are no numbers', { deliveryNumber: 'x', unitCube: '' }, { totalAmount: 0, totalCube: 0 }],
])('counts %s', (_, fields, totals) => {
  expect(choose(line('A', fields)).totals).toMatchObject(totals);
});

test('what the user gave a line outlives a reload, and its price is still tested against the first one', () => {
  const selection = choose(line('A'));
  selection.edit(line('A'), { num: 99, remark: '必装' });
  selection.setPrice(line('A'), '60', '老客户');
  selection.toggle(line('A'));
  selection.toggle(line('A'));
  expect(selection.edited(line('A'))).toMatchObject({
    num: 5,
    remark: '必装',
    settlementPrice: '60',
    originSettlementPrice: 80,
    settlementPriceRemark: '老客户',
  });
});

test.each([
  ['drops the one that is gone', 'ZBXCDEFGH', ['B', 'C']],
  ['drops all where none is left', 'DEFGH', []],
  ['keeps those that newer ones have moved to the next page', 'XYZABCDEFGH', ['A', 'B', 'C']],
])('of picked lines a reload %s', async (_, left, picked) => {
  const linesOf = (lots: string) => [...lots].map((oebLot) => line(oebLot));
  let stock: PlanLine[] | undefined = linesOf('ABCDEFGH');
  const list = new PagedList<PlanLine>({
    size: 3,
    load: () =>
      pending(async () =>
        stock ? success({ list: stock.slice(0, 3), total: stock.length }) : failure('服务器繁忙'),
      ),
  });
  const selection = new PlanSelection({ key }).follows(list);
  await list.reload();
  selection.toggleAll(list.rows);
  stock = linesOf(left);
  await list.reloadShown();
  expect(selection.rows.map(({ oebLot }) => oebLot)).toEqual(picked);
  stock = undefined;
  await list.reload();
  expect(selection.count).toBe(picked.length);
});

test('others who take a line end no "全选"', async () => {
  let stock = [...'ABCDEFGHIJK'].map((oebLot) => line(oebLot));
  const list = new PagedList<PlanLine>({
    size: 3,
    load: ({ page, pagesize }) =>
      pending(async () =>
        success({ list: stock.slice((page - 1) * pagesize, page * pagesize), total: stock.length }),
      ),
  });
  const selection = new PlanSelection({ key }).follows(list);
  await list.reload();
  selection.toggleAll(list.rows);
  stock = stock.slice(1);
  while (list.hasMore) await list.more();
  expect(selection.rows.map(({ oebLot }) => oebLot).sort()).toEqual([...'BCDEFGHIJK']);
});

describe('a kit', () => {
  test('is counted and handed on as its parts, which know it', () => {
    const selection = choose(kit(), line('A'));
    expect([selection.count, selection.totals.totalAmount]).toEqual([2, 3 + 2 + 5]);
    const { submitData, oeas, gongdan } = getResultData(selection.rows);
    expect(submitData[0]).toMatchObject({
      oebLot: 'K-1',
      baseName: '永康基地',
      deliveryNumber: 3,
      availableDeliveryNumber: 4,
      motherOebLot: 'K',
      motherSettlementPrice: 100,
    });
    expect(submitData[0]).not.toHaveProperty('kit');
    expect(oeas).toEqual([{ orderNo: 'DD1', baseName: '永康基地' }]);
    expect(gongdan).toEqual(['K-1', 'K-2', 'A']);
  });

  test('can be taken in part, and stays whole on the list', () => {
    const selection = choose(kit());
    const [first] = selection.edited(kit()).doorKitList!;
    selection.toggle(first!);
    expect([selection.markOf(kit()), selection.count]).toEqual(['some', 1]);
    expect(selection.edited(kit()).doorKitList).toHaveLength(2);
    selection.toggle(kit());
    expect(selection.markOf(kit())).toBe('all');
    selection.toggle(kit());
    expect(selection.markOf(kit())).toBe('none');
  });

  test('hands its quantity and its price on to parts that are picked later', () => {
    const selection = choose();
    selection.edit(kit(), { num: 3 });
    expect(selection.edited(kit()).doorKitList).toMatchObject([{ num: 3 }, { num: 2 }]);
    selection.edit(kit(), { num: 1, remark: '必装' });
    selection.setPrice(kit(), 90, '促销', { 'K-1': 65 });
    selection.set(kit(), true);
    expect(selection.rows).toMatchObject([
      {
        num: 1,
        remark: '必装',
        settlementPrice: 65,
        originSettlementPrice: 70,
        settlementPriceRemark: '促销',
      },
      { num: 1, settlementPrice: 30, motherSettlementPrice: 90 },
    ]);
  });

  test('costs what its parts cost once one of them has another price', () => {
    const selection = choose(kit());
    const [, second] = selection.edited(kit()).doorKitList!;
    selection.setPrice(second!, '25.5', '');
    expect(selection.edited(kit()).settlementPrice).toBe('95.50');
    expect(selection.rows[0]).toMatchObject({ settlementPrice: 70, motherSettlementPrice: '95.50' });
  });
});

test('a kit of borrowed stock travels whole, and costs nothing that nobody has named', () => {
  const selection = new PlanSelection({ key, isBorrowed: true });
  const parts = [{ oebLot: 'K-1' }, { oebLot: 'K-2', deliveryNumber: 1 }];
  const borrowed: PlanLine = {
    oebLot: 'K',
    deliveryNumber: 3,
    settlementPriceRemark: '促销',
    doorKitList: parts,
  };
  selection.toggle(borrowed);
  expect(selection.rows).toMatchObject([{ num: 3, settlementPriceRemark: '促销' }, { num: 3 }]);
  selection.edit(borrowed, { num: 2 });
  expect(selection.totals.totalAmount).toBe(4);
  expect(selection.edited(borrowed).settlementPrice).toBeUndefined();
});

test('the lines of a saved plan stay as they are, those that were just added do not', () => {
  const selection = new PlanSelection({ key, quantity: 'amount', sumsKits: true });
  const saved = line('K-1', { amount: 2, settlementPrice: 66, motherOebLot: 'K' });
  selection.begin([saved, line('A', { amount: 1, isNewAdd: true, deliveryOrder: '2' })]);
  selection.refresh([line('A')]);
  selection.edit(kit(), { amount: 1 });
  selection.toggleAll([kit(), line('A')]);
  expect(selection.rows.map(({ oebLot, amount, deliveryOrder }) => [oebLot, amount, deliveryOrder])).toEqual([
    ['K-1', 2, undefined],
    ['A', 1, '2'],
    ['K-2', 1, undefined],
  ]);
  expect(selection.edited(kit()).settlementPrice).toBe('96.00');
  selection.toggleAll([kit(), line('A')]);
  expect(selection.rows).toMatchObject([{ oebLot: 'K-1', settlementPrice: 66 }]);
});
