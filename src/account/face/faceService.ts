import { filePart } from '@/base/files/filePart';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import type { FileRef } from '@/base/records';
import { settings } from '@/base/settings';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { readMainToken } from '@/base/tools/tokens';
import { openApi } from '@/kit/Api';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** Names this phone to the face service. */
    mutdid: string;
  }
}

/** Whether a face is asked for. The platform sends its answers as 0 and 1. */
interface FaceNeed {
  needCompareFace?: number;
  isInnerUser?: number;
  isHasImage?: number;
}

interface Comparison {
  result?: number;
  message?: string;
}

async function deviceId() {
  const known = await getAsyncStorage('mutdid');
  if (isDataValid(known)) return known;
  const id = await new Promise<string>((done) => PluginList.getUtdId(done));
  const phone = await getAsyncStorage('phone');
  PluginList.eventCountWithAttributes('mutdid', { mutdid: `${phone || 'error'}-${id || 'error'}` });
  // What stands for a missing id must not become this phone's own.
  if (!id) return 'defaultid';
  await setStorage('mutdid', id);
  return id;
}

/** The calls about the face of one user. Without a token it is the one who is logged in. */
export async function faceService(givenToken?: string) {
  const token = givenToken || (await readMainToken());
  const header = { token };
  const identity = { token, deviceId: await deviceId() };
  const service = `${settings.faceUrl}/faceBody`;
  return {
    need: () =>
      openApi.get<FaceNeed | null>(`${settings.platformUrl}/api/user/isNeedCompareFace`, identity, {
        header,
      }),
    compare: (isInner: boolean, photo: string) =>
      openApi.form<Comparison | null>(
        `${service}/${isInner ? 'compareFaceInner' : 'compareFaceOuter'}`,
        { file: filePart(photo) },
        { query: identity },
      ),
    register: (image: Partial<FileRef>) =>
      openApi.post(`${service}/uploadFaceImageOuter`, { data: { image } }, { query: identity, header }),
  };
}

export type FaceService = Awaited<ReturnType<typeof faceService>>;
