import type { TodoCount } from '@/base/records';
import type { MenuEntry } from '@/ui/menu/MenuEntry';
import { MenuListScreen } from '@/ui/screen/MenuListScreen';

export interface ProcessEntry extends MenuEntry {
  /** The workflow templates whose to-dos it counts. */
  templates?: number[];
  /** The page of the web that it opens, where it has no screen. */
  url?: string;
}

export interface ProcessMenuParams {
  /** What waits for the user in all processes. */
  workFlowCountArr?: TodoCount[];
  workflowUndoNum?: number;
}

/** A menu of processes, each with what waits there for the user. */
export abstract class ProcessMenu extends MenuListScreen<
  ProcessEntry,
  ProcessMenuParams,
  { todos: TodoCount[] }
> {
  override state = { todos: this.params.workFlowCountArr ?? [] };

  protected override opened() {
    this.listen('workFlowTodoNumRefresh', (todos) => this.setState({ todos }));
  }

  protected override countOf({ templates = [] }: ProcessEntry) {
    return this.state.todos
      .filter(({ templateId }) => templates.includes(Number(templateId)))
      .reduce((sum, { count }) => sum + Number(count ?? 0), 0);
  }

  protected override paramsOf(entry: ProcessEntry) {
    const { workflowUndoNum } = this.params;
    return { ...super.paramsOf(entry), workflowUndoNum, workFlowCountArr: this.state.todos };
  }

  protected override openEntry(entry: ProcessEntry) {
    const { pageName, url, title } = entry;
    if (pageName) super.openEntry(entry);
    // These pages have a bar of their own.
    else this.push('commonWebPage', { url, pageTitle: title, noNav: true });
  }
}
