import {
  areaOf,
  hasSpecialCharacter,
  isSize,
  needsRemark,
  needsSize,
  type ConsJournalRecord,
} from './record';

test.each([
  ['2100*900', 5, '1.89'],
  ['2100*900', -5, '1.89'],
  ['2100*850', 1, '1.79'],
  ['2100*900', 1.5, '0'],
  ['2100*900', 0, '0'],
  ['2100x900', 5, '0'],
])('%s, %s of them: %s square metres each', (size, quantity, area) =>
  expect(areaOf(size, quantity)).toBe(area),
);

test.each([
  ['100*9999', true],
  ['099*900', false],
  ['10000*900', false],
  ['2100*900*50', false],
])('%s is a size: %s', (size, is) => expect(isSize(size)).toBe(is));

test.each([
  ['XH1+2-3_4%5\\6"7', false],
  ['XH 1', true],
  ['XH1（东区）', true],
  ['XH1/2', true],
])('%s needs another number: %s', (number, needs) => expect(hasSpecialCharacter(number)).toBe(needs));

const record = (changes: Partial<ConsJournalRecord>) => changes as ConsJournalRecord;

test.each([
  ['灌浆', '200', false],
  ['灌浆', '201', true],
  ['安装门框', '500', false],
  ['安装门框', '501', true],
  ['', '900', false],
])('%s, %s a day must be explained: %s', (process, shigong_num, must) =>
  expect(needsRemark(record({ process, shigong_num }))).toBe(must),
);

test('the size of fire doors must be named, unless nothing is built', () => {
  const needs = (process: string, product_fenlei: string) => needsSize(record({ process, product_fenlei }));
  expect([needs('安装门体', '防火窗'), needs('验收', '防火窗'), needs('安装门体', '入户门')]).toEqual([
    true,
    false,
    false,
  ]);
});
