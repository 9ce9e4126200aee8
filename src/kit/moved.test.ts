import { moved, type Move } from './moved';

test.each<[Move, number, string]>([
  ['first', 2, 'cabd'],
  ['up', 2, 'acbd'],
  ['down', 1, 'acbd'],
  ['last', 1, 'acdb'],
  ['up', 0, 'abcd'],
  ['last', 3, 'abcd'],
  ['first', -1, 'abcd'],
  ['down', 4, 'abcd'],
])('%s from place %p gives %s', (move, index, order) => {
  const list = [...'abcd'];
  const next = moved(list, index, move);
  expect(next.join('')).toBe(order);
  expect(next === list).toBe(order === 'abcd');
});
