import { pending, success, type Pending } from '@/base/outcome';

/** What a form offers and begins with, one call after the other. A list that is missing is empty. */
export const loadInTurn = <Parts extends object>(calls: {
  [Name in keyof Parts]: () => Pending<Parts[Name] | null>;
}): Pending<Parts> =>
  pending(async () => {
    const parts = {} as Parts;
    for (const name of Object.keys(calls) as (keyof Parts)[]) {
      const reply = await calls[name]();
      if (!reply.ok) return reply;
      parts[name] = reply.data ?? ([] as Parts[typeof name]);
    }
    return success(parts);
  });
