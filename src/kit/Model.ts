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

  /** Called when the screen that holds it is left. */
  dispose() {
    this.listeners.clear();
  }

  protected changed() {
    for (const listener of [...this.listeners]) listener();
  }
}
