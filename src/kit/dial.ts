import { Linking } from 'react-native';
import { Toast } from '@/ui/Toast';

/** Opens the phone's dialler with a number. */
export function dial(number: string) {
  Linking.openURL(`tel:${number}`).catch(() => Toast.show('设备不支持拨打电话', 2000));
}
