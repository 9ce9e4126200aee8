import { changeScore, pointsLeft, rangeOf, snap, withScores } from './scoring';

const section = {
  scoreSum: '10',
  items: [{ getScore: 2 }, { getScore: 0, minscore: 1 }, { getScore: undefined }],
};
const ceilings = (deducts: boolean, of = section) =>
  of.items.map((_, at) => rangeOf(of, at, deducts).ceiling);

test('no item can take more off than the others leave', () => {
  const [scored] = withScores([section], true) as [typeof section];
  expect(pointsLeft(scored)).toBe(7);
  expect(ceilings(true, scored)).toEqual([9, 8, 7]);
  expect(snap(9.9, rangeOf(scored, 2, true))).toBe(7);
  const [more] = changeScore([scored], 0, 2, 7);
  expect(pointsLeft(more!)).toBe(0);
});

test('a score that nobody touched is sent as it is shown', () => {
  const chosen = (deducts: boolean, ...items: object[]) =>
    withScores([{ items }], deducts)[0]!.items!.map(({ getScore }) => getScore);
  expect(chosen(true, { minscore: 1 }, { getScore: '2.5' }, { defaultscore: 8 })).toEqual([1, 2.5, 0]);
  expect(chosen(false, { defaultscore: '8', score: 10 }, { minscore: 3, getScore: 1 }, {})).toEqual([
    8, 3, 0,
  ]);
});

test.each([
  [3.3, { min: 0, max: 9.8, ceiling: 9.8 }, 3.5],
  [9.7, { min: 0, max: 9.8, ceiling: 9.8 }, 9.5],
  [12, { min: 0, max: 9.8, ceiling: 9.8 }, 9.8],
  [-4, { min: 1, max: 10, ceiling: 10 }, 1],
])('%d in %o becomes %d', (value, range, snapped) => expect(snap(value, range)).toBe(snapped));

test('points that are no number stand as they came', () => {
  expect(pointsLeft({ scoreSum: '不计分', items: [{ getScore: 1 }] })).toBe('不计分');
  expect(pointsLeft({ items: [{ getScore: 1 }] })).toBe(0);
});
