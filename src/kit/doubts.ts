import { emitEvent } from '@/base/events';
import type { Doubt } from './Actions';

declare module '@/base/events' {
  interface AppEvents {
    /** Something was sent that nobody has answered: what lists show may be old. */
    unanswered: void;
  }
}

/** The screens from which something was sent that nobody has answered, by the keys of their places. */
const screens = new Map<string, Doubt>();

export const doubts = {
  on: (screen: string) => screens.get(screen) ?? false,
  begin(screen: string, doubt: Doubt) {
    screens.set(screen, doubt);
    emitEvent('unanswered');
  },
  end: (screen: string) => void screens.delete(screen),
};
