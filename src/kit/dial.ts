import { Linking } from 'react-native';
import { tell } from '@/base/tell';

/** Opens the phone's dialler with a number. */
export function dial(number: string) {
  Linking.openURL(`tel:${number}`).catch(() => tell('设备不支持拨打电话', 2000));
}
