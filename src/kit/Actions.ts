import { emitEvent } from '@/base/events';
import { failure, settle, type Failure, type Outcome, type Pending } from '@/base/outcome';
import { spendTap } from '@/base/taps';
import { tell } from '@/base/tell';
import type { Busy } from './Busy';
import { sendInDoubt, type Doubt, type DoubtKeeper } from './doubts';

/** What an action needs of the screen that it runs on. */
export interface ActionHost {
  busy: Busy;
  /** Shows a text to the user. */
  tell(text: string): void;
  /** Asks the user; false when he thinks better of it. */
  ask(question: string | Question): Promise<boolean>;
  /** Keeps him on the screen until the returned function is called, or for so many milliseconds at most. */
  hold(atMost?: number): () => void;
  /** False where his login has ended: he is led to a new one, over the screen. */
  isAdmitted(): Promise<boolean>;
  /** Remembers whether something was sent from the screen that nobody has answered. */
  doubt: DoubtKeeper;
}

declare module '@/base/events' {
  interface AppEvents {
    /**
     * What screens show may be old: nobody has answered a change, or the server refused it, perhaps since somebody else was
     * quicker.
     */
    outdated: 'unanswered' | 'refused';
  }
}

/** A button's text, and its colours where they are not the usual ones. */
export type ButtonWords = string | { text: string; color?: string; backgroundColor?: string };

/** A question whose surroundings are not the usual ones. */
export interface Question {
  text: string;
  title?: string;
  ok?: ButtonWords;
  cancel?: ButtonWords;
  /** No drops what was entered: only its button says it, and no second press of the back key. */
  losesOnNo?: boolean;
}

type Words<A extends unknown[], Text = string> = Text | ((...args: A) => Text | undefined);

/**
 * Something that the user sets off: what must hold first, what he is asked, what is sent, and what follows.
 *
 *     check: (form) => (!form.name && '请输入姓名') || (!checkPrice(form.price) && '输入的金额不符合规范！')
 */
export interface ActionSteps<Input, Result> {
  /** The text of the first thing that is wrong, or anything empty. */
  check?(input: Input): string | false | null | undefined;
  ask?: Words<[Input], string | Question>;
  /** The overlay's text. */
  wait?: string;
  /**
   * Nothing changes on the server: the back key ends it, and the user stays. Without this he waits for the answer. Should
   * none come he is told that it may have been done, and asked before the next one.
   */
  reads?: boolean;
  /** A quick second tap wants it once more, as on the plus of a quantity. */
  repeats?: boolean;
  /**
   * What it changes doesn't show in the lists of the screen, such as goods that are booked from a list to choose from:
   * after a lost answer he is asked also when they have loaded again.
   */
  elsewhere?: boolean;
  /** Named where he is asked whether to go on after a lost answer: what he is about to do, as in "连同配件提交". */
  again?: string;
  /** Named there, too: what may have been done already, where that need not be what he did last. */
  before?: string;
  /** The user stays until it is over, however long that takes. Else he may go after a while, without an answer. */
  holds?: boolean;
  /** Runs before `send`; a failure ends the action. What it gives is handed on. */
  upload?(input: Input): Promise<Outcome<Input>>;
  send(input: Input): Promise<Outcome<Result>>;
  /** Told after success. The server's own words are the second argument. */
  done?: Words<[Result, string]>;
  /** Told after a failure instead of its text; an empty one where it is told otherwise. */
  failed?: Words<[string, number | undefined]>;
  /** What follows a success. */
  then?(result: Result, input: Input): unknown;
  /** What follows a failure, once its text has been shown. */
  otherwise?(code: number | undefined, input: Input): unknown;
  /** Follows where no answer came: what was sent may have been done. Lists load again by themselves. */
  unanswered?(input: Input): unknown;
}

const say = <A extends unknown[], Text>(words: Words<A, Text> | undefined, ...args: A) =>
  typeof words === 'function' ? (words as (...args: A) => Text | undefined)(...args) : words;

// It follows any action: who cancels an order should not read that it may have been submitted.
export const unansweredText = '网络中断，操作可能已成功，请先核对';
const askAgain = ({
  before = '上次操作',
  again = '继续',
}: Pick<ActionSteps<never, never>, 'before' | 'again'>) =>
  `${before}没有收到答复，可能已经成功。仍要${again}吗？`;

/** A call may wait for minutes. Nobody is locked in for as long. */
const patience = 20_000;

/** What was only read is not wanted any more. */
const ended = failure('');

/** How an action ended, and what its steps have to follow. */
interface End {
  ok: boolean;
  follow?(): unknown;
}

/** The actions of one screen. At most one is in flight, whatever is tapped. */
export class Actions {
  private running = false;
  /** Ends what is being sent without an answer. */
  private giveUp?: () => void;

  constructor(private readonly host: ActionHost) {}

  /** True when the action succeeded. What follows it may start the next one. */
  async run<Input, Result>(steps: ActionSteps<Input, Result>, input: Input): Promise<boolean> {
    if (this.running) return false;
    this.running = true;
    // On a quick network the reply may be there between the two halves of a double tap.
    if (!steps.repeats) spendTap();
    let end: End;
    try {
      end = await this.walk(steps, input);
    } finally {
      this.running = false;
      this.host.busy.clear();
    }
    await end.follow?.();
    return end.ok;
  }

  /** The user goes. Where something is being sent it counts as unanswered, and this gives true. */
  leave() {
    this.giveUp?.();
    return this.giveUp !== undefined;
  }

  private async walk<Input, Result>(steps: ActionSteps<Input, Result>, input: Input): Promise<End> {
    const { host } = this;
    // Found first: by the time of an answer somebody else may have logged in.
    const { doubt } = host;
    // What stays on the phone is possible without a login, and what only reads is refused on its way out. It may be the
    // login that the check misses something for, such as the product of a barcode.
    if (!steps.reads && !(await host.isAdmitted())) return { ok: false };
    const problem = steps.check?.(input);
    if (problem) {
      host.tell(problem);
      return { ok: false };
    }
    const changes = !steps.reads && !steps.repeats;
    if (changes && (await doubt.read()) && !(await host.ask(askAgain(steps)))) return { ok: false };
    const question = say(steps.ask, input);
    if (question && !(await host.ask(question))) return { ok: false };

    host.busy.show(steps.wait);
    const release = steps.reads ? () => {} : host.hold(steps.holds ? undefined : patience);
    const { complete, outcome, isSent } = await this.send(steps, input, changes && doubt);
    this.giveUp = undefined;
    release();
    host.busy.clear();
    if (outcome === ended) return { ok: false };
    const unanswered = changes && isSent && !outcome.ok && Boolean(outcome.unanswered);
    if (!outcome.ok) {
      const code = unanswered ? undefined : outcome.code;
      if (unanswered) emitEvent('outdated', 'unanswered');
      else if (changes && isSent && code !== undefined) emitEvent('outdated', 'refused');
      const words = !unanswered && (say(steps.failed, outcome.text, code) ?? outcome.text);
      // He may have left the screen by now.
      if (unanswered) tell(unansweredText);
      else if (words) host.tell(words);
      const follow = async () => {
        await steps.otherwise?.(code, complete);
        if (unanswered) await steps.unanswered?.(complete);
        await host.isAdmitted();
      };
      return { ok: false, follow };
    }
    const words = say(steps.done, outcome.data, outcome.message);
    if (words) host.tell(words);
    return { ok: true, follow: () => steps.then?.(outcome.data, complete) };
  }

  /** What is uploaded stays where it is, whoever looks for it: only what is `isSent` changes anything. */
  private async send<Input, Result>(
    steps: ActionSteps<Input, Result>,
    input: Input,
    doubt: DoubtKeeper | false,
  ) {
    let sent: Partial<Pending<Result>> | undefined;
    const left = new Promise<Failure>((done) => {
      // What is being sent may have led him on as its last step: then its outcome is there first.
      const giveUp = () => void setTimeout(() => done({ ok: false, text: '', unanswered: true }));
      if (doubt) this.giveUp = giveUp;
      if (!steps.reads) return;
      this.host.busy.endsBy(() => {
        sent?.abort?.();
        done(ended);
      });
    });
    const uploaded = steps.upload && (await Promise.race([settle(() => steps.upload!(input)), left]));
    if (uploaded && !uploaded.ok) return { complete: input, outcome: uploaded, isSent: false };
    const complete = uploaded ? uploaded.data : input;
    const send = () => Promise.race([settle(() => (sent = steps.send(complete))), left]);
    const lost: Doubt = steps.elsewhere ? 'elsewhere' : true;
    const outcome = await (doubt ? sendInDoubt(doubt, lost, send) : send());
    return { complete, outcome, isSent: true };
  }
}
