import { createContext } from 'react';

/** A screen's own place in the navigation. A page below a tab has one too, which is in front while its tab is. */
export interface ScreenLink {
  name: string;
  key: string;
  isFocused(): boolean;
  /** Takes this very screen, or the one with that key, out of the stack, whatever stands above it by now. */
  close(key?: string): void;
  /**
   * Called whenever the place comes to the front or is covered; `byTab` tells that the user changed the tab. Returns
   * the function that stops listening.
   */
  on(event: 'focus' | 'blur', listener: (byTab: boolean) => void): () => void;
  /**
   * Asks for the back key while the place is in front. Who has the highest `depth` is asked first; true consumes the
   * press. Returns the function that stops it.
   */
  onBack(press: () => boolean, depth: number): () => void;
  /**
   * The last to be asked, when nobody wanted the back key. A page asks also while another one is chosen: it is left with
   * the screen around it.
   */
  onLeave(press: () => boolean): () => void;
  /** What the back key does here: true when somebody consumed the press. */
  pressBack(): boolean;
  /** Keeps the user here until the returned function is called. */
  hold(): () => void;
  /** The same for an iPhone's swipe alone, which leaves a screen without asking anybody. */
  holdSwipe(): () => void;
}

const nothing = () => {};

/** What stands outside the navigation is always in front. */
const noPlace: ScreenLink = {
  name: '',
  key: '',
  isFocused: () => true,
  close: nothing,
  on: () => nothing,
  onBack: () => nothing,
  onLeave: () => nothing,
  pressBack: () => false,
  hold: () => nothing,
  holdSwipe: () => nothing,
};

/** The place that a component stands in. */
export const LinkContext = createContext(noPlace);
