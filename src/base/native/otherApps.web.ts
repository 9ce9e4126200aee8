import * as Clipboard from 'expo-clipboard';
import { saveToAlbum } from '../files/album';
import { disk } from '../files/disk';
import { namedAddress } from '../files/localPath';
import { tell } from '../tell';
import type { OtherAppsBridge } from './bridge';

async function share(title: string, url: string, text: string) {
  if (navigator.share) {
    // A rejection is the user's own change of mind.
    return navigator.share({ title, text, url }).catch(() => undefined);
  }
  const copied = await Clipboard.setStringAsync([title, text, url].filter(Boolean).join('\n'));
  tell(copied ? '内容已复制，请粘贴到要分享的应用' : '分享失败');
}

/** Where the browser can't hand a picture on, it saves it, and the user sends it himself. */
async function sharePicture(path: string) {
  const picture = await disk.read(path);
  const name = `${Date.now()}.${picture.type === 'image/png' ? 'png' : 'jpg'}`;
  const file = new File([picture], name, { type: picture.type || 'image/jpeg' });
  if (navigator.canShare?.({ files: [file] })) {
    return navigator.share({ files: [file] }).catch(() => undefined);
  }
  await saveToAlbum(namedAddress(URL.createObjectURL(file), name));
  tell('图片已保存，请发送到要分享的应用');
}

/** A browser shares without the apps on the phone, and can't look for them: none counts as missing. */
export const otherApps: OtherAppsBridge = {
  shareSNS(_platform, title, address, pictureAddress, picturePath, description) {
    const link = address || pictureAddress || '';
    const shared = picturePath && !link ? sharePicture(picturePath) : share(title, link, description);
    shared.catch(() => tell('分享失败'));
  },
  checkQQAndWechatInstalled: (callback) => callback(0),
  checkQqInstalled: (callback) => callback(0),
  thirdLogin: (_platform, callback) => callback({ code: '-1', msg: '浏览器不支持微信登录' }),
  openApp: (_name, callback) => callback(-1),
};
