/*
 * Checks the date patterns, the scaling and the tests for prefix and suffix against fixed inputs.
 */
import { endWith, Format, Size, startWith } from './constStr';

/**
 * Months count from 0, so 2 is March. Day, minute, second and millisecond have one digit, which
 * lets missing or unwanted padding show.
 */
const date = new Date(2024, 2, 5, 14, 7, 9, 7);

test.each([
  ['yyyy-MM-dd hh:mm:ss', '2024-03-05 14:07:09'],
  ['yy/M/d', '24/3/5'],
  ['yyyyMMdd_hhmmss', '20240305_140709'],
  ['dd.MM.dd', '05.03.dd'],
  ['MMM', '03'],
  ['S SS', '7 SS'],
  ['qq', '01'],
])('Format writes %s as %s', (pattern, text) => expect(Format(date, pattern)).toBe(text));

test('Size scales by one factor, also a numeric text', () => {
  expect(Size(50)).toBe(2 * Size(25));
  expect(Size('11.5')).toBe(Size(11.5));
});

test('startWith and endWith look at the ends alone', () => {
  expect([startWith('file://a', 'file://'), startWith('a file://', 'file://')]).toEqual([true, false]);
  expect([endWith('a.pdf', '.pdf'), endWith('a.pdf.zip', '.pdf')]).toEqual([true, false]);
});
