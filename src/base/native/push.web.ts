import type { PushBridge } from './bridge';

/** The maker's push services know no browsers. An installed page has an icon, and so a badge. */
export const push: PushBridge = {
  initPush() {},
  getPushToken: (callback) => callback({}),
  applyCount: (count) => void navigator.setAppBadge?.(count).catch(() => undefined),
  removeCount: () => void navigator.clearAppBadge?.().catch(() => undefined),
};
