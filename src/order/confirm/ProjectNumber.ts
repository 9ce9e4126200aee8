import { Latest, type Failure, type Pending } from '@/base/outcome';
import { Model } from '@/kit/Model';

/** The key of the project's number among the answers about the project. */
export const projectNumber = 'project_xh';

/** What is known of a project, by the keys of the questions about it. */
export type ProjectAnswers = Record<string, string>;

export interface ProjectCheck {
  checked: boolean;
  error?: string;
  /** The service did not answer, which says nothing of the number. */
  isOpen?: boolean;
}

/** Whether the service knows the number of the order's project. */
export class ProjectNumber extends Model {
  result: ProjectCheck = { checked: false };
  /** What came with the number. */
  private brought: ProjectAnswers = {};
  private number?: string;
  private readonly latest = new Latest();

  constructor(private readonly ask: (number: string) => Pending<ProjectAnswers | null>) {
    super();
  }

  /** A number that is being checked, or was found good, needs no further check. */
  isKnown = (number: string) => number === this.number && (!this.result.checked || !this.result.error);

  /** An order comes with its project. */
  begin(answers: ProjectAnswers) {
    this.brought = answers[projectNumber] ? answers : {};
  }

  /** The user changes the number. What came with it goes, unless he has changed that. */
  change(number: string, answers: ProjectAnswers): ProjectAnswers {
    const kept = Object.entries(answers).map(([label, value]) => [
      label,
      value === this.brought[label] ? '' : value,
    ]);
    this.brought = {};
    this.note({ checked: false });
    return { ...Object.fromEntries(kept), [projectNumber]: number };
  }

  /** Gives what the service knows of the project; nothing where the user has changed the number meanwhile. */
  async check(number: string) {
    this.note({ checked: false }, number);
    const reply = await this.latest.wait(this.ask(number));
    if (!reply || number !== this.number) return undefined;
    if (reply.ok) this.brought = reply.data ?? {};
    this.note({ checked: true, ...(!reply.ok && problemOf(reply)) }, number);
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

const problemOf = ({ code, text }: Failure) =>
  code === -3 ? { error: text || '项目序号有误,请重新填写' } : { error: '项目序号检测失败', isOpen: true };
