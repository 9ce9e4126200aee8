import { createContext, use, useState } from 'react';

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
