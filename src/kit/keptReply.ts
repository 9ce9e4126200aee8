import { pending, success, type Pending } from '@/base/outcome';
import type { StorageKey, StorageRecords } from '@/base/storage/keys';
import { getRecord, ownKey, setRecord } from '@/base/storage/store';
import { within } from '@/base/within';

/**
 * The reply to a call, of which the last good one stays on the phone for its user. That one serves while no answer
 * comes: `late` gets what comes after all.
 */
export const keptReply = <K extends StorageKey, T extends StorageRecords[K] | null>(
  key: K,
  call: Pending<T>,
  late?: (reply: T) => void,
) =>
  pending<T>(async () => {
    const place = ownKey(key);
    const answer = call.then(async (outcome) => {
      if (outcome.ok && outcome.data) await setRecord(await place, outcome.data);
      return outcome;
    });
    const inTime = await within(answer);
    // A refusal has a code, and is an answer.
    if (inTime && (inTime.ok || inTime.code !== undefined)) return inTime;
    const kept = (await getRecord(await place)) as T | null;
    if (!kept) return answer;
    void answer.then((outcome) => outcome.ok && late?.(outcome.data));
    return success(kept);
  });
