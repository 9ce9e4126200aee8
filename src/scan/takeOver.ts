import type { ActionHost } from '@/kit/Actions';

/**
 * Unsent goods that were scanned for something else, or by somebody else, become part of this only if the user wants
 * that. Otherwise he goes `back`, they stay, and nothing that waits for this goes on.
 */
export async function takeOver(
  host: Pick<ActionHost, 'ask'>,
  { count, whose, back }: { count: number; whose: string; back(): void },
) {
  if (await host.ask(`还有${count}项商品未提交（${whose}），将计入本次操作，确定继续吗？`)) return;
  back();
  await new Promise<never>(() => {});
}
