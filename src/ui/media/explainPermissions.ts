import type { Permission } from 'react-native';
import { checkAndroidPermissions, checkAndroidRequestPermissions } from '@/base/tools/permissions';
import { askUser } from '../overlay/questions';

/** How long the next dialog or window waits for the last one to be out of the way. */
export const afterDialog = 500;

const permissions: Permission[] = ['android.permission.CAMERA', 'android.permission.WRITE_EXTERNAL_STORAGE'];

/**
 * Says why Android will ask for the camera and the files, where either is missing, and then goes on. Whoever needs one
 * that the user refuses must tell him.
 */
export async function explainPermissions(reason: string, goOn: () => void) {
  if (!(await checkAndroidPermissions(permissions))) return goOn();
  if (!(await askUser({ title: '权限说明', text: reason }).answer)) return;
  setTimeout(() => void checkAndroidRequestPermissions(permissions).then(goOn), afterDialog);
}
