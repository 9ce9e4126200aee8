import type {
  FieldValues,
  InstanceForm,
  WorkflowNode,
  WorkflowTemplateField,
  WorkflowUser,
} from '../../src/workflow/records.ts';
import type { Answer } from '../service.ts';
import type { World } from '../world.ts';

/** A step of a process. The first one is the applicant's, the last one has no `next` and ends it. */
export interface Step extends WorkflowNode {
  nodeId: number;
  nodeName: string;
  /** Where an approval can lead, and where a refusal. */
  next: number[];
  back: number[];
  resultList: string[];
  /** Its refusal is a way on like any other: it needs no reason, and nothing is sent back. */
  refusalLeadsOn?: true;
}

/** What somebody decides at a step. */
export interface Decision {
  result: string;
  remark?: string;
  to?: WorkflowNode;
  ccUserList?: WorkflowUser[] | null;
  subformData?: Record<string, unknown>;
}

/** What is filled in, whatever fields the process has. */
export type Filled = InstanceForm & FieldValues;

/** An application that the demo starts with, and how far it has come. */
export interface Sample {
  form: Filled;
  by: WorkflowUser;
  decisions: { by: WorkflowUser; decision: Decision }[];
  cancelled?: boolean;
}

/** A process as an administrator designed it, and what it starts with. */
export interface Design {
  fields: WorkflowTemplateField[];
  steps: Step[];
  samples: Sample[];
}

/** What a process doesn't take in the body of a call, which it knows by the last part of its address. */
export type WrongBody = (call: string, body: any) => string | false | undefined;

/** A process of the demo. What happens to its applications is done by `Applications`. */
export interface Process {
  templateId: number;
  /** Begins its application numbers. */
  code: string;
  /** Where its list is, if it has an address of its own. */
  listPath?: string;
  /** `base` is the address of the workflow service. */
  design(base: string, world: World): Design;
  /** What the service itself fills in when an application is saved. */
  completes?(form: Filled): Partial<Filled> | undefined;
  /** Where the service itself sends what the applicant has saved. Without it he does so on an approval of his own. */
  sendsOn?(form: Filled): WorkflowNode;
  /** What it keeps of a decision among the values of the application. */
  keeps?(nodeId: number, decision: Decision): Partial<Filled> | false;
  wrong?: WrongBody;
  /** Why an application can't begin beside those that are in force. */
  refuses?(form: Filled, others: Filled[]): string | false;
  /** Where its fields and steps find their options. `inForce` gives its applications, but for those that were cancelled. */
  answers?(world: World, inForce: () => Filled[]): Record<string, Answer>;
}
