import { Linking } from 'react-native';
import { tell } from '@/base/tell';

/** Leaves the app for a web address. Not every hand scanner has a browser. */
export function openInBrowser(address: string) {
  Linking.openURL(address).catch(() => tell('没有可以打开此链接的应用'));
}
