import { emitEvent } from './events';
import type { ResponseEnvelope } from './net/envelope';
import type { OnFailure, OnSuccess } from './net/NetUtil';

export interface Success<T> {
  ok: true;
  data: T;
  message: string;
  reply?: ResponseEnvelope<T>;
}

export interface Failure {
  ok: false;
  /** For the user, as it stands. */
  text: string;
  /** Only with a failure code of the backend. */
  code?: number;
  data?: unknown;
  /** No answer came, so what was sent may have been done all the same. */
  unanswered?: boolean;
}

/** How a request ended. Screens look at `ok` and never catch. */
export type Outcome<T> = Success<T> | Failure;

export const success = <T>(data: T, message = ''): Success<T> => ({ ok: true, data, message });
/** Who words a failure anew names it as its `cause`: whether anybody answered, and refused, must not get lost. */
export const failure = (text: string, cause?: Failure): Failure => ({
  ok: false,
  text,
  ...(cause?.code !== undefined && { code: cause.code }),
  ...(cause?.unanswered && { unanswered: true }),
});

/**
 * The outcome of a call that answers through callbacks. Only one that `changes` something can be unanswered: of any
 * other nothing is left behind.
 */
export const outcomeOf = <T>(
  call: (onSuccess: OnSuccess<T>, onFailure: OnFailure) => void,
  changes = false,
) =>
  new Promise<Outcome<T>>((done) =>
    call(
      // Where there is nothing, a server may send an empty text.
      (data, message, reply) =>
        done({ ok: true, data: (data as unknown) === '' ? (null as T) : data, message, reply }),
      (text, data, code, unanswered) =>
        done({ ok: false, text, data, code, ...(changes && unanswered && { unanswered }) }),
    ),
  );

/** Code that meets a gap in a reply, such as `null` for a record, has failed like any other request. */
export async function settle<T>(work: () => Promise<Outcome<T>>): Promise<Outcome<T>> {
  try {
    return await work();
  } catch (error) {
    console.error(error);
    emitEvent('codeFailed', error);
    return failure('数据格式错误');
  }
}

/** One step after the other. The first failure ends them and is their outcome. */
export async function inTurn(...steps: (() => Promise<Outcome<unknown>>)[]): Promise<Outcome<unknown>> {
  for (const step of steps) {
    const outcome = await step();
    if (!outcome.ok) return outcome;
  }
  return success(null);
}

/**
 * An outcome to wait for. After `abort` it never comes: the code behind its `await` does not run any more. What can be
 * ended, such as a download, ends by the signal.
 */
export interface Pending<T> extends Promise<Outcome<T>> {
  abort(): void;
}

export function pending<T>(start: (signal: AbortSignal) => Promise<Outcome<T>>): Pending<T> {
  const ending = new AbortController();
  const { signal } = ending;
  const promise = new Promise<Outcome<T>>((resolve) => {
    void settle(() => start(signal)).then((outcome) => !signal.aborted && resolve(outcome));
  });
  return Object.assign(promise, { abort: () => ending.abort() });
}

/** Of several requests for the same thing only the newest answers. */
export class Latest {
  private current?: Pending<unknown>;
  private giveUp = () => {};

  run<T>(next: Pending<T>): Pending<T> {
    this.abort();
    this.current = next;
    return next;
  }

  /** Waits for `next`. Undefined as soon as a newer one is waited for, so that nobody waits for ever. */
  wait<T>(next: Pending<T>) {
    this.giveUp();
    return new Promise<Outcome<T> | undefined>((done) => {
      this.giveUp = () => done(undefined);
      void this.run(next).then(done);
    });
  }

  abort() {
    this.current?.abort();
    this.current = undefined;
  }
}
