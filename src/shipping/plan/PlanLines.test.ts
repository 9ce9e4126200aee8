import type { PlanLine } from '../records';
import { PlanLines } from './PlanLines';

const saved: PlanLine = {
  orderNo: 'DD1',
  orderItem: 1,
  motherOebLot: 'K',
  motherSettlementPrice: 300,
  deliveryNumber: 5,
  availableDeliveryNumber: 8,
  unitCube: 0.5,
  settlementPrice: 100,
};

const linesOf = (...rows: PlanLine[]) => {
  const lines = new PlanLines();
  lines.update(rows.map((row, index) => ({ ...saved, oebLot: `GD${index + 1}`, ...row })));
  return lines;
};
const shown = (lines: PlanLines) => lines.shown.map(({ line }) => line.oebLot);

test('a line counts with what travels of it, whether it was drawn or not, and goes back as it came', () => {
  const lines = linesOf({}, { amount: 2, deliveryNumber: 3, isNewAdd: true, originSettlementPrice: 90 });
  expect(lines.getSomeNum()).toMatchObject({ totalAmount: 7, totalCube: 3.5, totalGoodsFee: 700 });
  lines.setAmount(0, 12);
  lines.setAmount(1, 12);
  expect(lines.getSubmitData()).toMatchObject([
    { deliveryNumber: 8, availableDeliveryNumber: 8 },
    { deliveryNumber: 3, availableDeliveryNumber: 3, originSettlementPrice: 90 },
  ]);
  expect(lines.getSubmitData()[0]).not.toHaveProperty('amount');
});

test('a filter finds numbers and texts, keeps what is edited in sight, and goes with a removed line', () => {
  const lines = linesOf({ amount: 112 }, { specs: '2050*120', isNewAdd: true }, {});
  lines.doFilter('12');
  expect(shown(lines)).toEqual(['GD1', 'GD2']);
  lines.setAmount(0, 1);
  expect(shown(lines)).toEqual(['GD1', 'GD2']);
  lines.remove(1);
  expect(shown(lines)).toEqual(['GD1', 'GD3']);
  lines.doFilter('GD3');
  lines.doFilter('');
  expect(shown(lines)).toEqual(['GD1', 'GD3']);
});

test('the price of a kit is void for all of its parts once one of them has another', () => {
  const lines = linesOf({}, {}, { orderItem: 2 });
  lines.setPrice(0, '88', '');
  expect(lines.rows.map((line) => [line.settlementPrice, line.motherSettlementPrice])).toEqual([
    ['88', undefined],
    [100, undefined],
    [100, 300],
  ]);
});
