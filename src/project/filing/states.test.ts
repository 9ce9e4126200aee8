import { stepColours } from './states';

const names: Record<string, string> = { '#58A0FF': 'blue', '#FFA74A': 'orange', '#EFF2F6': '-' };

/** The steps with the lines between and behind them. */
const barOf = (code: unknown) =>
  [0, 1, 2]
    .map((step) => stepColours({ report_id: 1, report_state_value: code as string }, step, 2))
    .flatMap(({ step, next }) => [names[step], names[next]])
    .join(' ');

test.each([
  [0, 'blue - - - - -'],
  ['1', 'blue blue blue - - -'],
  [2, 'blue orange orange - - -'],
  [3, '- - - - - -'],
  [5, 'blue blue blue blue blue blue'],
  ['7', 'blue blue blue blue blue blue'],
  [8, 'blue blue blue orange orange -'],
  [null, '- - - - - -'],
])('a filing with the code %s has come so far: %s', (code, bar) => expect(barOf(code)).toBe(bar));
