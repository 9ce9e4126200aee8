import type { ActionHost } from '@/kit/Actions';

/** What was filled in and not sent is lost with its screen, so the user is asked. True, for `backPressed`. */
export function keepsUnsent(ask: ActionHost['ask'], back: () => void) {
  void ask({ title: '提示', text: '返回后未提交的数据将会丢失，确认返回?' }).then(
    (leaves) => leaves && back(),
  );
  return true;
}
