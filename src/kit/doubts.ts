import type { Outcome } from '@/base/outcome';
import { getRecord, ownKey, removeStorage, setRecord } from '@/base/storage/store';

/** Something was sent that nobody has answered. "elsewhere": the lists of the screen don't show whether it was done. */
export type Doubt = boolean | 'elsewhere';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** What was sent under this name, and nobody has answered: by user, or of the phone. */
    [key: `doubt_${string}`]: unknown;
  }
}

/** Remembers whether something that was sent has no answer, or what it was. */
export interface DoubtKeeper<D = Doubt> {
  read(): Promise<D | false>;
  write(doubt: D | false): Promise<void>;
}

/** About what is gone with its screen, by the keys of their places. */
const screens = new Map<string, Doubt>();

export const screenDoubt = (key: string) => ({
  read: async () => screens.get(key) ?? false,
  write: async (doubt: Doubt) => void screens.set(key, doubt),
  /** The lists of the screen show what has become of it. */
  shown: () => void (screens.get(key) === true && screens.delete(key)),
});

/**
 * About what outlasts its screen, and the app: it is written down for the present user, or for whoever uses the phone
 * where what was sent lies there for all of them.
 */
export function lastingDoubt<D = Doubt>(name: string, ofPhone = false): DoubtKeeper<D> {
  const key = `doubt_${name}` as const;
  const place = ofPhone ? key : ownKey(key);
  return {
    read: async () => ((await getRecord(await place)) as D | null) ?? false,
    // Where the phone is full nobody is kept from sending.
    write: async (doubt) => (doubt ? setRecord(await place, doubt) : removeStorage(await place)),
  };
}

/** About things of several places that are sent together: a doubt about any of them counts, and an answer ends all. */
export const jointDoubt = (...keepers: DoubtKeeper[]): DoubtKeeper => ({
  read: async () => (await Promise.all(keepers.map((keeper) => keeper.read()))).find(Boolean) ?? false,
  write: async (doubt) => void (await Promise.all(keepers.map((keeper) => keeper.write(doubt)))),
});

/**
 * Sends something. The doubt is noted before it goes out, since the phone may close the app; an answer ends it, and where
 * nothing went out what was there before comes back.
 */
export async function sendInDoubt<D, Result>(
  keeper: DoubtKeeper<D>,
  doubt: D,
  send: () => Promise<Outcome<Result>>,
) {
  const before = await keeper.read();
  await keeper.write(doubt);
  const outcome = await send();
  const isLost = !outcome.ok && outcome.unanswered;
  // A refusal has a code.
  const isAnswered = outcome.ok || outcome.code !== undefined;
  await keeper.write(isLost ? doubt : !isAnswered && before);
  return outcome;
}
