import { failure, pending, type Pending } from '@/base/outcome';
import { needed } from '@/kit/needed';

/**
 * What a form begins with. There may be no options, but a reply that doesn't name them, or has nothing at all, has
 * failed: saving would replace what nobody saw.
 */
export const withOptions = <Reply extends object>(request: Pending<Reply | null>, options: keyof Reply) =>
  pending(async () => {
    const reply = await needed(request);
    if (!reply.ok) return reply;
    const isWhole =
      reply.data[options] !== undefined && Object.values(reply.data).some((value) => value != null);
    return isWhole ? reply : failure('数据格式错误');
  });
