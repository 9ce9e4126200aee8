import type { Busy } from './Busy';
import type { Outcome } from './outcome';

/** What an action needs of the screen that it runs on. */
export interface ActionHost {
  busy: Busy;
  /** Shows a text to the user. */
  tell(text: string): void;
  /** Asks the user; false when he thinks better of it. */
  ask(question: string): Promise<boolean>;
}

type Words<A extends unknown[]> = string | ((...args: A) => string | undefined);

/**
 * Something that the user sets off: what must hold first, what he is asked, what is sent, and what follows.
 *
 *     check: (form) => (!form.name && '请输入姓名') || (!checkPrice(form.price) && '输入的金额不符合规范！')
 */
export interface ActionSteps<Input, Result> {
  /** The text of the first thing that is wrong, or anything empty. */
  check?(input: Input): string | false | null | undefined;
  ask?: Words<[Input]>;
  /** The overlay's text. */
  wait?: string;
  /** Runs before `send`; a failure ends the action. What it gives is handed on. */
  upload?(input: Input): Promise<Outcome<Input>>;
  send(input: Input): Promise<Outcome<Result>>;
  /** Told after success; the server's own message where this is left out and `tellsMessage` is set. */
  done?: Words<[Result, string]>;
  /** Told after a failure instead of its text. */
  failed?: Words<[string, number | undefined]>;
  /** What follows a success. */
  then?(result: Result, input: Input): unknown;
  /** What follows a failure, once its text has been shown. */
  otherwise?(code: number | undefined, input: Input): unknown;
}

const say = <A extends unknown[]>(words: Words<A> | undefined, ...args: A) =>
  typeof words === 'function' ? words(...args) : words;

/** The actions of one screen. At most one is in flight, whatever is tapped. */
export class Actions {
  private running = false;

  constructor(private readonly host: ActionHost) {}

  /** True when the action succeeded. */
  async run<Input, Result>(steps: ActionSteps<Input, Result>, input: Input): Promise<boolean> {
    if (this.running) return false;
    this.running = true;
    try {
      return await this.walk(steps, input);
    } finally {
      this.running = false;
      this.host.busy.clear();
    }
  }

  private async walk<Input, Result>(steps: ActionSteps<Input, Result>, input: Input): Promise<boolean> {
    const { host } = this;
    const problem = steps.check?.(input);
    if (problem) {
      host.tell(problem);
      return false;
    }
    const question = say(steps.ask, input);
    if (question && !(await host.ask(question))) return false;

    host.busy.show(steps.wait);
    const uploaded = steps.upload ? await steps.upload(input) : undefined;
    if (uploaded && !uploaded.ok) return this.fail(steps, uploaded, input);
    const complete = uploaded ? uploaded.data : input;
    const outcome = await steps.send(complete);
    host.busy.clear();
    if (!outcome.ok) return this.fail(steps, outcome, complete);

    const words = say(steps.done, outcome.data, outcome.message);
    if (words) host.tell(words);
    await steps.then?.(outcome.data, complete);
    return true;
  }

  private async fail<Input, Result>(
    steps: ActionSteps<Input, Result>,
    { text, code }: { text: string; code?: number },
    input: Input,
  ) {
    this.host.busy.clear();
    const words = say(steps.failed, text, code) ?? text;
    if (words) this.host.tell(words);
    await steps.otherwise?.(code, input);
    return false;
  }
}
