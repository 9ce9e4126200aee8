import * as ScreenOrientation from 'expo-screen-orientation';

export type Orientation = 'PORTRAIT' | 'LANDSCAPE';

const { Orientation: Turned, OrientationLock } = ScreenOrientation;
const nameOf = (orientation: ScreenOrientation.Orientation): Orientation =>
  orientation === Turned.LANDSCAPE_LEFT || orientation === Turned.LANDSCAPE_RIGHT ? 'LANDSCAPE' : 'PORTRAIT';

export const getOrientation = async () => nameOf(await ScreenOrientation.getOrientationAsync());

/** Returns the function that stops listening. */
export function onOrientation(listener: (orientation: Orientation) => void) {
  const subscription = ScreenOrientation.addOrientationChangeListener(({ orientationInfo }) =>
    listener(nameOf(orientationInfo.orientation)),
  );
  return () => subscription.remove();
}

/** The screen turns with the phone until it is turned to one side. */
export const turnFreely = () => ScreenOrientation.lockAsync(OrientationLock.ALL).catch(() => undefined);

/** Turns the screen, whatever way the phone is held. One that can't be turned just now stays as it is. */
export const turnTo = (orientation: Orientation) =>
  ScreenOrientation.lockAsync(
    orientation === 'LANDSCAPE' ? OrientationLock.LANDSCAPE : OrientationLock.PORTRAIT_UP,
  ).catch(() => undefined);
