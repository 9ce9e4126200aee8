import { settle, type Outcome } from '@/base/outcome';
import { spendTap } from '@/base/taps';
import type { Busy } from './Busy';

/** What an action needs of the screen that it runs on. */
export interface ActionHost {
  busy: Busy;
  /** Shows a text to the user. */
  tell(text: string): void;
  /** Asks the user; false when he thinks better of it. */
  ask(question: string | Question): Promise<boolean>;
  /** Keeps him on the screen until the returned function is called. */
  hold(): () => void;
}

/** A button's text, and its colours where they are not the usual ones. */
export type ButtonWords = string | { text: string; color?: string; backgroundColor?: string };

/** A question whose surroundings are not the usual ones. */
export interface Question {
  text: string;
  title?: string;
  ok?: ButtonWords;
  cancel?: ButtonWords;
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
   * Nothing changes on the server, so the user may leave before the answer is there. Whatever else he sets off keeps
   * him until then: he would not see what came of it, and do it again.
   */
  reads?: boolean;
  /** A quick second tap wants it once more, as on the plus of a quantity. */
  repeats?: boolean;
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
}

const say = <A extends unknown[], Text>(words: Words<A, Text> | undefined, ...args: A) =>
  typeof words === 'function' ? (words as (...args: A) => Text | undefined)(...args) : words;

/** How an action ended, and what its steps have to follow. */
interface End {
  ok: boolean;
  follow?(): unknown;
}

/** The actions of one screen. At most one is in flight, whatever is tapped. */
export class Actions {
  private running = false;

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

  private async walk<Input, Result>(steps: ActionSteps<Input, Result>, input: Input): Promise<End> {
    const { host } = this;
    const problem = steps.check?.(input);
    if (problem) {
      host.tell(problem);
      return { ok: false };
    }
    const question = say(steps.ask, input);
    if (question && !(await host.ask(question))) return { ok: false };

    host.busy.show(steps.wait);
    const release = steps.reads ? () => {} : host.hold();
    const { complete, outcome } = await this.send(steps, input);
    release();
    host.busy.clear();
    if (!outcome.ok) {
      const { text, code } = outcome;
      const words = say(steps.failed, text, code) ?? text;
      if (words) host.tell(words);
      return { ok: false, follow: () => steps.otherwise?.(code, complete) };
    }
    const words = say(steps.done, outcome.data, outcome.message);
    if (words) host.tell(words);
    return { ok: true, follow: () => steps.then?.(outcome.data, complete) };
  }

  private async send<Input, Result>(steps: ActionSteps<Input, Result>, input: Input) {
    const uploaded = steps.upload && (await settle(() => steps.upload!(input)));
    const complete = uploaded?.ok ? uploaded.data : input;
    const isStopped = uploaded && !uploaded.ok;
    return { complete, outcome: isStopped ? uploaded : await settle(() => steps.send(complete)) };
  }
}
