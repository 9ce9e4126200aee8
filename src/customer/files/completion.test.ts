import type { CustomerFile } from '../records';
import { fileSections, getShowSchedule, isComplete, liveSchedule } from './completion';
import { getRelationBaseColor, yearsOn } from './visits';

const shares = (completeMarket: any, completeBusiness: any, completeRelation: any): CustomerFile => ({
  completeMarket,
  completeBusiness,
  completeRelation,
  schedule: 7,
});

test.each([
  [{}, 0],
  [{ schedule: '62.5' }, '62.5'],
  [{ ...shares(25, 25, 25), completeMarket: undefined }, 7],
  [shares(0, 0, 0), 25],
  [shares('25', null, ''), 50],
  [shares(null, null, null), 7],
  [shares(25, 25, 25), 100],
])('%j is complete to %s percent', (customer, percentage) => {
  expect(getShowSchedule(customer as CustomerFile)).toBe(percentage);
});

test('the base data counts while it is filled in, and falls again, until there is more', () => {
  const base = (filled: number) => Array.from({ length: 6 }, (_, index) => index < filled);
  expect([0, 3, 6, 5].map((filled) => liveSchedule({}, base(filled)))).toEqual([0, 12.5, 25, (25 * 5) / 6]);
  expect(liveSchedule({ schedule: '62.5' }, base(1))).toBe(62);
});

test('the share of a section goes before its flag', () => {
  const [market] = fileSections;
  expect(isComplete({ completeMarket: '25', isCompleteMarket: false }, market)).toBe(true);
  expect(isComplete({ completeMarket: 10, isCompleteMarket: true }, market)).toBe(false);
  expect(isComplete({ isCompleteMarket: true }, market)).toBe(true);
});

test.each([
  [['2024-05-01', '2024-01-02', '2023-12-30'], '2024', ['', '', '2023']],
  [['2024-05-01', undefined, '2024-01-02'], '2024', ['', '', '2024']],
  [[undefined, '2024-01-02'], '', ['', '2024']],
])('visits of %j', (dates, first, marks) => {
  expect(yearsOn(dates.map((visitTime) => ({ visitTime })))).toEqual({ first, marks });
});

test('any purpose has a colour, also a missing one', () => {
  for (const purpose of [undefined, null, '', '日常拜访']) {
    expect(getRelationBaseColor(purpose)).toMatch(/^#[0-9A-F]{6}$/);
  }
});
