import type { PlanFile } from '../records';

/** A shipping plan with its pictures. Whatever else the server sends with it goes back to it. */
export interface PlanAttachmentsRecord {
  planno?: string;
  createTime?: string;
  customerName?: string;
  createByname?: string;
  officeName?: string;
  /** Pictures that came with the plan. */
  associationList?: PlanFile[] | null;
  /** Those of its signed papers. */
  fileList?: PlanFile[] | null;
  /** The user has added or deleted some. */
  hasChanged?: boolean;
  [field: string]: unknown;
}
