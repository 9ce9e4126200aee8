import { Latest, type Failure, type Pending } from '@/base/outcome';
import { Model } from '@/kit/Model';

/** The key of the project's number among the answers about the project. */
export const projectNumber = 'project_xh';

export interface ProjectCheck {
  checked: boolean;
  error?: string;
}

/** The service knows no project of that number. */
export const isUnknown = ({ code }: Failure) => code === -3;

/** Whether the service knows the number of the order's project. */
export class ProjectNumber extends Model {
  result: ProjectCheck = { checked: false };
  private number?: string;
  private readonly latest = new Latest();

  constructor(private readonly ask: (number: string) => Pending<Record<string, string> | null>) {
    super();
  }

  /** A number that is being checked, or was found good, needs no further check. */
  isKnown = (number: string) => number === this.number && (!this.result.checked || !this.result.error);

  /** The user changes the number. */
  forget = () => this.note({ checked: false });

  /** Gives what the service knows of the project. */
  async check(number: string) {
    this.note({ checked: false }, number);
    const reply = await this.latest.run(this.ask(number));
    this.note({ checked: true, error: reply.ok ? undefined : errorOf(reply) }, number);
    return reply;
  }

  private note(result: ProjectCheck, number?: string) {
    this.result = result;
    this.number = number;
    this.changed();
  }

  override dispose() {
    this.latest.abort();
    super.dispose();
  }
}

const errorOf = (reply: Failure) =>
  isUnknown(reply) ? reply.text || '项目序号有误,请重新填写' : '项目序号检测失败';
