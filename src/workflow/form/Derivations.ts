import { Latest, type Outcome, type Pending } from '@/base/outcome';

/** One value, or several that always come together. */
interface Derivation {
  key: string;
  /** The row of a list box that it belongs to. */
  of?: object;
  latest: Latest;
  newest?: Promise<boolean>;
  /** It will be asked for again: an answer under way is one to old questions. */
  isExpected?: boolean;
  isRunning?: boolean;
  /** Why there is none. */
  failure?: string;
}

/** What a form asks the server to work out of what is filled in. Of each key only the newest answer counts. */
export class Derivations {
  private all: Derivation[] = [];

  private find(key: string, of?: object) {
    const known = this.all.find((one) => one.key === key && one.of === of);
    if (known) return known;
    const one: Derivation = { key, of, latest: new Latest() };
    this.all.push(one);
    return one;
  }

  expect(key: string, of?: object) {
    this.find(key, of).isExpected = true;
  }

  /** Ends with the newest call of its key: whether that succeeded. `done` hears of that one alone. */
  run<T>(key: string, of: object | undefined, send: () => Pending<T>, done: (outcome: Outcome<T>) => void) {
    const one = this.find(key, of);
    Object.assign(one, { isExpected: false, isRunning: true, failure: undefined });
    const wait = async (): Promise<boolean> => {
      const outcome = await one.latest.wait(send());
      if (!outcome) return one.newest!;
      one.isRunning = false;
      if (!outcome.ok) one.failure = outcome.text;
      done(outcome);
      return outcome.ok;
    };
    one.newest = wait();
    return one.newest;
  }

  /** The first that holds a form up. Those of rows that are gone are forgotten. */
  open(isThere: (row: object) => boolean) {
    this.all = this.all.filter(({ of }) => !of || isThere(of));
    return this.all.find(
      ({ isExpected, isRunning, failure }) => isExpected || isRunning || failure !== undefined,
    );
  }

  /** Its failure holds nothing up. */
  forgive(key: string, of?: object) {
    this.find(key, of).failure = undefined;
  }
}
