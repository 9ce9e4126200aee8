import { Latest, pending, success, type Failure, type Outcome, type Pending } from '@/base/outcome';
import { Model } from '@/kit/Model';
import { decimal, times, wholeNumber } from '@/kit/money';

export interface PriceReply {
  price?: number | string;
}

/** The unit price of a configured door. Of several requests only the newest counts. */
export class BudgetPrice extends Model {
  mPrice = 0;
  loadingPrice = true;
  /** Why the newest request came to nothing. */
  private refusal?: Failure;
  private readonly latest = new Latest();
  private asked?: Promise<void>;

  constructor(private readonly tell: (text: string) => void) {
    super();
  }

  basePrice = (count: string) => times(this.mPrice, wholeNumber(count));

  get hasFailed() {
    return Boolean(this.refusal);
  }

  /** The door is changing: its price is asked for, or kept, once it has settled. */
  expect() {
    this.latest.abort();
    this.loadingPrice = true;
    this.changed();
  }

  ask(request: Pending<PriceReply>) {
    this.loadingPrice = true;
    this.changed();
    this.asked = this.take(request);
  }

  /** The door can't be priced as it is: what was known stays. */
  keep() {
    const known = this.refusal ? { ...this.refusal, text: '' } : success({ price: this.mPrice });
    this.asked = this.take(pending(async () => known));
  }

  /** The price once no request is on its way. */
  async settled(): Promise<Outcome<number>> {
    while (this.asked) await this.asked;
    return this.refusal ?? success(this.mPrice);
  }

  private async take(request: Pending<PriceReply>) {
    const outcome = await this.latest.wait(request);
    if (!outcome) return;
    this.asked = undefined;
    this.loadingPrice = false;
    this.refusal = outcome.ok ? undefined : outcome;
    this.mPrice = outcome.ok ? decimal(outcome.data?.price).toNumber() : 0;
    this.changed();
    if (!outcome.ok && outcome.text) this.tell(outcome.text);
  }

  override dispose() {
    this.latest.abort();
    super.dispose();
  }
}
