/*
 * Carries out what a web page asks for by message. `carryOut` parses the text, finds the command
 * by its type and passes it the message and the `PageHost`, through which results go back by
 * `answer` and complaints by `tell`. Some answers come from callbacks, long after `carryOut` has
 * returned.
 */
import { Linking } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { getOrientation, turnTo } from '@/base/platform/orientation';
import { shareWith } from '@/ui/media/SharePanel';
import { download } from './download';
import { openScreen } from './openScreen';
import type { Command, PageHost, WebBridgeMessage } from './PageHost';
import { savePicture } from './savePicture';
import { readSetting, writeSetting } from './storedSettings';
import { takePhotos } from './takePhotos';

const turn: Command = async ({ orientation }) => {
  // Without a wish it turns to the other side: from `PORTRAIT` to `LANDSCAPE` and back.
  const wanted = orientation || ((await getOrientation()) === 'PORTRAIT' ? 'LANDSCAPE' : 'PORTRAIT');
  await turnTo(wanted === 'LANDSCAPE' ? 'LANDSCAPE' : 'PORTRAIT');
};

const shareAtOnce: Command = ({ shareType, params }, page) => {
  if (!isDataValid(shareType) || !isDataValid(params)) return page.tell('分享类型为空');
  shareWith(shareType, params, params.url);
};

/**
 * The default covers only a missing `params`; an empty text stays as it is and is told of.
 */
const share: Command = ({ params = {} }, page) => {
  if (!isDataValid(params)) return page.tell('分享内容为空');
  page.openSharePanel(params, params.sharelist, params.url);
};

/** What a page can ask for, by the type of its message. */
const commands: Record<string, Command> = {
  getAppVer: (_, page) => PluginList.getAppVersion((version) => page.answer('getAppVer', version)),
  changeBlueTooth: ({ value }) => PluginList.BlueToothChange(value),
  blueToothOnChange: (_, page) => page.followBluetooth(),
  speak: ({ text }) => text && PluginList.speak(text),
  back: (_, page) => page.goBack(),
  exit: (_, page) => page.exit(),
  toPage: openScreen,
  downloadFile: download,
  downloadWithWater: download,
  // `isPrint` comes after the spread, so it wins over a field of that name in the message.
  print: (message, page) => download({ ...message, isPrint: true }, page),
  changeOrientation: turn,
  doshare: shareAtOnce,
  share,
  saveBase64Pic: savePicture,
  // Swallowed here, as `carryOut` would otherwise tell the page's user of the error.
  openLink: ({ url }) => url && Linking.openURL(url).catch(() => undefined),
  scan: (_, page) => PluginList.startBarCode((code) => page.answer('getScanResult', code)),
  takeCameraPhoto: takePhotos,
  getStorage: async ({ key }, page) => page.answer('getStorage', await readSetting(key)),
  setStorage: ({ key, value }) => writeSetting(key, value),
};

/** Does what a message of a page asks for. Pages write some types with spaces. */
export async function carryOut(text: string, page: PageHost) {
  try {
    const message: WebBridgeMessage = JSON.parse(text);
    // `to Page` becomes `toPage`. A message of `null` gives the type `undefined`, which has no
    // command.
    const type = String(message?.type).replaceAll(' ', '');
    // Only own entries count, so a type such as `constructor` doesn't reach what every object
    // inherits. Unknown types are passed over in silence. The `await` brings a command's later
    // failure into the `catch` too.
    if (Object.hasOwn(commands, type)) await commands[type]!(message, page);
  } catch (error) {
    page.tell((error as Error).message);
  }
}
