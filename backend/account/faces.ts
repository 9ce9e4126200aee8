/*
 * Tells whether a user has to show his face, takes the photos for it and shows the consent page.
 * No picture is examined: faceNeed and compare share a count per user on the world's shelf, and
 * that count decides the outcome. The first comparison fails, the second matches, and from a count
 * of 2 faceNeed no longer asks.
 */
import type { Call } from '../call.ts';
import { refuse, service } from '../service.ts';
import { webPage } from '../webPage.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';

/** How often a face was compared, by user. The first comparison fails. */
const comparisons = (world: World) => world.shelf('faceComparisons', () => new Map<string, number>());

/** Whether the platform wants to see a face. Once it has matched it wants to no more. */
export const faceNeed = service('/platform/api/user/isNeedCompareFace', { token: inQuery }, (world) => ({
  '': ({ person }) => ({
    needCompareFace: person?.comparesFace && (comparisons(world).get(person.uid) ?? 0) < 2 ? 1 : 0,
    isInnerUser: person?.role === 'staff' ? 1 : 0,
    isHasImage: 1,
  }),
}));

export const faces = service(
  '/gateway/door_expand_8011/faceBody',
  { token: inQuery, values: ['query', 'body'] },
  (world) => {
    // A call without a file is refused before it is counted, so the failing first try is used up
    // only by an upload.
    const compare = ({ person, files }: Call) => {
      if (!files.length) return refuse('没有收到照片');
      const count = (comparisons(world).get(person!.uid) ?? 0) + 1;
      comparisons(world).set(person!.uid, count);
      return count > 1
        ? { result: 1, message: '人脸比对成功' }
        : { result: 0, message: '照片不清晰，请重试' };
    };
    return {
      compareFaceInner: compare,
      compareFaceOuter: compare,
      uploadFaceImageOuter: ({ body }) => (body.data.image.fileId ? null : refuse('没有收到照片')),
    };
  },
);

export const facePages = service('/h5/face/agreement', {}, () => ({
  '': () =>
    webPage(
      '人脸识别服务授权书',
      '<p>您授权我们采集您的面部照片，仅用于核验您本人的身份。</p><p>照片加密传输，不会提供给第三方。您可以随时联系客服撤回授权。</p>',
    ),
}));
