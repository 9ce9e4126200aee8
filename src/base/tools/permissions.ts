import { PermissionsAndroid, Platform, type Permission } from 'react-native';

const isAndroid = Platform.OS === 'android';

/** Android 13 knows the two storage permissions no longer: files need none there, and a request is always refused. */
const needsNone = (permission: Permission) =>
  !isAndroid || (/_EXTERNAL_STORAGE$/.test(permission) && Number(Platform.Version) >= 33);

const isGranted = async (permission: Permission) =>
  needsNone(permission) || PermissionsAndroid.check(permission);

const ask = async (permission: Permission) =>
  (await isGranted(permission)) ? 'granted' : PermissionsAndroid.request(permission);

/** `onDenied` gets 1 when the user wants never to be asked again, 0 for a refusal, nothing when asking failed. */
export function getAndroidPermission(
  permission: Permission,
  onGranted: () => void,
  onDenied: (answer?: 0 | 1) => void = () => {},
) {
  if (needsNone(permission)) return onGranted();
  ask(permission).then(
    (answer) => (answer === 'granted' ? onGranted() : onDenied(answer === 'never_ask_again' ? 1 : 0)),
    () => onDenied(),
  );
}

/** Asks for each in turn until one is refused: 0 = refused, 1 = for good, 2 = all granted. */
export async function checkAndroidRequestPermissions(permissions: Permission[]): Promise<0 | 1 | 2> {
  for (const permission of permissions) {
    const answer = await ask(permission);
    if (answer !== 'granted') return answer === 'never_ask_again' ? 1 : 0;
  }
  return 2;
}

/** 1 when one of them is missing. Asks the user nothing. */
export async function checkAndroidPermissions(permissions: Permission[]): Promise<0 | 1> {
  const granted = await Promise.all(permissions.map(isGranted));
  return granted.every(Boolean) ? 0 : 1;
}
