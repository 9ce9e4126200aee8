import type { ChartOption } from './Chart';

/** As many entries as a pie's legend has room for under it. */
const room = 23;

const entriesOf = (option: ChartOption) => {
  const { data } = (option.legend ?? {}) as { data?: unknown[] };
  return option.type === 'pie' && Array.isArray(data) ? data.length : 0;
};

export const hasLongLegend = (option: ChartOption) => entriesOf(option) > room;

/** Makes room for the legend of a pie with many slices, in the option itself. Returns the height that it takes. */
export function fitLongLegend(option: ChartOption, height: number) {
  if (!hasLongLegend(option)) return height;
  const [first] = [option.series].flat() as { center?: unknown }[];
  if (first) first.center = ['50%', 0.35 * height];
  Object.assign(option.legend as object, { top: 0.7 * height });
  return (entriesOf(option) / room) * height * 0.3 + 0.7 * height;
}
