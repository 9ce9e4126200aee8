import { getfileManagerUrl, postImage } from '@/base/files/fileService';
import { failure, success, type Outcome } from '@/base/outcome';
import type { FilledRow, Row } from '@/ui/form/rows';
import type { MediaItem } from '@/ui/media/mediaItem';

export interface CrmFields {
  crmChangeImageList: MediaItem[];
}

/** Brings a file to the file service. */
export async function storeOnService(file: MediaItem, position: number): Promise<Outcome<MediaItem>> {
  const stored = await postImage(getfileManagerUrl().upload, file);
  const reason = typeof stored === 'object' && 'err' in stored && stored.err;
  return reason ? failure(`第${position + 1}项附件上传失败！${reason}`) : success(stored);
}

/** Screenshots of what was changed in the customer system. The file service keeps them. */
export const crmPictures = (words: FilledRow = {}): Row<CrmFields>[] => [
  {
    kind: 'files',
    title: 'CRM变更截图',
    field: 'crmChangeImageList',
    required: false,
    max: 5,
    store: storeOnService,
    picker: { fileType: 'all', label: 'downloadUrl', fileNameLable: 'originalFilename', hideAddText: true },
    ...words,
  },
];
