import { isAccordGuigeRule } from './isAccordGuigeRule';

test.each<[ordered: string, contract: string | undefined, fits: boolean]>([
  ['2050*850', '2100*900', true],
  ['2000*800', '2100*900', true],
  ['2000.5*800mm', '2100*900', true],
  ['1999*900', '2100*900', false],
  ['2101*900', '2100*900', false],
  ['2100', '2100*900', false],
  ['2100*900', undefined, false],
  ['2100*900', '', false],
])('%s of %s', (ordered, guige, fits) => expect(isAccordGuigeRule(ordered, { guige })).toBe(fits));
