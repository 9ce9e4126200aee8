/*
 * Turns a base64 data URL from the request body into a File under the given name and stores it,
 * refusing text that is not an image data URL.
 */
import { on, refuse } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { noToken } from '../terms.ts';
import type { World } from '../world.ts';

/** Takes a picture that comes as data. */
export const keepPicture = (world: World, name: string) =>
  on({ token: noToken }, ({ body: { data } }) => {
    const picture = /^data:(image\/\w+);base64,(.+)$/.exec(String(data));
    if (!picture) return refuse('没有收到图片');
    const [, type, text] = picture;
    return filesOf(world).keep(new File([Buffer.from(text!, 'base64')], name, { type }));
  });
