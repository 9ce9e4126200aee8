import { createContext, use, useState } from 'react';
import { isDataValid } from '@/base/isDataValid';

/** What one row of a list keeps while it is scrolled away. */
export const RowState = createContext<Map<string, unknown> | null>(null);

/** State of a part of a row. A long list forgets a row that has left the screen, but not this. */
export function useRowState<T>(name: string, start: T) {
  const kept = use(RowState);
  const [value, setValue] = useState<T>(() => (kept?.has(name) ? (kept.get(name) as T) : start));
  const change = (next: T) => {
    kept?.set(name, next);
    setValue(next);
  };
  return [value, change] as const;
}

/** By their ids, where each row has its own: who deletes a row must not find the next one unfolded in its place. */
export function rowKeys(rows: readonly unknown[]) {
  const ids = rows.map((row) => (row as { id?: unknown } | null)?.id);
  const isKnown = ids.every(isDataValid) && new Set(ids).size === ids.length;
  return isKnown ? ids.map((id) => `id${id}`) : undefined;
}
