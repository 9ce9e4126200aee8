import type { FileRef } from '@/base/records';
import type { WorkflowUserInfo } from './login';
import type { WorkflowUrlTable } from './urls';

/** Records of the workflow service. Fields keep its names. */

/** An approver, a copy recipient. Whatever else the service says of him is posted back as it came. */
export interface WorkflowUser {
  username: string;
  userId?: string;
  phone?: string;
  dept?: string;
}

/** Values by the keys of their fields. */
export type FieldValues = Record<string, unknown>;

/** An option as a field keeps it. A process names what else its own options bring. */
export interface Choice {
  id?: string | number;
  text?: string;
  /** What the user typed to it. */
  extra?: { value?: string };
  /** In a tree: what was chosen below it. */
  children?: Choice;
}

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
export interface FieldEvents {
  onChange?: string;
  lostFocus?: string;
  onClick?: string;
  fromCustomer?: string;
  fromProject?: string;
  /** Those of a single process. */
  [event: string]: string | undefined;
}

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
  fieldOptionalValue?: unknown;
  /** Where the options come from. */
  fieldExternalValue?: string | null;
  /** The same, for a field that turns their pages itself. */
  url?: string | null;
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
  /** In a grid, by the entry's place from 1: its glyph. */
  gridIconMap?: Record<string, string>;
  /** A list box that starts without a row. */
  notInitDefault?: boolean | number;
  /** Of a field that the service brings for a single row: the class of attributes that it stands for. */
  fieldId?: string | number;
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
}

/** What the acting user can decide at a node. */
export interface PreCheckResult {
  currentNode?: WorkflowNode | null;
  nextNodeList?: WorkflowNode[];
  returnNodeList?: WorkflowNode[];
  resultList?: string[];
}

export type OperateCode = 'check' | 'edit' | 'takeBack' | 'cancel' | 'urging' | 'transfer' | 'comment';

/**
 * The values of an application that every process has. A process extends it by those fields of its template that its
 * screens name, also the columns of its list boxes; every one may be missing:
 *
 *     interface Payment extends InstanceForm {
 *       wfReceiveWay?: Choice;
 *       lbPayments?: ListBoxValue<{ lbAmount?: string }>;
 *     }
 */
export interface InstanceForm {
  id?: number | string;
  /** 4 = cancelled. */
  status?: number;
  stateName?: string;
  billNo?: string;
  createUser?: string;
  createTime?: string;
  applyUser?: Choice | string;
  applyDept?: string;
  applyUserPhone?: string;
  /** Right after it was saved: where it waits. */
  currentNodeId?: number;
}

/** An application in a list, or its detail. */
export interface WorkflowInstanceRow<Form = InstanceForm> {
  form?: Form;
  currentNode?: WorkflowNode | null;
  operateList?: OperateCode[];
  /** Its kind, where the process has several: the value of the field "wf_type". */
  type?: unknown;
  /** What was filled in at one step, where a row stands for that. */
  subformFields?: WorkflowTemplateField[];
  subformData?: FieldValues;
}

/** One tab of a list. */
export interface StatusEntry {
  dictName: string;
  dictValue: string | number;
}

/** The values of a list box as the service keeps them. */
export interface ListBoxValue<Row = FieldValues> {
  header: { headerName: string; field: string }[];
  data: Row[];
}

type RowOf<Value> = NonNullable<Value> extends ListBoxValue<infer Row> ? Row : never;

type Merged<Types> = (Types extends unknown ? (type: Types) => void : never) extends (all: infer All) => void
  ? All
  : never;

/** One row of a list box, with the columns of all list boxes of the form. Without a form it may have any. */
export type BoxRow<Form = FieldValues> = string extends keyof Form
  ? FieldValues
  : Partial<Merged<{ [Key in keyof Form]-?: RowOf<Form[Key]> }[keyof Form]>>;

/** The keys of a form and of the columns of its list boxes. */
export type FieldKey<Form = FieldValues> = Extract<keyof Form | keyof BoxRow<Form>, string>;

/** While a form is filled in: the rows of its list boxes, by the box's key. */
export type ListBoxInfo<Form = FieldValues> = string extends keyof Form
  ? Record<string, FieldValues[]>
  : { [Key in keyof Form as [RowOf<Form[Key]>] extends [never] ? never : Key]?: RowOf<Form[Key]>[] };

/** One step of an application's history. */
export interface TaskHistoryEntry {
  taskName?: string | null;
  fromNodeId?: number | string;
  fromNodeName?: string;
  createUser?: string | null;
  createTime?: string;
  useTime?: string;
  result?: string;
  remark?: string;
  ccUserList?: WorkflowUser[] | WorkflowUser | null;
  toNodeName?: string;
  nextUserList?: WorkflowUser[];
  toNodeList?: { toNodeName?: string; nextUserList?: WorkflowUser[] }[];
  subformData?: FieldValues | null;
  subformFields?: WorkflowTemplateField[];
}

/**
 * The endpoint table of a module that runs on the workflow service. Forms add the addresses of remote fields, under
 * their `fieldLabel`, and their events, under that name followed by "event".
 */
export interface WorkflowUrls {
  main?: string;
  workflow?: WorkflowUrlTable;
  [field: string]: string | FieldEvents | null | undefined;
}

/** What a list tells a screen beside the row. */
export interface ExtraInfo {
  title?: string;
  /** Takes what the screen edits. */
  url?: string;
  [more: string]: unknown;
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
  extraInfo?: ExtraInfo;
  /** Called after something was saved or decided. */
  callback?: () => void;
}

export type WorkflowFile = Partial<FileRef> & { err?: string };
