import { withQuery } from '@/base/net/address';
import { postImage } from '@/base/tools/uploads';
import type { Urls } from '@/base/records';
import { mediaIcon } from '@/ui/media/mediaItem';
import type { PlanFile } from '../records';

/** Files as they are shown: the server keeps only their ids. */
export const shownFiles = (files: PlanFile[] | null | undefined, viewfile = ''): PlanFile[] =>
  (files ?? []).map((file) => {
    if (typeof file === 'string') return file;
    const { uri, fileId } = file;
    return { ...file, uri: uri || (fileId ? withQuery(viewfile, { fileId }) : '') };
  });

export const isPicture = (file: PlanFile) => mediaIcon(file, { fileNameLable: 'originalFilename' }) === 'png';

/** Uploads a picked picture. What is on the server already stays as it is. */
export async function uploadFile(file: PlanFile, { uploadfileurl = '', viewfile }: Urls): Promise<PlanFile | undefined> {
  if (typeof file === 'string' || file.fileId) return file;
  const sent = await postImage(uploadfileurl, file.uri, '', {
    returnObj: true,
    params: { bucket: 'public', app: 'Brenmark' },
  });
  return sent.ok && sent.data ? shownFiles([sent.data], viewfile)[0] : undefined;
}

/** Files as the server keeps them. */
export const storedFiles = (files: PlanFile[]) =>
  files.map((file) => (typeof file === 'string' ? file : { ...file, uri: null }));
