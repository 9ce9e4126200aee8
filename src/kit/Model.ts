import type { ScreenLink } from '@/base/nav/link';

/** Something that a screen holds and redraws for: it tells its listeners whenever it changed. */
export abstract class Model {
  private readonly listeners = new Set<() => void>();

  /** Returns the function that stops listening. */
  subscribe(listener: () => void) {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  /** The user gave something that the server doesn't have: going back from its screen asks first. */
  get isUnsent() {
    return false;
  }

  /** It outlasts its screen under this name, and what is sent comes from it; see `Holder`. */
  get sentFrom(): string | undefined {
    return undefined;
  }

  /** Called when the screen that holds it has opened, with its place. */
  openedAt(_link: ScreenLink) {}

  /** Called when the screen that holds it is left. */
  dispose() {
    this.listeners.clear();
  }

  protected changed() {
    for (const listener of [...this.listeners]) listener();
  }
}
