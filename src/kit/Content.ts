import { Latest, type Pending } from '@/base/outcome';
import { Model } from './Model';

/** What a page or a list shows of a thing that comes from the server. */
export type Phase = 'loading' | 'failed' | 'empty' | 'ready';

/** Anything that a screen can draw in its four phases and load again. */
export interface Loadable<T = unknown> extends Model {
  readonly phase: Phase;
  readonly data?: T;
  /** The text of a failed load. */
  readonly errorText: string;
  reload(): Promise<void>;
  /** What is shown could not be loaded again. */
  readonly isOld?: boolean;
  /** Tries once more what failed. */
  retry?(): Promise<void>;
}

const isNothing = (data: unknown) =>
  data === null || data === undefined || (Array.isArray(data) && data.length === 0);

/** One thing from the server. A failed reload keeps what is shown and tells why, unless it `forgets`. */
export class Content<T> extends Model implements Loadable<T> {
  data?: T;
  errorText = '';
  /** What is shown may have changed since, and could not be loaded again. */
  isOld = false;
  private loaded = false;
  /** What is shown was known before the first load. */
  private isGiven = false;
  private readonly latest = new Latest();

  constructor(
    private readonly load: () => Pending<T>,
    private readonly isEmpty: (data: T) => boolean = isNothing,
    /** Told why a reload failed while older data is shown. */
    private readonly onFailure?: (text: string) => void,
    /** A failed reload leaves nothing of the older data. */
    private readonly forgets = false,
  ) {
    super();
  }

  get phase(): Phase {
    if (this.loaded) return this.isEmpty(this.data as T) ? 'empty' : 'ready';
    return this.errorText ? 'failed' : 'loading';
  }

  reload() {
    return this.loadAgain();
  }

  /** `reload` without a word: should it fail, that stands above what is shown. */
  retry() {
    return this.loadAgain(true);
  }

  private async loadAgain(isSilent = false) {
    const { isGiven } = this;
    this.isGiven = false;
    if (this.errorText) {
      this.errorText = '';
      this.changed();
    }
    const outcome = await this.latest.wait(this.load());
    if (!outcome) return;
    if (outcome.ok) return this.set(outcome.data);
    this.errorText = outcome.text;
    this.isOld = isSilent;
    if (this.forgets && !isGiven) {
      this.data = undefined;
      this.loaded = false;
    }
    this.changed();
    if (this.loaded && !isSilent) this.onFailure?.(outcome.text);
  }

  /** Shows what is known already, such as the row that led here. Should the first load fail, it stays. */
  begin(data: T) {
    this.isGiven = true;
    this.set(data);
  }

  /** Shows data that did not come from a load, such as the reply of a change. */
  set(data: T) {
    this.data = data;
    this.loaded = true;
    this.isOld = false;
    this.changed();
  }

  override dispose() {
    this.latest.abort();
    super.dispose();
  }
}
