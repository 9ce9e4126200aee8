/** Lets one press through and then none for a while, whatever is redrawn meanwhile. */
export class PressLock {
  private freeAt = 0;

  constructor(private readonly ms: number) {}

  /** False while the lock is taken. */
  take(ms = this.ms) {
    const now = performance.now();
    if (now < this.freeAt) return false;
    this.freeAt = now + ms;
    return true;
  }

  free() {
    this.freeAt = 0;
  }
}
