import { barsOf, quantityGap } from './quantities';

test('a bar lies within the one before it, and its number shows unless it is covered', () => {
  const bars = (jhlotnum: number, instorenum: number, outstorenum: number) => {
    const { started, finished, loaded, isOpen } = barsOf({ jhlotnum, instorenum, outstorenum, amount: 100 });
    const all = [started, finished, loaded].map(({ size, hasNumber }) => `${size}${hasNumber ? ' #' : ''}`);
    return [...all, isOpen].join(', ');
  };
  expect(bars(0, 0, 0)).toBe('0, 0, 0 #, true');
  expect(bars(5, 0, 0)).toBe('content #, 0, 0 #, true');
  expect(bars(50, 25, 0)).toBe('120 #, 60 #, 0 #, true');
  // What is left of the bar around it has no room for a number.
  expect(bars(95, 90, 50)).toBe('fill #, fill #, 120 #, true');
  expect(bars(50, 50, 50)).toBe('120, fill, fill #, true');
  expect(bars(100, 100, 100)).toBe('fill, fill, fill #, false');
  expect(bars(30, 50, 120)).toBe('fill, fill, fill #, false');
});

test.each<[unknown, unknown, number]>([
  [100, 0, 100],
  ['50樘', undefined, 50],
  [50, 80, 0],
  ['', 5, 0],
  [12.7, null, 12],
])('of %p without %p there are %p', (a, b, gap) => expect(quantityGap(a, b)).toBe(gap));
