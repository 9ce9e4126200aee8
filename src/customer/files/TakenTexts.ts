import { failure, pending, success, type Outcome, type Pending } from '@/base/outcome';
import { Model } from '@/kit/Model';

/** Whether names, or numbers, are taken by somebody else. Each answer belongs to the text that was asked about. */
export class TakenTexts extends Model {
  private readonly answers = new Map<string, Pending<boolean>>();
  private readonly taken = new Set<string>();

  constructor(
    /** Those of the stored customer: he may keep them. */
    readonly own: string[],
    private readonly asksIfFree: (text: string) => Pending<boolean | null>,
    /** Told of one that is taken. */
    private readonly refusal: (text: string) => string,
  ) {
    super();
  }

  has = (text: string) => this.taken.has(text);

  /** It needs no answer, or has one. */
  isSettled = (text: string) => this.own.includes(text) || this.answers.has(text);

  ask(text: string) {
    const answer = pending(async () => {
      const reply = await this.asksIfFree(text);
      if (!reply.ok) return reply;
      return typeof reply.data === 'boolean' ? success(reply.data) : failure('数据格式错误');
    });
    this.answers.set(text, answer);
    void answer.then((reply) => this.answers.get(text) === answer && this.keep(text, reply));
    return answer;
  }

  private keep(text: string, reply: Outcome<boolean>) {
    if (!reply.ok) this.answers.delete(text);
    else if (reply.data || this.own.includes(text)) this.taken.delete(text);
    else this.taken.add(text);
    this.changed();
  }

  /** Fails for one that is taken. Who has no answer yet is asked. */
  async refuse(text: string): Promise<Outcome<unknown>> {
    if (this.own.includes(text)) return success(null);
    const free = await (this.answers.get(text) ?? this.ask(text));
    return free.ok && !free.data ? failure(this.refusal(text)) : free;
  }

  /** Something was sent that may have changed the answers. */
  forget() {
    this.answers.clear();
  }
}
