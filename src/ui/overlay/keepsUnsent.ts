import type { ActionHost, Question } from '@/kit/Actions';

/** Of scanned goods that wait for more. */
export const losesGoods = { title: '提示', text: '返回后未提交的数据将会丢失，确认返回?' };

/** What was filled in and not sent is lost with its screen, so the user is asked. True, for `backPressed`. */
export function keepsUnsent(
  ask: ActionHost['ask'],
  back: () => void,
  question: string | Question = '有未提交的内容，确定离开吗？',
) {
  void ask(question).then((leaves) => leaves && back());
  return true;
}
