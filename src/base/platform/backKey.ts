import { BackHandler } from 'react-native';

/**
 * Adds a handler of the phone's back key. The last one added is asked first; one that returns true has consumed the
 * press. Returns the function that removes it.
 */
export function onBackKey(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

export const leaveApp = () => BackHandler.exitApp();
