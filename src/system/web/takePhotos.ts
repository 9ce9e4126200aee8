import { getfileManagerUrl } from '@/base/files/fileService';
import { postImageList } from '@/base/tools/uploads';
import { ImagePicker, openCamera, type PickedPicture } from '@/ui/media/ImagePicker';
import type { Command } from './PageHost';

/** Takes photos, or picks them from the album, and uploads them. A user who changes his mind gives no answer. */
export const takePhotos: Command = ({ album, count, bucketApp, token }, page) => {
  const answer = (files: unknown) => page.answer('takeCameraPhoto', files);
  const upload = async (pictures: PickedPicture[]) => {
    const app = bucketApp ? 'Brenmark' : 'Workflow';
    const sent = await page.during(
      postImageList(getfileManagerUrl().upload, pictures, { app, token }),
      '上传中...',
    );
    if (!sent.ok) page.tell(`上传失败！${sent.text}`);
    answer(sent.ok ? sent.data : []);
  };
  const failed = (text: string) => {
    page.tell(text);
    answer(null);
  };
  const options = { minimumCompressSize: 800, quality: 90 };
  if (!album) return openCamera(options, upload, () => failed('拍照取消'));
  ImagePicker.showImagePicker({ ...options, imageCount: Number(count) || 30 }, upload, failed);
};
