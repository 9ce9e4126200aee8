import type { MenuItem, TodoCount } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { WorkflowTools } from '@/workflow';

/** What waits for the user in his modules. */
export interface ModuleCounts {
  /** Unread notices. */
  tips: number;
  fundTips: number;
  /** New messages of the project cooperation. */
  unread: number | string;
  todos: TodoCount[];
}

/** How much waits in the approval processes that belong to a module. */
function todoCount({ label, workflow }: MenuItem, todos: TodoCount[]) {
  const templates = [...(WorkflowTools.workflowTemplateIdMap[label] ?? []), ...listOf(workflow?.templateId)];
  return todos
    .filter(({ templateId }) => templates.some((id) => Number(id) === Number(templateId)))
    .reduce((sum, { count }) => sum + Number(count), 0);
}

export const allTodos = (modules: MenuItem[], todos: TodoCount[]) =>
  modules.reduce((sum, module) => sum + todoCount(module, todos), 0);

/** The modules with a count of their own beside that of their processes. */
const ownCounts: Record<string, 'tips' | 'fundTips' | 'unread'> = {
  qvzknotic: 'tips',
  fundMngIndex: 'fundTips',
  project_bid: 'unread',
};

/** The counts at the corner of a module. */
export function marksOf(module: MenuItem, counts: ModuleCounts) {
  const own = ownCounts[module.label];
  return [own ? Number(counts[own]) : 0, todoCount(module, counts.todos)].filter((count) => count > 0);
}

/** These show on their own what waits in the processes behind them. */
const menusOfProcesses = ['cooperateCompany', 'engBackendData'];

/** What a module is told when it opens. */
export const countsFor = (module: MenuItem, todos: TodoCount[]) => ({
  workFlowCountArr: menusOfProcesses.includes(module.label) ? todos : [],
  workflowUndoNum: todoCount(module, todos),
});
