import * as Sharing from 'expo-sharing';
import { Linking, Share } from 'react-native';
import { isIOS } from '../constStr';
import { disk } from '../files/disk';
import { settings } from '../settings';
import { tell } from '../tell';
import type { OtherAppsBridge } from './bridge';

const isInstalled = (scheme: string) => Linking.canOpenURL(`${scheme}://`).catch(() => false);

async function checkQQAndWechat() {
  const [QQ, Wechat] = await Promise.all([isInstalled('mqq'), isInstalled('weixin')]);
  if (!isIOS) return Wechat ? 0 : -1;
  return [QQ && 'QQ', Wechat && 'Wechat'].filter(Boolean).join(',');
}

export const otherApps: OtherAppsBridge = {
  /** The phone's own share sheet, on which the user picks the app. It takes a link or a picture, not both. */
  shareSNS(_platform, title, address, pictureAddress, picturePath, description) {
    const shown =
      picturePath && !address
        ? disk.address(picturePath).then((picture) => Sharing.shareAsync(picture))
        : Share.share({
            title,
            message: [title, description, address || pictureAddress].filter(Boolean).join('\n'),
          });
    shown.catch(() => tell('分享失败'));
  },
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
