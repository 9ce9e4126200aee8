import type { NativeBridge } from './bridge';
export const PluginList = {
  initSystem() {},
  initPush() {},
  getUtdId: (done) => done('web'),
  getVersion: (done) => done('1.0.0'),
  getJSCodeVersion: (done) => done({}),
  setLocalStorage() {},
  AndroidSdkVer: 34,
  CanSetDarkStatus: true,
} as Partial<NativeBridge> as NativeBridge;
