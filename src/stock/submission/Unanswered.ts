import type { ActionHost } from '@/kit/Actions';
import { tokenInQuery } from '@/kit/Api';
import { lastingDoubt, type DoubtKeeper } from '@/kit/doubts';
import type { KeyFamily } from '../product/productFields';
import { refusedNum } from '../scanning/refused';
import type { StockTypeSelection, SubmissionReply } from '../types';
import type { Submission } from './submitGoods';
import { submissions } from './submissions';

export interface SentGoods {
  /** By barcode, or by name where they have none. */
  goods: string[];
  selection: StockTypeSelection;
}

/** A page that has goods booked. */
export interface BookingHost extends ActionHost {
  unanswered: Unanswered;
}

interface Sent extends SentGoods {
  /** When it went out, which no two have in common. */
  at: number;
}

const week = 7 * 24 * 3600 * 1000;

/**
 * What went out for a store, and nobody has answered: it may have been booked. It lies on the phone, for whoever uses it.
 */
export class Unanswered {
  private readonly kept: DoubtKeeper<Sent[]>;

  constructor(
    family: KeyFamily,
    /** Who has left hears of no answer. */
    private readonly isHere: () => boolean,
  ) {
    this.kept = lastingDoubt(`sent ${family}`, true);
  }

  /** Who enters the same after a week means something new. */
  read = async () => ((await this.kept.read()) || []).filter(({ at }) => Date.now() - at < week);

  /** Whether any of these goods is among them. What goes out is noted by `post`. */
  about = (goods: () => string[] | Promise<string[]>): DoubtKeeper => ({
    read: async () => {
      const sent = (await this.read()).flatMap((one) => one.goods);
      return sent.length > 0 && (await goods()).some((one) => sent.includes(one));
    },
    write: async () => undefined,
  });

  /** The user has said whether its amounts and its trip were booked. */
  settle = async ({ at }: Sent) =>
    this.kept.write((await this.read()).map((one) => (one.at === at ? { ...one, selection: {} } : one)));

  /** Has goods booked. They are noted before they go out, since the phone may close the app. */
  async post({ address = '', body }: Submission, sent: SentGoods) {
    const at = Date.now() + Math.random();
    await this.kept.write([...(await this.read()), { ...sent, at }]);
    const reply = await submissions.post<SubmissionReply | null>(address, body, tokenInQuery);
    if (!this.isHere() || (!reply.ok && reply.unanswered)) return reply;
    const others = (await this.read()).filter((one) => one.at !== at);
    await this.kept.write(reply.ok ? others.flatMap((one) => leftOf(one, sent.goods, reply.data)) : others);
    return reply;
  }
}

/** What is still open of earlier goods once the server has decided about these: where it refused them all, the amounts. */
function leftOf(earlier: Sent, decided: string[], reply: SubmissionReply | null) {
  const goods = earlier.goods.filter((one) => !decided.includes(one));
  const isSentAgain = goods.length < earlier.goods.length && refusedNum(reply) < decided.length;
  if (!isSentAgain) return { ...earlier, goods };
  return goods.length ? { ...earlier, goods, selection: {} } : [];
}
