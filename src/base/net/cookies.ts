import { NativeModules } from 'react-native';

export const clearCookies = () => NativeModules.Networking?.clearCookies?.(() => undefined);
