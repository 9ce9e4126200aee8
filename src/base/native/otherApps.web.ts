import * as Clipboard from 'expo-clipboard';
import { saveToAlbum } from '../files/album';
import { disk } from '../files/disk';
import { namedAddress } from '../files/localPath';
import { tell } from '../tell';
import type { OtherAppsBridge } from './bridge';

/** False where the browser refuses, such as long after the tap. Any other rejection is the user's own change of mind. */
const offers = async (data: ShareData) =>
  navigator.share?.(data).then(
    () => true,
    (reason: Error) => reason.name !== 'NotAllowedError',
  ) ?? false;

async function share(title: string, url: string, text: string) {
  if (await offers({ title, text, url })) return;
  const copied = await Clipboard.setStringAsync([title, text, url].filter(Boolean).join('\n'));
  tell(copied ? '内容已复制，请粘贴到要分享的应用' : '分享失败');
}

/** The picture at an address, if the browser lets the page read it. */
const fetched = (address: string) =>
  disk.read(address).then(
    (picture) => (picture.type.startsWith('image/') ? picture : undefined),
    () => undefined,
  );

/** Where the browser can't hand a picture on, it saves it, and the user sends it himself. */
async function sharePicture(picture: Blob) {
  const name = `${Date.now()}.${picture.type === 'image/png' ? 'png' : 'jpg'}`;
  const file = new File([picture], name, { type: picture.type || 'image/jpeg' });
  if (navigator.canShare?.({ files: [file] }) && (await offers({ files: [file] }))) return;
  await saveToAlbum(namedAddress(URL.createObjectURL(file), name));
  tell('图片已保存，请发送到要分享的应用');
}

async function shareAny(
  ...[, title, address, pictureAddress, picturePath, description]: Parameters<OtherAppsBridge['shareSNS']>
) {
  const link = address || pictureAddress || '';
  const picture = address ? undefined : await (link ? fetched(link) : picturePath && disk.read(picturePath));
  return picture ? sharePicture(picture) : share(title, link, description);
}

/** A browser shares without the apps on the phone, and can't look for them: none counts as missing. */
export const otherApps: OtherAppsBridge = {
  shareSNS: (...request) => void shareAny(...request).catch(() => tell('分享失败')),
  checkQQAndWechatInstalled: (callback) => callback(0),
  checkQqInstalled: (callback) => callback(0),
  thirdLogin: (_platform, callback) => callback({ code: '-1', msg: '浏览器不支持微信登录' }),
  openApp: (_name, callback) => callback(-1),
};
