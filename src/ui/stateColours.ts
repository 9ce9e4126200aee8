import { colours } from './colours';

/** What has been applied for has the same colours in every module. */
export const stateColours = {
  waiting: colours.blue,
  passed: colours.green,
  refused: colours.orange,
} as const;
