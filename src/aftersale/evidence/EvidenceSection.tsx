import { getFileExtensionByPath } from '@/base/files/localPath';
import { withPath } from '@/base/net/address';
import { success, type Outcome } from '@/base/outcome';
import { storeFile, type Uploadable } from '@/base/tools/uploads';
import type { Busy } from '@/kit/Busy';
import type { Form } from '@/kit/Form';
import type { Row } from '@/ui/form/rows';
import { EvidenceVideo } from '@/ui/media/video/EvidenceVideo';
import type { Evidence, EvidenceSettings } from './evidence';
import { storeAttachment } from './storeAttachment';

interface Host {
  settings: EvidenceSettings;
  form(): Pick<Form<Evidence>, 'values' | 'set'>;
  /** Where files go. They need no token. */
  upload(): string;
  busy: Busy;
}

const noPhotos = '请上传举证图片!';

const isStored = (file: Uploadable) => typeof file === 'string' && file.startsWith('http');

/**
 * The photos and the video of a form: two of its rows, and their way to the server. A form brings the photos there by
 * itself and the video with `upload: this.evidence.postVideo`. What has arrived is not sent again.
 */
export class EvidenceSection {
  constructor(private readonly host: Host) {}

  rows(): Row<Evidence>[] {
    const { settings, form } = this.host;
    const { photos, video, locked } = settings;
    const { values } = form();
    return [
      {
        kind: 'files',
        field: 'zl_image',
        ...photos,
        hint: '无',
        missing: noPhotos,
        filled: photos.required === false || values.zl_image.length > 0,
        locked,
        store: this.postPhoto,
      },
      {
        kind: 'own',
        field: 'videoUri',
        // The form asks nobody for what is locked, but can't do without a photo either.
        missing: locked && !values.zl_image.length && noPhotos,
        render: () =>
          video && (
            <EvidenceVideo
              {...video}
              evidence={values}
              locked={locked}
              change={(chosen) => form().set(chosen)}
            />
          ),
      },
    ];
  }

  private postPhoto = async (photo: Uploadable) => {
    if (isStored(photo)) return success(photo);
    this.host.busy.show('图片上传中..');
    return storeFile(this.host.upload(), photo);
  };

  postVideo = async (): Promise<Outcome<unknown>> => {
    const { form, upload, busy } = this.host;
    const { videoUri } = form().values;
    if (!videoUri || isStored(videoUri)) return success(videoUri);
    busy.show('视频上传中..');
    const address = withPath(upload(), { suffix: getFileExtensionByPath(videoUri) });
    const sent = await storeAttachment(address, videoUri);
    if (sent.ok) form().set({ videoUri: String(sent.data) });
    return sent;
  };
}
