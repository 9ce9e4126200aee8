import { Model } from './Model';

/** A look-up may hang for minutes. Its answer then still counts, but nobody is kept from his form for as long. */
const patience = 20_000;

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
    const timer = setTimeout(() => this.shownFor === work && this.clear(), patience);
    try {
      return await work;
    } finally {
      clearTimeout(timer);
      if (this.shownFor === work) this.clear();
    }
  }
}
