import { nav } from '@/base/nav/nav';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { Toast } from '@/ui/Toast';

/** Whether the user may act on the stock. Who is not logged in is sent to do that, and finds his screen as he left it. */
export async function requireLogin() {
  const isIn = isTokenLogin(await readMainToken());
  if (!isIn) {
    Toast.show('需要登录');
    nav.openModule('login');
  }
  return isIn;
}
