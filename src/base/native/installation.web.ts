import Constants from 'expo-constants';
import { tell } from '../tell';
import type { InstallationBridge } from './bridge';

/** A page is up to date while the server's own page still asks for the same scripts. */
async function checkForUpdate() {
  const page = await (await fetch('/', { cache: 'no-store' })).text();
  const scripts = [...document.querySelectorAll<HTMLScriptElement>('script[src]')];
  if (scripts.every(({ src }) => page.includes(new URL(src).pathname))) tell('已是最新版本');
  else window.location.reload();
}

export const installation: InstallationBridge = {
  getVersion: (callback) => callback(Constants.expoConfig?.version ?? ''),
  reStartApp: () => window.location.reload(),
  forceUpdate: () => void checkForUpdate().catch(() => tell('检查更新失败')),
  AndroidSdkVer: 34,
  CanSetDarkStatus: true,
};
