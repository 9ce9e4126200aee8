import type { ScreenLink } from './link';

/** The place of a page below a tab: in front while its tab is chosen and the screen around it is in front. */
export class PagePlace implements ScreenLink {
  private readonly listeners = new Set<{ event: 'focus' | 'blur'; listener: (byTab: boolean) => void }>();

  constructor(
    private readonly outer: ScreenLink,
    private isChosen: boolean,
  ) {}

  close = (key?: string) => this.outer.close(key);
  pressBack = () => this.outer.pressBack();
  onLeave = (press: () => boolean) => this.outer.onLeave(press);
  hold = () => this.outer.hold();
  holdSwipe = () => this.outer.holdSwipe();

  get name() {
    return this.outer.name;
  }

  get key() {
    return this.outer.key;
  }

  isFocused = () => this.isChosen && this.outer.isFocused();

  on = (event: 'focus' | 'blur', listener: (byTab: boolean) => void) => {
    const entry = { event, listener };
    this.listeners.add(entry);
    const stop = this.outer.on(event, (byTab) => this.isChosen && listener(byTab));
    return () => {
      this.listeners.delete(entry);
      stop();
    };
  };

  onBack = (press: () => boolean, depth: number) => this.outer.onBack(() => this.isChosen && press(), depth);

  /** The user chose this tab, or another one. */
  choose(isChosen: boolean) {
    if (isChosen === this.isChosen) return;
    this.isChosen = isChosen;
    if (!this.outer.isFocused()) return;
    for (const { event, listener } of [...this.listeners]) {
      if ((event === 'focus') === isChosen) listener(true);
    }
  }
}
