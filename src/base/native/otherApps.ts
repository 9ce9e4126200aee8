import * as Sharing from 'expo-sharing';
import { Linking, Share } from 'react-native';
import { isIOS } from '../constStr';
import { disk } from '../files/disk';
import { copyName, getSuffix, joinPath } from '../files/localPath';
import { transfer } from '../files/transfer';
import { settings } from '../settings';
import { tell } from '../tell';
import { within } from '../within';
import type { OtherAppsBridge } from './bridge';

const isInstalled = (scheme: string) => Linking.canOpenURL(`${scheme}://`).catch(() => false);

async function checkQQAndWechat() {
  const [QQ, Wechat] = await Promise.all([isInstalled('mqq'), isInstalled('weixin')]);
  if (!isIOS) return Wechat ? 0 : -1;
  return [QQ && 'QQ', Wechat && 'Wechat'].filter(Boolean).join(',');
}

/** Where a copy of a picture on a server lies; undefined where none comes in time. */
async function fetched(address: string) {
  const name = copyName(address, '', address);
  const path = joinPath(disk.cache, getSuffix(name) ? name : `${name}.jpg`);
  const copy = await within(transfer(address, path));
  return copy?.ok ? path : undefined;
}

/** The phone's own share sheet, on which the user picks the app. It takes a link or a picture, not both. */
async function share(
  ...[, title, address, pictureAddress, picturePath, description]: Parameters<OtherAppsBridge['shareSNS']>
) {
  const picture = !address && (picturePath || (pictureAddress && (await fetched(pictureAddress))));
  if (picture) return Sharing.shareAsync(await disk.address(picture));
  const message = [title, description, address || pictureAddress].filter(Boolean).join('\n');
  return Share.share({ title, message });
}

export const otherApps: OtherAppsBridge = {
  shareSNS: (...request) => void share(...request).catch(() => tell('分享失败')),
  checkQQAndWechatInstalled: (callback) => void checkQQAndWechat().then(callback),
  checkQqInstalled: (callback) => void isInstalled('mqq').then((found) => callback(found ? 0 : -1)),
  thirdLogin: (_platform, callback) => callback({ code: '-1', msg: '当前版本不支持微信登录' }),
  openApp(_name, callback) {
    if (!settings.oaAppUrl) return callback(-1);
    Linking.openURL(settings.oaAppUrl).then(
      () => callback(0),
      () => callback(-1),
    );
  },
};
