/*
 * Tests the popup by itself, with a camera that always delivers the same photo and a backend whose
 * replies are set per test. `ask` opens it for a given answer of the platform and returns a mock
 * that collects the results. The tests compare the whole list of calls, since a 1 may come several
 * times before the 0.
 */
import { act, render, screen } from '@testing-library/react';
import { launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { createRef } from 'react';
import { disk } from '@/base/files/disk';
import { PluginList } from '@/base/native/PluginList';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { LayerHost } from '@/ui/overlay/LayerHost';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import { FacadePopup } from './FacadePopup';

// Jest lifts this above the imports, so the popup's code gets the mocked camera as well.
jest.mock('expo-image-picker');

/**
 * The upload reads this path, so `beforeEach` writes a file there. Its content "face" has 4 bytes,
 * which fits `fileSize`.
 */
const photo = { uri: '/documents/face.jpg', mimeType: 'image/jpeg', fileSize: 4, width: 3, height: 4 };

/** Asks about a user of whom the platform says this. */
async function ask(need: object) {
  const popup = createRef<FacadePopup>();
  const answered = jest.fn();
  render(
    <LayerHost>
      <FacadePopup ref={popup} />
    </LayerHost>,
  );
  // Has to be prepared before `show`, which asks at once.
  backend.faults.answer('isNeedCompareFace', replyWith(need));
  // The token is handed to `show` and not stored, as in a login that is still going on.
  const token = backend.world.login(backend.world.people[1]!);
  await act(async () => popup.current!.show({ token }, answered));
  return answered;
}

beforeEach(async () => {
  await disk.write(photo.uri, 'face');
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.mocked(launchCameraAsync).mockResolvedValue({ canceled: false, assets: [photo] } as never);
});
afterEach(() => jest.restoreAllMocks());

test('a user from outside registers his face first; a photo that did not arrive registers nothing', async () => {
  const answered = await ask({ needCompareFace: 1, isInnerUser: 0, isHasImage: 0 });
  await tap('勾选即同意');
  backend.faults.answer('/api/file/upload', refuse('空间不足'));
  await tap('注册人脸');
  await see('人脸注册失败：空间不足');
  expect(answered.mock.calls).toEqual([[1]]);
  // The upload was refused, so the second step, registering, must not have been tried.
  expect(callsTo('uploadFaceImageOuter')).toEqual([]);

  await press('注册人脸');
  await see('人脸注册成功');
  expect((await callsTo('uploadFaceImageOuter')[0]!.json()).data.image).toEqual({
    fileId: expect.any(String),
    originalFilename: 'face.jpg',
    fileSize: 4,
  });
  expect(screen.queryByText('注册人脸')).toBeNull();
  await press('立即拍照');
  await see(/人脸比对失败/);
  await press('立即拍照');
  await seeNot('勾选即同意');
  // One 1 for the refused upload, one for the first comparison, which fails, and the 0 for the
  // second. Registering in between adds nothing.
  expect(answered.mock.calls).toEqual([[1], [1], [0]]);
});

test('who will not show his face is logged out', async () => {
  // A login in the storage, so that the end of the test can show that declining clears it.
  await setStorage('token', 'u2.1');
  const answered = await ask({ needCompareFace: 1, isInnerUser: 0, isHasImage: 1 });
  await see('更新人脸');
  await tap('否');
  await seeNot('更新人脸');
  // `leave` gives the only 1: with a given token the popup does not follow the stored login.
  expect(answered.mock.calls).toEqual([[1]]);
  expect(await getAsyncStorage('token')).toBeNull();
});

test('a phone without an identifier asks under a common one and does not keep it', async () => {
  // Only the first question meets an empty identifier. The second gets a real one, which is then
  // stored and sent.
  jest.spyOn(PluginList, 'getUtdId').mockImplementationOnce((done) => done(''));
  expect(await ask({ needCompareFace: 0 })).toHaveBeenCalledWith(0);
  expect(await getAsyncStorage('mutdid')).toBeNull();
  await ask({ needCompareFace: 0 });
  const ids = callsTo('isNeedCompareFace').map(({ url }) => new URL(url).searchParams.get('deviceId'));
  expect(ids).toEqual(['defaultid', await getAsyncStorage('mutdid')]);
});

test('a comparison that hangs can be ended; he is let in by another photo alone', async () => {
  // An inner user goes straight to comparing, so `isHasImage` does not matter.
  const answered = await ask({ needCompareFace: 1, isInnerUser: 1 });
  await tap('勾选即同意');
  const release = backend.faults.hold('compareFace');
  await press('立即拍照');
  await see('核验中...');
  await pressBack();
  await seeNot('核验中...');
  // The reply says the face matches, but the check was ended before. It must neither close the
  // popup nor answer 0.
  await act(async () => release(replyWith({ result: 1 })));
  await see('立即拍照');
  expect(answered).not.toHaveBeenCalled();
  // Nothing is running any more, so this time going back closes the popup.
  await pressBack();
  await seeNot('立即拍照');
  expect(answered.mock.calls).toEqual([[1]]);
});
