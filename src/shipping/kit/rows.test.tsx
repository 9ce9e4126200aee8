import { fireEvent, render, screen } from '@testing-library/react';
import type { JoinDemand } from '../records';
import { JoinPlanRowView } from './JoinPlanRowView';
import { PlanRowView } from './PlanRowView';

const demand = { oebLot: 'GD1', settlementPrice: 0, deliveryNumber: 8, borrowAmount: 5, balance: 8 };

test.each<[string, Partial<JoinDemand>, boolean, object]>([
  ['allocated', { status: '4' }, false, { box: true, amount: '8', opens: true, edits: true }],
  [
    'allocated, but sold',
    { status: 4, balance: 0 },
    false,
    { box: true, amount: '8', opens: true, edits: false },
  ],
  ['audited', { status: 2 }, false, { box: false, amount: '8', opens: false }],
  ['to be audited', { status: 1 }, true, { box: false, amount: '5', opens: true, edits: false }],
])('a demand that is %s', (_, fields, isCheckPage, expected) => {
  const onEditPrice = jest.fn();
  render(<JoinPlanRowView rowData={{ ...demand, ...fields }} {...{ isCheckPage, onEditPrice }} />);
  const opens = Boolean(screen.queryByText('展开'));
  const seen = {
    box: Boolean(screen.queryByRole('checkbox')),
    amount: screen.getByText(/^(分配|拼借)数量:/).textContent!.split(':')[1],
    opens,
  };
  if (!opens) return expect(seen).toEqual(expected);
  fireEvent.click(screen.getByText('展开'));
  fireEvent.click(screen.getByText('￥0'));
  expect({ ...seen, edits: onEditPrice.mock.calls.length > 0 }).toEqual(expected);
});

test('what a demand is made of stands in one line, the two thicknesses last', () => {
  const product = { surfaceRequirement: '哑光', openTo: '左外开', lockSet: '霸王锁' };
  const thickness = { frontPlateThickness: 0.8, rearPlateThickness: '0.6' };
  render(<JoinPlanRowView isCheckPage rowData={{ ...demand, ...product, ...thickness }} />);
  fireEvent.click(screen.getByText('展开'));
  expect(screen.getByText('哑光;左外开;霸王锁;0.8x0.6')).toBeTruthy();
  expect(screen.getByText('无品名')).toBeTruthy();
});

test('more than two buttons stand below a plan', () => {
  const buttonsAfter = (count: number) => {
    const btnViews = Array.from({ length: count }, (_, index) => <b key={index}>按钮{index}</b>);
    const { unmount } = render(<PlanRowView rowData={{ loadDate: '2027-03-01' }} btnViews={btnViews} />);
    const texts = document.body.textContent!;
    unmount();
    return texts.indexOf('按钮0') > texts.indexOf('2027-03-01');
  };
  expect([2, 3].map(buttonsAfter)).toEqual([false, true]);
});
