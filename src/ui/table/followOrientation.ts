import { Dimensions } from 'react-native';
import { onOrientation, type Orientation } from '@/base/platform/orientation';

/** Tells how the screen stands, at once and after every turn. Returns the function that stops it. */
export function followOrientation(listener: (orientation: Orientation) => void) {
  const { width, height } = Dimensions.get('window');
  listener(width > height ? 'LANDSCAPE' : 'PORTRAIT');
  return onOrientation(listener);
}
