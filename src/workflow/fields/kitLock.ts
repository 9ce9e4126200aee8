import { PressLock } from '@/ui/press/PressLock';

/** One for all buttons of the kit. How long it holds is up to the button that took it. */
export const kitLock = new PressLock(0);

/** The lock as a button with a time of its own takes it. */
export const kitLockFor = (ms: number) => ({
  take: () => kitLock.take(ms),
  free: () => kitLock.free(),
});
