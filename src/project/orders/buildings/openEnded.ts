import { pending, success, type Pending } from '@/base/outcome';
import type { Page } from '@/kit/PagedList';

interface Listed {
  id?: unknown;
}

/**
 * For a list whose server doesn't tell how many rows there are: it goes on while pages come full and bring something
 * new. `listed` gives the rows so far.
 */
export function openEnded<Row extends Listed>(load: (page: Page) => Pending<Row[]>, listed: () => Row[]) {
  const size = 20;
  let isFull = false;
  return {
    size,
    load: (page: Page) =>
      pending(async () => {
        const reply = await load(page);
        if (reply.ok) isFull = (reply.data ?? []).length >= size;
        if (!reply.ok || page.page === 1) return reply;
        const known = new Set(listed().map(({ id }) => id));
        return success((reply.data ?? []).filter(({ id }) => !known.has(id)));
      }),
    total: () => (isFull ? Infinity : 0),
  };
}
