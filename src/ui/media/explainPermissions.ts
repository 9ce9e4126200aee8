import type { Permission } from 'react-native';
import { checkAndroidPermissions, checkAndroidRequestPermissions } from '@/base/tools/permissions';
import type { DialogModal } from '../DialogModal';

/** How long the next dialog or window waits for the last one to be out of the way. */
export const afterDialog = 500;

const permissions: Permission[] = ['android.permission.CAMERA', 'android.permission.WRITE_EXTERNAL_STORAGE'];

/**
 * Says why Android will ask for the camera and the files, where either is missing, and then goes on. Whoever needs one
 * that the user refuses must tell him.
 */
export async function explainPermissions(dialog: DialogModal | null, reason: string, goOn: () => void) {
  if (!(await checkAndroidPermissions(permissions))) return goOn();
  const ask = () => void checkAndroidRequestPermissions(permissions).then(goOn);
  dialog?.confirm({
    title: '权限说明',
    content: reason,
    cancel: { text: '取消' },
    ok: { text: '确定', callback: () => void setTimeout(ask, afterDialog) },
  });
}
