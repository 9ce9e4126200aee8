import { pending, success } from '@/base/outcome';
import type { StorageKey } from '@/base/storage/keys';
import { getAsyncStorage, ownPhone, setStorage } from '@/base/storage/store';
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

/** By phone number: whether he took over what nobody knows the user of. */
const answers = new Map<string, Promise<boolean>>();

/** What was kept once a login had ended may be anybody's. Each user is asked once, for all that he finds. */
export const takesLost =
  ({ ask }: Pick<ActionHost, 'ask'>) =>
  async () => {
    const user = await ownPhone();
    if (!answers.has(user)) answers.set(user, ask('手机上有登录失效后保存的未提交数据，是否计入当前账号？'));
    return answers.get(user)!;
  };

interface KeptGoods {
  /** The key under which the phone number of who has scanned them is kept. */
  owner: StorageKey;
  /** Undefined where they can't be read. */
  count(): Promise<number | undefined>;
  back(): void;
}

/**
 * For the `entry` of a screen whose scans lie on the phone until they are used: those of somebody else are taken over
 * only if the user wants that.
 */
export const ownScans = (host: Pick<ActionHost, 'ask'>, { owner, count, back }: KeptGoods) =>
  pending<string>(async () => {
    const user = await ownPhone();
    const before = (await getAsyncStorage(owner)) || user;
    const kept = before === user ? 0 : await count();
    if (kept) await takeOver(host, { count: kept, whose: `账号${before}`, back });
    if (kept !== undefined) await setStorage(owner, user);
    return success(user);
  });
