import type { FileRef } from '@/base/records';
import type { WorkflowUserInfo } from './login';
import type { WorkflowUrlTable } from './urls';

/** Records of the workflow service. Fields keep its names. */

/** An approver, a copy recipient. Its other members are posted back as they came. */
export interface WorkflowUser {
  username: string;
  [field: string]: any;
}

/** An option of a field: a record with its text, or only the text. */
type WorkflowOption = { text?: string; [field: string]: any } | string;

export type WorkflowFieldType =
  | 'text'
  | 'float'
  | 'number'
  | 'longText'
  | 'multilineText'
  | 'select'
  | 'radio'
  | 'radioComb'
  | 'selectComb'
  | 'address'
  | 'dateRange'
  | 'date'
  | 'datetime'
  | 'selectLayer'
  | 'file'
  | 'attachment'
  | 'listBox'
  | 'grid'
  | 'billNo';

/** Addresses that a field asks when something happens to it. */
type FieldEvents = Partial<
  Record<'onChange' | 'lostFocus' | 'onClick' | 'fromCustomer' | 'fromProject', string>
>;

/** A field of a process template, as an administrator designed it. */
export interface WorkflowTemplateField {
  fieldName?: string;
  /** Stable code of the field, also the key of its addresses in the screen's `urls`. */
  fieldLabel?: string;
  fieldType?: WorkflowFieldType | (string & {});
  /** Key of its value in the form. */
  showColumn: string;
  /** Title of its block; neighbours with one title form a block. */
  dataBlock?: string;
  /** A hint, or the placeholder. */
  textTips?: string;
  /** 1 = required. */
  mustHaveValue?: number | string;
  fieldMaxLen?: number | string | null;
  /** Options, a default text, or the columns of a list box. */
  fieldOptionalValue?: any;
  /** Where the options come from. */
  fieldExternalValue?: string | null;
  event?: FieldEvents | null;
  /** The member of an option that is shown; "text" where left out. */
  labelName?: string;
  /** 0 shown and posted, 1 posted only, 3 only in the approval log, 4 shown only. */
  showOrHide?: number;
  /** 1 = read-only. */
  onlyRead?: number;
  /** 0 = the value is kept from this user. */
  showContent?: number;
  itemValue?: string;
  gridIconMap?: Record<string, any>;
  /** A list box that starts without a row. */
  notInitDefault?: boolean | number;
  [setting: string]: any;
}

/** A node of a process, in pre-checks and in the rows of lists. */
export interface WorkflowNode {
  /** The remainder by 100 is 1 at the applicant's own node. */
  nodeId?: number;
  nodeName?: string;
  nodeType?: number;
  checkUserList?: WorkflowUser[] | null;
  checkUserExternalUrl?: string;
  ccUserList?: WorkflowUser[] | null;
  ccUserExternalUrl?: string;
  subformFields?: WorkflowTemplateField[];
  /** "candidate": all approvers are taken and can't be changed. */
  checkMode?: string;
  agreeRemarkRequire?: number;
  refuseRemarkRequire?: number;
  ccRequire?: number;
  [field: string]: any;
}

/** What the acting user can decide at a node. */
export interface PreCheckResult {
  currentNode?: WorkflowNode;
  nextNodeList?: WorkflowNode[];
  returnNodeList?: WorkflowNode[];
  resultList?: string[];
}

export type OperateCode = 'check' | 'edit' | 'takeBack' | 'cancel' | 'urging' | 'transfer' | 'comment';

/** The values of an application: these of the service, and one per template field under its `showColumn`. */
export interface InstanceForm {
  id?: number | string;
  /** 4 = cancelled. */
  status?: number;
  stateName?: string;
  billNo?: string;
  applyUser?: WorkflowOption;
  applyDept?: string;
  [showColumn: string]: any;
}

/** An application in a list, or its detail. */
export interface WorkflowInstanceRow {
  form?: InstanceForm;
  currentNode?: WorkflowNode | null;
  operateList?: OperateCode[];
  type?: string | number;
  [field: string]: any;
}

/** One tab of a list. */
export interface StatusEntry {
  dictName: string;
  dictValue: string | number;
}

/** The values of a list box as the service keeps them. */
export interface ListBoxValue {
  header: { headerName: string; field: string }[];
  data: Record<string, any>[];
}

/** One step of an application's history. */
export interface TaskHistoryEntry {
  taskName?: string;
  fromNodeId?: number | string;
  fromNodeName?: string;
  createUser?: string;
  createTime?: string;
  useTime?: string;
  result?: string;
  remark?: string;
  ccUserList?: WorkflowUser[] | WorkflowUser | null;
  toNodeName?: string;
  nextUserList?: WorkflowUser[];
  toNodeList?: { toNodeName?: string; nextUserList?: WorkflowUser[] }[];
  subformData?: Record<string, any> | null;
  subformFields?: WorkflowTemplateField[];
}

/** The endpoint table of a module that runs on the workflow service; forms add an entry per remote field. */
export interface WorkflowUrls {
  main?: string;
  workflow?: WorkflowUrlTable;
  [field: string]: any;
}

/** What the list, the form, the approval and the detail of a process hand to each other. */
export interface WorkflowParams {
  templateId?: string;
  title?: string;
  urls?: WorkflowUrls;
  userInfo?: WorkflowUserInfo & { statusArr?: StatusEntry[] };
  /** By template id: its fields, freshly loaded. */
  dropDownDataMap?: Record<string, WorkflowTemplateField[]>;
  rowData?: WorkflowInstanceRow;
  /** The application's id; empty for a new one. */
  apply_id?: number | string;
  nodeId?: number | string | null;
  /** "v1" selects the action protocol. */
  apiVer?: string;
  extraInfo?: any;
  /** Called after something was saved or decided. */
  callback?: () => void;
}

export type WorkflowFile = Partial<FileRef> & { err?: string };
