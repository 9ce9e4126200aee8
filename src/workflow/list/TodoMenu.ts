import type { TodoCount } from '@/base/records';
import type { MenuEntry } from '@/ui/menu/MenuEntry';
import { MenuListScreen } from '@/ui/screen/MenuListScreen';

export interface TodoEntry extends MenuEntry {
  /** The templates whose to-dos it counts. */
  templates?: number[];
}

export interface TodoMenuParams {
  /** What waits for the user in all processes. */
  workFlowCountArr?: TodoCount[];
}

/** A menu of processes, each with what waits there for the user. */
export abstract class TodoMenu<
  Entry extends TodoEntry = TodoEntry,
  Params extends TodoMenuParams = TodoMenuParams,
> extends MenuListScreen<Entry, Params, { todos: TodoCount[] }> {
  override state = { todos: this.params.workFlowCountArr ?? [] };

  protected override opened() {
    this.listen('workFlowTodoNumRefresh', (todos) => this.setState({ todos }));
  }

  protected override countOf({ templates = [] }: Entry) {
    return this.state.todos
      .filter(({ templateId }) => templates.includes(Number(templateId)))
      .reduce((sum, { count }) => sum + Number(count ?? 0), 0);
  }
}
