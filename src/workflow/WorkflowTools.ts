import { getfileManagerUrl, postImage } from '@/base/files/fileService';
import { settings } from '@/base/settings';
import { getCheckNode } from './checkNode';
import { fetchHttpData } from './fetchHttpData';
import { checkEmptyData, checkFieldValue } from './form/checks';
import { getDynamicFields } from './form/dynamicFields';
import { formatValueStr, getFormData } from './form/formData';
import { checkPhoto, submitAllPhotos } from './form/uploads';
import { getWorkflowToken, mainUrl } from './login';
import { goWorkFlowMoudle, workflowTemplateIdMap } from './modules';

/**
 * The workflow service, on which every approval process runs, and the file service that keeps its attachments. A
 * process whose files go another way takes a copy with a `postImage` of its own.
 */
export const WorkflowTools = {
  /** The base of the last login. */
  get mainUrl() {
    return mainUrl();
  },
  fileManagerHost: settings.fileUrl,
  /** Why fields could not be loaded for the service's own caller; a form has an `error` of its own. */
  error: null as string | null,

  getWorkflowToken,
  fetchHttpData,
  getCheckNode,

  getFormData,
  formatValueStr,
  checkFieldValue,
  checkEmptyData,
  getDynamicFields,

  getfileManagerUrl,
  postImage,
  submitAllPhotos,
  checkPhoto,

  workflowTemplateIdMap,
  goWorkFlowMoudle,
};
