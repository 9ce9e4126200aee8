import { emitEvent } from '@/base/events';
import { nav } from '@/base/nav/nav';
import { isAmongOthers } from '@/base/nav/screenUsers';
import { getAsyncStorage } from '@/base/storage/store';

/** The tabs of a browser share the login: who logs in or out in one of them does so in all. */
export function followOtherTabs() {
  window.addEventListener('storage', async ({ key, newValue }) => {
    if (key !== 'token') return;
    emitEvent('refreshHomeLogin');
    // What an earlier user has left open would go out in the name of this one.
    if (newValue && (await isAmongOthers((await getAsyncStorage('uid')) ?? ''))) nav.backToTabs();
  });
}
