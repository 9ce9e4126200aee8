import * as Notifications from 'expo-notifications';
import { isIOS } from '../constStr';
import { emitEvent, type AppEvents } from '../events';
import type { PushBridge } from './bridge';
import { failAfter } from '../failAfter';

/** Many makers of Android phones let no app take such a number away again, but for their own push services. */
function setBadge(count: number) {
  if (isIOS) void Notifications.setBadgeCountAsync(count).catch(() => undefined);
}

export const push: PushBridge = {
  initPush() {
    Notifications.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: true,
        shouldSetBadge: false,
      }),
    });
    Notifications.addNotificationResponseReceivedListener(({ notification }) =>
      emitEvent('planPushClicked', notification.request.content.data as AppEvents['planPushClicked']),
    );
    // Elsewhere no notice comes without the app's own native module.
    if (isIOS) Notifications.requestPermissionsAsync().catch(() => undefined);
  },
  /** A phone without Google's services has no push service of its own. */
  getPushToken: (callback) =>
    void failAfter(3000, Notifications.getDevicePushTokenAsync()).then(
      ({ data }) => callback({ ixtoken: String(data) }),
      () => callback({}),
    ),
  applyCount: setBadge,
  removeCount: () => setBadge(0),
};
