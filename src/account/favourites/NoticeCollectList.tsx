import { pending } from '@/base/outcome';
import { ensureToken } from '@/kit/enterBackend';
import type { Page } from '@/kit/PagedList';
import { NoticeCard, openNotice, type NoticeRow } from '@/news/parts';
import { NewCollectList } from './NewCollectList';

export class NoticeCollectList extends NewCollectList<NoticeRow> {
  protected override backend = 'notice' as const;

  protected override cancelOf = ({ cancelCollectUrl, id }: NoticeRow) => ({
    url: cancelCollectUrl,
    id,
  });

  /** The token does not say when it ends, so every first page comes with a new one. */
  protected override load(page: Page) {
    const { url, tokenUrl = '' } = this.params.tab;
    return pending(async () => {
      const entry = page.page === 1 ? await ensureToken('notice', { tokenUrl }) : undefined;
      return entry?.ok === false ? entry : this.api.get(url, { ...page });
    });
  }

  override renderRow = (row: NoticeRow) => (
    <NoticeCard notice={row} onPress={() => openNotice(this.list, row)} onHeart={() => this.cancel(row)} />
  );
}
