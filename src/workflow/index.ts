import { getfileManagerUrl, postImage } from '@/app/files/fileService';
import { fetchHttpData } from './fetchHttpData';
import { getWorkflowToken } from './login';
import { goWorkFlowMoudle, workflowTemplateIdMap } from './modules';

export type { WorkflowLogin, WorkflowUserInfo } from './login';
export type { WorkflowTarget } from './modules';
export type { WorkflowUrlTable } from './urls';

/** The workflow service, on which every approval process runs, and the file service that keeps its attachments. */
export const WorkflowTools = {
  getWorkflowToken,
  fetchHttpData,
  workflowTemplateIdMap,
  goWorkFlowMoudle,
  getfileManagerUrl,
  postImage,
};
