/*
 * Shows the collected news as cards: a press opens the article, the heart gives it up. Asking,
 * sending and reloading are inherited; here is only where a row is cancelled.
 */
import { emitEvent } from '@/base/events';
import { nav } from '@/base/nav/nav';
import { NewsCard, type NewsItem } from '@/news/parts';
import { NewCollectList } from './NewCollectList';

interface CollectedNews extends NewsItem {
  collectingid: string | number;
  urls?: { detailurl?: string; cancelcollecturl?: string };
}

const detailOf = ({ urls }: CollectedNews) => urls?.detailurl ?? '';

export class NewsCollectList extends NewCollectList<CollectedNews> {
  protected override cancelOf = (row: CollectedNews) => ({
    url: row.urls?.cancelcollecturl,
    id: row.collectingid,
  });

  /**
   * Others hear of it only once the cancelling has succeeded. They know the article by the same
   * address that opens its detail page.
   */
  private giveUp = async (row: CollectedNews) => {
    if (await this.cancel(row)) emitEvent('newsCollected', { url: detailOf(row), isCollected: false });
  };

  override renderRow = (row: CollectedNews) => (
    <NewsCard
      news={row}
      noPicture="default_png"
      onPress={() => nav.push('newsDetail', { url: detailOf(row) })}
      onHeart={() => void this.giveUp(row)}
    />
  );
}
