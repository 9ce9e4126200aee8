import { failure, pending, type Pending } from '@/base/outcome';
import { needed } from '@/kit/needed';

/** What a form begins with. Without its options the reply has failed: saving would replace what nobody saw. */
export const withOptions = <Reply extends object>(request: Pending<Reply | null>, options: keyof Reply) =>
  pending(async () => {
    const reply = await needed(request);
    return reply.ok && !reply.data[options] ? failure('数据格式错误') : reply;
  });
