import { backends } from '@/base/backends';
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
}

export const tokenKeyOf = ({ backend = 'workflow' }: WorkflowProcess) => backends[backend].key;
