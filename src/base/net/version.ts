import { Platform } from 'react-native';
import { PluginList } from '../native/PluginList';

export const appName = '柘岭掌册';
export const platformName = Platform.OS === 'ios' ? 'ios' : 'android';

/** The app's version; where a newer script package of the same minor version runs in it, that one's as well. */
export async function getAppVersion(): Promise<string> {
  const native = await new Promise<string>((done) => PluginList.getVersion(done));
  const script = await new Promise<string | undefined>((done) =>
    PluginList.getJSCodeVersion((info) => done(info?.jsCodeVersion)),
  );
  const [major, minor, patch] = native.split('.');
  const [scriptMajor, scriptMinor, scriptPatch] = (script ?? '').split('.');
  const newerScript =
    patch !== undefined &&
    scriptPatch !== undefined &&
    major === scriptMajor &&
    minor === scriptMinor &&
    parseInt(patch, 10) < parseInt(scriptPatch, 10);
  return newerScript ? `${native}(rn ${script})` : native;
}

/** What every request says of the app. */
export const versionInfo = (appVersion: string) =>
  `${encodeURIComponent(appName)}_${platformName}_${appVersion}`;
