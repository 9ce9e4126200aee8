import { Latest, type Pending } from '@/base/outcome';
import { Model } from '@/kit/Model';

/** A part of the home with a small request of its own. A failure empties the part and is told to nobody. */
export class FollowUp<T> extends Model {
  value: T;
  /** It has answered at least once. */
  isKnown = false;
  private readonly latest = new Latest();

  constructor(
    private readonly nothing: T,
    private readonly ask: (current: T) => Pending<T>,
  ) {
    super();
    this.value = nothing;
  }

  refresh = async () => {
    const outcome = await this.latest.run(this.ask(this.value));
    this.value = (outcome.ok && outcome.data) || this.nothing;
    this.isKnown = true;
    this.changed();
  };

  /** Another user has come: nothing of this is his. */
  forget() {
    this.latest.abort();
    this.value = this.nothing;
    this.isKnown = false;
    this.changed();
  }

  override dispose() {
    this.latest.abort();
    super.dispose();
  }
}
