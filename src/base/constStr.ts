import Constants from 'expo-constants';
import { Dimensions, Platform, StatusBar } from 'react-native';
import { settings } from './settings';

const { width, height } = Dimensions.get('window');

/** The window at start, in portrait. They keep these values when the phone turns. */
export const screenWidth = Math.min(width, height);
export const screenHeight = Math.max(width, height);

export const isIOS = Platform.OS === 'ios';
export const isIphoneX = isIOS && screenHeight / screenWidth > 2;

/** The designs are drawn 375 wide; beyond a large phone things stop growing. */
const scale = Math.min(screenWidth / 375, 1.25);

/** The device size for a design size. A pure scaling: `Size(4 * a)` is four times `Size(a)`. */
export const Size = (designSize: number | string) => Number(designSize) * scale;

export const StatusBarHeight = Platform.select({
  ios: isIphoneX ? 47 : 20,
  // React Native's own number is 0 when the app is quicker than its window.
  android: StatusBar.currentHeight || Constants.statusBarHeight,
  default: 0,
});

/** What every top bar leaves free above its content row. */
export const navTop = StatusBarHeight;
/** The whole height of a top bar, `navTop` included. */
export const navheight = navTop + 48;

export const navbackground = '#58a0ff';
export const newYearVersion = settings.newYearVersion;
export const defaultH5Url = settings.defaultH5Url;

/**
 * A date as text in local time. Only the first run of each letter is replaced; `h` counts 24 hours, `q` is the
 * quarter, `S` the milliseconds.
 */
export function Format(date: Date, pattern: string) {
  const fields: [RegExp, number][] = [
    [/M+/, date.getMonth() + 1],
    [/d+/, date.getDate()],
    [/h+/, date.getHours()],
    [/m+/, date.getMinutes()],
    [/s+/, date.getSeconds()],
    [/q+/, Math.floor(date.getMonth() / 3) + 1],
  ];
  const withYear = pattern.replace(/y+/, (run) => String(date.getFullYear()).slice(-Math.min(run.length, 4)));
  return fields
    .reduce(
      (text, [letters, value]) =>
        text.replace(letters, (run) => (run.length > 1 ? String(value).padStart(2, '0') : String(value))),
      withYear,
    )
    .replace('S', String(date.getMilliseconds()));
}

export const startWith = (text: string, prefix: string) => text.startsWith(prefix);
export const endWith = (text: string, suffix: string) => text.endsWith(suffix);
