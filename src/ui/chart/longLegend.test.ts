import { fitLongLegend } from './longLegend';

const pie = (entries: number) => ({
  type: 'pie',
  legend: { data: Array.from({ length: entries }, String) },
  series: [{ type: 'pie' }],
});

test('a pie moves up to make room for a long legend, each time alike', () => {
  const option = pie(46);
  expect(fitLongLegend(option, 600)).toBe(780);
  expect(fitLongLegend(option, 600)).toBe(780);
  expect(option.series).toEqual([{ type: 'pie', center: ['50%', 210] }]);
  expect(option.legend).toMatchObject({ top: 420 });
});

test.each([pie(23), { ...pie(46), type: 'bar' }, {}])('other charts stay as they are', (option) => {
  const before = structuredClone(option);
  expect(fitLongLegend(option, 600)).toBe(600);
  expect(option).toEqual(before);
});
