import type { ActionHost } from '@/kit/Actions';
import { colours } from '@/ui/colours';
import { deleteData, getData } from './products';

const ok = { text: '确定', color: colours.white, backgroundColor: colours.blue };

export const clearing = {
  wait: '删除中',
  reads: true,
  send: deleteData,
  failed: '记录清除失败',
} as const;

export const askToClear = { title: '温馨提示', text: '确定清空所选产品数据？', ok };

/** The products stay on the phone when their screen is left, unless the user wants them cleared. */
export async function leaveProducts({ ask, tell }: Pick<ActionHost, 'ask' | 'tell'>, back: () => void) {
  const kept = await getData();
  const isAny = kept.ok && kept.data.productsNum > 0;
  if (isAny && (await ask({ title: '温馨提示', text: '存在已选产品数据，是否清除？', ok }))) {
    const cleared = await deleteData();
    if (!cleared.ok) return tell(clearing.failed);
  }
  back();
}
