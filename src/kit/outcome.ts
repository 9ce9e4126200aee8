import type { ResponseEnvelope } from '@/app/net/envelope';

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
}

/** How a request ended. Screens look at `ok` and never catch. */
export type Outcome<T> = Success<T> | Failure;

export const success = <T>(data: T, message = ''): Success<T> => ({ ok: true, data, message });
export const failure = (text: string): Failure => ({ ok: false, text });

/** An outcome to wait for. After `abort` it never comes: the code behind its `await` does not run any more. */
export interface Pending<T> extends Promise<Outcome<T>> {
  abort(): void;
}

export function pending<T>(start: () => Promise<Outcome<T>>): Pending<T> {
  let silent = false;
  const promise = new Promise<Outcome<T>>((resolve, reject) => {
    start().then((outcome) => !silent && resolve(outcome), reject);
  });
  return Object.assign(promise, { abort: () => void (silent = true) });
}

/** Of several requests for the same thing only the newest answers. */
export class Latest {
  private current?: Pending<unknown>;

  run<T>(next: Pending<T>): Pending<T> {
    this.abort();
    this.current = next;
    return next;
  }

  abort() {
    this.current?.abort();
    this.current = undefined;
  }
}
