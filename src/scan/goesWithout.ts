import type { ActionHost } from '@/kit/Actions';

/** For "完成": what could not be looked up is missing in what the user goes on with. */
export const goesWithout = async ({ ask }: Pick<ActionHost, 'ask'>, failed: number) =>
  !failed || ask(`还有${failed}个条码查询失败，不会计入明细，确定完成吗？`);
