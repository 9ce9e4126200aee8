import { listOf } from '@/kit/listOf';
import { idOf } from '../plans/planFiles';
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
  [field: string]: unknown;
}

const idsOf = (files?: PlanFile[] | null) => listOf(files).map(idOf).join();

/** Whether the server has the papers of a plan as the user left them. A new picture gets its id from the server. */
export const hasArrived = ({ fileList }: PlanAttachmentsRecord, onServer: PlanAttachmentsRecord) =>
  !listOf(fileList).some((file) => typeof file === 'object' && !file.fileId) &&
  idsOf(fileList) === idsOf(onServer.fileList);
