import { withQuery } from '@/base/net/address';
import { success, type Outcome } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { storeFile } from '@/base/tools/uploads';
import { listOf } from '@/kit/listOf';
import { mediaIcon } from '@/ui/media/mediaItem';
import type { PlanFile } from '../records';

export const idOf = (file: PlanFile) => (typeof file === 'string' ? file : file.fileId);

/** Those of `files` that are not among the known ones. */
export const missingIn = (known: PlanFile[], files?: PlanFile[] | null) =>
  listOf(files).filter((file) => !known.some((one) => idOf(one) === idOf(file)));

/** Files as they are shown: the server keeps only their ids. */
export const shownFiles = (files: PlanFile[] | null | undefined, viewfile = ''): PlanFile[] =>
  (files || []).map((file) => {
    if (typeof file === 'string') return file;
    const { uri, fileId } = file;
    return { ...file, uri: uri || (fileId ? withQuery(viewfile, { fileId }) : '') };
  });

export const isPicture = (file: PlanFile) => mediaIcon(file, { fileNameLable: 'originalFilename' }) === 'png';

/** Brings a picked picture to the server. What is there already stays as it is. */
export async function sendFile(url = '', file: PlanFile): Promise<Outcome<PlanFile>> {
  if (typeof file === 'string' || file.fileId) return success(file);
  return storeFile(url, file.uri ?? '', '', {
    returnObj: true,
    params: { bucket: 'public', app: 'Brenmark' },
  });
}

/** The same for a picture that is shown at once. Undefined when it did not arrive. */
export async function uploadFile(file: PlanFile, { uploadfileurl, viewfile }: Urls) {
  const sent = await sendFile(uploadfileurl, file);
  return sent.ok ? shownFiles([sent.data], viewfile)[0] : undefined;
}

/** Files as the server keeps them. */
export const storedFiles = (files: PlanFile[]) =>
  files.map((file) => (typeof file === 'string' ? file : { ...file, uri: null }));
