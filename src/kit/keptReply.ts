import { pending, success, type Pending } from '@/base/outcome';
import type { StorageKey, StorageRecords } from '@/base/storage/keys';
import { getAsyncStorage, getRecord, setRecord } from '@/base/storage/store';
import { within } from './within';

/** A reply that stays on the phone. */
export interface KeptReply<T> {
  /** The `uid` of its user. */
  user: string;
  reply: T;
}

type KeyOf<T> = { [K in StorageKey]: StorageRecords[K] extends KeptReply<T> ? K : never }[StorageKey];

export async function keepReply<T>(key: KeyOf<T>, reply: T, asked = getAsyncStorage('uid')) {
  const user = await asked;
  if (user && reply) await setRecord(key, { user, reply } as StorageRecords[typeof key]);
}

/**
 * The reply to a call, of which the last good one stays on the phone for its user. That one serves while no answer
 * comes: `late` gets what comes after all.
 */
export const keptReply = <T>(key: KeyOf<T>, call: Pending<T>, late?: (reply: T) => void) =>
  pending<T>(async () => {
    // A late answer is still his who asked.
    const user = getAsyncStorage('uid');
    const answer = call.then(async (outcome) => {
      if (outcome.ok) await keepReply(key, outcome.data, user);
      return outcome;
    });
    const inTime = await within(answer);
    // A refusal has a code, and is an answer.
    if (inTime && (inTime.ok || inTime.code !== undefined)) return inTime;
    const kept = (await getRecord(key)) as KeptReply<T> | null;
    if (!kept || kept.user !== (await user)) return answer;
    void answer.then((outcome) => outcome.ok && late?.(outcome.data));
    return success(kept.reply);
  });
