import { TodoMenu, type TodoEntry, type TodoMenuParams } from '@/workflow/parts';

export interface ProcessEntry extends TodoEntry {
  /** The page of the web that it opens, where it has no screen. */
  url?: string;
}

export interface ProcessMenuParams extends TodoMenuParams {
  workflowUndoNum?: number;
}

/** A menu of processes, some of which are pages of the web. */
export abstract class ProcessMenu extends TodoMenu<ProcessEntry, ProcessMenuParams> {
  protected override paramsOf(entry: ProcessEntry) {
    const { workflowUndoNum } = this.params;
    return { ...super.paramsOf(entry), workflowUndoNum, workFlowCountArr: this.state.todos };
  }

  protected override openEntry(entry: ProcessEntry) {
    const { pageName, url, title } = entry;
    if (pageName) super.openEntry(entry);
    // These pages have a bar of their own.
    else this.visit('commonWebPage', { url, pageTitle: title, noNav: true });
  }
}
