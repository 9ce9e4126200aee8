import type { ActionHost } from '@/kit/Actions';

/** What was scanned and lies nowhere yet is lost with its screen. True when the user may leave. */
export async function askToSave(ask: ActionHost['ask'], save: () => Promise<boolean>) {
  const text = '有未保存的扫码数据，是否确定保存后返回?';
  const saves = await ask({ title: '', text, ok: '确定保存', cancel: '直接返回', losesOnNo: true });
  return !saves || save();
}
