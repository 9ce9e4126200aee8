import { indexRows, offsetOf, piecesOf, searchEntries } from './letterIndex';

const index = (...names: string[]) =>
  indexRows(
    names.map((name, place) => ({ name, phone: `1390000${place}` })),
    'name',
    'phone',
  );

test('rows stand by their letters, those without one first, and each letter knows its place', () => {
  const entries = index('白丽', '3号店', '包强', '', '毕敏');
  expect(entries.map(({ name, letter }) => letter + name)).toEqual([
    '#3号店',
    '#',
    'B白丽',
    'B包强',
    'B毕敏',
  ]);
  expect(['#', 'A', 'B', 'C', 'Z'].map((letter) => offsetOf(entries, letter))).toEqual([
    0, 102, 102, 244, 244,
  ]);
  expect(offsetOf([], 'C')).toBe(0);
});

test('a surname has a reading of its own', () => {
  expect(index('曾小明', '单国强').map(({ letter }) => letter)).toEqual(['S', 'Z']);
});

test.each([
  ['gq', ['单国强', '王国庆']],
  ['GQ', ['单国强', '王国庆']],
  ['国', ['单国强', '王国庆']],
  ['00001', ['王国庆']],
  ["O'N", ["O'Neil 门业"]],
  ['(', []],
])('%s finds %j', (search, found) => {
  const entries = index('单国强', '王国庆', "O'Neil 门业");
  expect(searchEntries(entries, search).map(({ name }) => name)).toEqual(found);
});

test.each([
  ['单国强', 'gq', 'SGQ', '单[国强]'],
  ['王文武', 'w', 'WWW', '[王]文武'],
  ['门业门店', '门', '', '[门]业门店'],
  ['13900001000', '000', '', '139[000]01000'],
  ['🚪门店', '店', '', '🚪门[店]'],
  ['白丽', 'x', 'BL', '白丽'],
  ['', 'x', '', ''],
])('%s: what %s finds is marked', (text, search, initials, marked) => {
  const pieces = piecesOf(text, search, initials);
  expect(pieces.map((piece) => (piece.isHint ? `[${piece.text}]` : piece.text)).join('')).toBe(marked);
});
