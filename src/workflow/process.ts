import { backends, type Backend } from '@/base/backends';
import type { WorkflowUrlTable } from './urls';

/** What the screens of a process have to know of it, stated once. */
export interface WorkflowProcess {
  /** Template and title serve where the caller names none. */
  templateId: string;
  title: string;
  /** Where its list comes from. */
  list: keyof WorkflowUrlTable;
  /** Whose token its screens log in for and send: that of the workflow service, unless the process has its own. */
  backend?: 'workflow' | 'loadSample';
  /** Routes. Those that are not built yet say so when they are opened. */
  form: string;
  approval: string;
  detail: string;
  /** Its login names no template. */
  logsInWithoutTemplate?: true;
  /** Whom "转交" offers: those who can decide at the step. Without it the whole address book. */
  transfer?: 'step';
  /** Where the copies of its files lie below the download folder, if not among those of all processes. */
  folder?: string;
}

export const tokenKeyOf = ({ backend = 'workflow' }: Pick<WorkflowProcess, 'backend'> = {}) =>
  backends[backend].key;

/** The workflow service, called with the token of the process. */
export const serviceOf = (process?: WorkflowProcess): Backend => ({
  ...backends.workflow,
  key: tokenKeyOf(process),
});
