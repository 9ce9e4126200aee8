import { failAfter } from './failAfter';

/** For so long the user waits for a server before what the phone knows has to do. */
const patience = 5000;

/** What comes of `work` in time; undefined when it takes longer. */
export const within = <T>(work: Promise<T>, time = patience): Promise<T | undefined> =>
  failAfter(time, work).catch(() => undefined);
