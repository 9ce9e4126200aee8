import { colours } from './colours';

/** What has been applied for has the same colours in every module. */
export const stateColours = {
  waiting: colours.link,
  passed: '#12805C',
  refused: colours.warning,
} as const;
