import { filePart } from '@/base/files/filePart';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { withQuery } from '@/base/net/address';
import { outcomeOf } from '@/base/outcome';
import type { FileRef } from '@/base/records';
import { settings } from '@/base/settings';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { get, post, postForm } from '@/base/tools/requests';
import { readMainToken } from '@/base/tools/tokens';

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
  const identity = { token, deviceId: await deviceId() };
  const address = (url: string) => withQuery(url, identity);
  const service = `${settings.faceUrl}/faceBody`;
  return {
    need: () =>
      outcomeOf<FaceNeed | null>((done, fail) =>
        get(address(`${settings.platformUrl}/api/user/isNeedCompareFace`), done, fail, { token }),
      ),
    compare: (isInner: boolean, photo: string) =>
      outcomeOf<Comparison | null>((done, fail) => {
        const url = `${service}/${isInner ? 'compareFaceInner' : 'compareFaceOuter'}`;
        postForm(address(url), { file: filePart(photo) }, done, fail);
      }),
    register: (image: Partial<FileRef>) =>
      outcomeOf<unknown>((done, fail) =>
        post(address(`${service}/uploadFaceImageOuter`), { data: { image } }, done, fail, { token }),
      ),
  };
}

export type FaceService = Awaited<ReturnType<typeof faceService>>;
