import { Model } from './Model';
import { percent } from './percent';

/** A look-up may hang for minutes. Its answer then still counts, but nobody is kept from his form for as long. */
const patience = 20_000;

/** The blocking overlay of a screen. */
export class Busy extends Model {
  loadingWait = false;
  loadingWaitText = '';
  private shownFor?: Promise<unknown>;
  private end?: () => void;
  private lookUps = 0;
  private settled = () => {};

  show(text = '加载中..') {
    this.loadingWait = true;
    this.loadingWaitText = text;
    this.changed();
  }

  clear() {
    this.shownFor = undefined;
    this.end = undefined;
    if (!this.loadingWait) return;
    this.loadingWait = false;
    this.changed();
  }

  /** Shows how much is there of what the user waits for. */
  progress = (part: number) => {
    const text = percent(part);
    if (this.loadingWait && text !== this.loadingWaitText) this.show(text);
  };

  /** What is shown can be ended by the back key. The user then stays where he is. */
  endsBy(end: () => void) {
    this.end = end;
  }

  /** Shows the overlay until a file has arrived, here or there. It may take its time, unless the user ends it. */
  bring<T>(file: Promise<T> & { abort?(): void }, text?: string) {
    const brought = this.until(file, text);
    if (file.abort) this.endsBy(file.abort);
    return brought;
  }

  /** The user goes back. True where that has ended what he was waiting for. */
  stop = () => {
    const { end } = this;
    if (!end) return false;
    this.clear();
    end();
    return true;
  };

  /** What only this screen wanted ends with it. */
  override dispose() {
    super.dispose();
    this.stop();
  }

  /** Something that was looked up may still change, also after the overlay is gone. */
  get isLookingUp() {
    return this.lookUps > 0;
  }

  /**
   * Shows the overlay until `work` is over, or until newer work that took it over is. A look-up that hangs gives the
   * form back: whoever takes in its answer sees whether that is still wanted.
   */
  async during<T>(work: Promise<T>, text?: string): Promise<T> {
    const timer = setTimeout(() => this.shownFor === work && this.clear(), patience);
    this.lookUps += 1;
    try {
      return await this.until(work, text);
    } finally {
      clearTimeout(timer);
      this.lookUps -= 1;
    }
  }

  /** `during` for a part that tells when it begins to look something up, and when it has. */
  follow = (isLoading: boolean) => {
    this.settled();
    if (isLoading) void this.during(new Promise<void>((done) => (this.settled = done)), '');
  };

  /**
   * `during` without an end of its own: for what the user can't go on without, or what would lead him on by surprise.
   */
  async until<T>(work: Promise<T>, text?: string): Promise<T> {
    this.show(text);
    this.shownFor = work;
    try {
      return await work;
    } finally {
      if (this.shownFor === work) this.clear();
    }
  }
}
