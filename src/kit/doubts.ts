import { emitEvent } from '@/base/events';

declare module '@/base/events' {
  interface AppEvents {
    /** Something was sent that nobody has answered: what lists show may be old. */
    unanswered: void;
  }
}

/** The screens from which something was sent that nobody has answered, by the keys of their places. */
const screens = new Set<string>();

export const doubts = {
  on: (screen: string) => screens.has(screen),
  begin(screen: string) {
    screens.add(screen);
    emitEvent('unanswered');
  },
  end: (screen: string) => void screens.delete(screen),
};
