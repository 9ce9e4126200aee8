import type { Refusal } from './service.ts';

interface Fault {
  part: string;
  answer: Promise<Response | Refusal | undefined>;
}

/** Bad answers on request: each meets the next call whose path holds the given text. */
export class Faults {
  private waiting: Fault[] = [];

  /** A refusal, or any response: an HTML page, a 404. */
  answer(part: string, answer: Response | Refusal) {
    this.waiting.push({ part, answer: Promise.resolve(answer) });
  }

  /** Silence until the returned function is called; then the ordinary answer, or the one given. */
  hold(part: string) {
    let release: (answer?: Response | Refusal) => void = () => {};
    this.waiting.push({ part, answer: new Promise((done) => (release = done)) });
    return release;
  }

  meet(path: string): Fault['answer'] | undefined {
    const index = this.waiting.findIndex(({ part }) => path.includes(part));
    return index < 0 ? undefined : this.waiting.splice(index, 1)[0]!.answer;
  }
}
