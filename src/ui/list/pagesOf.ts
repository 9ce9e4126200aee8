import type { PagedList } from '@/kit/PagedList';

/** How the pages of a `PagedList` stand, for whatever shows its rows. */
export const pagesOf = (list: PagedList<any, any>) => ({
  dataSize: list.dataSize,
  count: list.count,
  loadMore: () => void list.more(),
  moreFailed: Boolean(list.errorText),
  isBusy: list.busy,
  refreshing: list.refreshing,
});

export type Pages = ReturnType<typeof pagesOf>;
