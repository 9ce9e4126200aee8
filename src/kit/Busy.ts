import { Model } from './Model';

/** The blocking overlay of a screen. */
export class Busy extends Model {
  loadingWait = false;
  loadingWaitText = '';
  private shownFor?: Promise<unknown>;

  show(text = '加载中..') {
    this.loadingWait = true;
    this.loadingWaitText = text;
    this.changed();
  }

  clear() {
    if (!this.loadingWait) return;
    this.loadingWait = false;
    this.changed();
  }

  /** Shows the overlay until `work` is over, or until newer work that took it over is. */
  async during<T>(work: Promise<T>, text?: string): Promise<T> {
    this.show(text);
    this.shownFor = work;
    try {
      return await work;
    } finally {
      if (this.shownFor === work) this.clear();
    }
  }
}
