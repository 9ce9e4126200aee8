import { nav } from '@/base/nav/nav';
import { tell } from '@/base/tell';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';

/** Whether the user may act. Who is not logged in is sent to do that, and finds his screen as he left it. */
export async function requireLogin() {
  const isIn = isTokenLogin(await readMainToken());
  if (!isIn) {
    tell('需要登录');
    nav.openModule('login');
  }
  return isIn;
}
