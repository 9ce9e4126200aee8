import type { postImage } from '@/base/files/fileService';
import { reportHttpLog } from '@/base/net/report';
import { listOf } from '@/kit/listOf';
import { Toast } from '@/ui/Toast';
import { FormItemType, type FileEntry, type FormItem } from '../fields/FormItem';
import { isHidden, itemInRow } from '../fields/hiding';
import type { FieldValues, WorkflowFile } from '../records';

/** The service, or a copy of it with an upload of its own. */
interface Uploader {
  postImage: typeof postImage;
  submitAllPhotos(attachments: FileEntry[], uploadUrl: string): Promise<FileEntry[]>;
}

/** Uploads at the same time; the results keep the order. Those that are on the service already come back as they are. */
export function submitAllPhotos(
  this: Pick<Uploader, 'postImage'>,
  attachments: FileEntry[],
  uploadUrl: string,
) {
  return Promise.all(listOf<FileEntry>(attachments).map((file) => this.postImage(uploadUrl, file)));
}

/**
 * Uploads what is attached to a form and puts the results into it, so that a second try sends only what failed. False
 * when something did; the user is told what.
 */
export async function checkPhoto(
  this: Uploader,
  blocks: FormItem[][] = [],
  form: FieldValues = {},
  uploadUrl = '',
) {
  let complete = true;
  const upload = async (values: FieldValues, { postLabel = '' }: FormItem, owner = '') => {
    try {
      const files = await this.submitAllPhotos(listOf<FileEntry>(values[postLabel]), uploadUrl);
      values[postLabel] = files;
      const failed = files.findIndex((file) => (file as WorkflowFile).err);
      if (failed < 0) return;
      Toast.show(`${owner}第${failed + 1}项附件上传失败！${(files[failed] as WorkflowFile).err}`);
    } catch (error) {
      Toast.show(`图片上传失败 ${(error as Error).message}`);
    }
    complete = false;
  };
  try {
    for (const item of blocks.flat().filter((one) => !isHidden(one))) {
      if (item.type === FormItemType.files) await upload(form, item);
      if (item.type !== FormItemType.listBox) continue;
      const rows = listOf<FieldValues>(item.content);
      for (const column of (item.listFiled ?? []).filter(({ type }) => type === FormItemType.files)) {
        for (const row of rows.filter((one) => itemInRow(column, one, rows)))
          await upload(row, column, `${item.title ?? ''} `);
      }
    }
    return complete;
  } catch (error) {
    const { message } = error as Error;
    Toast.show(`文件上传失败 ${message}`);
    void reportHttpLog(uploadUrl, -1, '', message);
    return false;
  }
}
