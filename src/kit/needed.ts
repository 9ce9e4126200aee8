import { failure, pending, type Pending } from '@/base/outcome';

/** What a form can't do without: a reply that lacks it has failed. */
export const needed = <T extends object>(request: Pending<T | null>, missing = '数据格式错误'): Pending<T> =>
  pending(async () => {
    const reply = await request;
    return reply.ok && !reply.data ? failure(missing) : (reply as Awaited<Pending<T>>);
  });
