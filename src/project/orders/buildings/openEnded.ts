import { pending, success, type Pending } from '@/base/outcome';
import type { Page } from '@/kit/PagedList';

interface Listed {
  id?: unknown;
}

/**
 * For a list whose server doesn't tell how many rows there are: it goes on while pages come full and bring something
 * new.
 */
export function openEnded<Row extends Listed>(load: (page: Page) => Pending<Row[]>) {
  const size = 20;
  let isFull = false;
  /** On which page each row came. */
  const pageOf = new Map<unknown, number>();
  return {
    size,
    load: ({ page, pagesize }: Page) =>
      pending(async (signal) => {
        const reply = await load({ page, pagesize });
        if (!reply.ok || signal.aborted) return reply;
        const rows = reply.data ?? [];
        isFull = rows.length >= size;
        if (page === 1) pageOf.clear();
        const fresh = rows.filter(({ id }) => (pageOf.get(id) ?? page) >= page);
        for (const { id } of fresh) pageOf.set(id, page);
        return success(fresh);
      }),
    total: () => (isFull ? Infinity : 0),
  };
}
