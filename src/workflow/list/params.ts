import type { WorkflowProcess } from '../process';
import type {
  StatusEntry,
  WorkflowInstanceRow,
  WorkflowParams,
  WorkflowTemplateField,
  WorkflowUrls,
} from '../records';
import type { WorkflowUrlTable } from '../urls';

/** What the list of a process gives to each of its tabs. */
export interface IndexListParams {
  process: WorkflowProcess;
  templateId: string;
  urls: WorkflowUrls & { workflow: WorkflowUrlTable };
  userInfo: WorkflowParams['userInfo'];
  /** By template id: its fields. All tabs share them, and hand them on to the screens that they open. */
  dropDownDataMap: Record<string, WorkflowTemplateField[]>;
  title: string;
  index: number;
  tabLabel: string;
  status: StatusEntry['dictValue'];
  statusName: string;
  /** "v1" selects the action protocol. */
  apiVer?: string;
  /** Told the number of all rows with every first page. */
  updateTotal?(count: number): void;
  /** Came with the list itself. */
  type?: string | number;
}

export interface ListQuery {
  searchKey: string;
  status: StatusEntry['dictValue'];
  /** Filters of a single process. */
  [filter: string]: unknown;
}

export interface ListReply {
  list?: (Omit<WorkflowInstanceRow, 'form'> & { form?: WorkflowInstanceRow['form'] | null })[] | null;
  count: number;
}
