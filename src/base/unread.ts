import { useSyncExternalStore } from 'react';

/** The unread count of the messages tab. Whoever shows it reads it by itself, so a new count redraws nothing else. */
let count = 0;
const listeners = new Set<() => void>();

export function setUnread(next: unknown) {
  count = parseInt(String(next), 10) || 0;
  for (const listener of listeners) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const unreadCount = () => count;
export const useUnread = () => useSyncExternalStore(subscribe, unreadCount);
