import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { nav } from '@/base/nav/nav';
import { pending } from '@/base/outcome';
import { ensureToken } from '@/kit/enterBackend';
import type { Page } from '@/kit/PagedList';
import { colours } from '@/ui/colours';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { CardFoot } from './CardFoot';
import { cards } from './cards';
import { NewCollectList } from './NewCollectList';

interface CollectedNotice {
  id: string | number;
  title?: string;
  classname?: string;
  noticetime?: string;
  pvNumt?: number | string;
  praiseNum?: number | string;
  collectnum?: number | string;
  iscollect?: boolean;
  imgurl?: string;
  detailUrl?: string;
  cancelCollectUrl?: string;
}

const oneMore = <Count,>(count: Count) => (typeof count === 'number' ? count + 1 : count);

export class NoticeCollectList extends NewCollectList<CollectedNotice> {
  protected override backend = 'notice' as const;

  protected override cancelOf = ({ cancelCollectUrl, id }: CollectedNotice) => ({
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

  private openNotice = ({ id, detailUrl }: CollectedNotice) => {
    const change = (changed: (row: CollectedNotice) => Partial<CollectedNotice>) =>
      this.list.update((rows) => rows.map((row) => (row.id === id ? { ...row, ...changed(row) } : row)));
    const answers: Record<number, () => void> = {
      2: () => change(({ praiseNum }) => ({ praiseNum: oneMore(praiseNum) })),
      3: () => change(({ collectnum }) => ({ iscollect: true, collectnum: oneMore(collectnum) })),
      4: () => void this.list.reload(),
    };
    nav.openModule('noticedetail', { id, url: detailUrl, callback: (code: number) => answers[code]?.() });
  };

  override renderRow = (row: CollectedNotice) => (
    <Touch holdsButtons style={cards.card} onPress={() => this.openNotice(row)}>
      <View style={cards.texts}>
        <View>
          <Text numberOfLines={2} style={cards.title}>
            {'\u2003\u2003\u2002'}
            {row.title}
          </Text>
          <Text style={styles.badge}>{row.classname?.slice(0, 2)}</Text>
        </View>
        <CardFoot
          time={row.noticetime}
          views={row.pvNumt}
          likes={row.praiseNum}
          collected={row.collectnum}
          isCollected={Boolean(row.iscollect)}
          onCancel={() => this.cancel(row)}
        />
      </View>
      {row.imgurl ? <RemotePicture uri={row.imgurl} placeholder={null} style={styles.picture} /> : null}
    </Touch>
  );
}

const side = 0.18 * screenWidth;

const styles = StyleSheet.create({
  // As wide as the blanks at the start of the title.
  badge: {
    ...text.tag,
    position: 'absolute',
    top: (Size(20) - Size(16)) / 2,
    left: 0,
    width: 2.2 * Size(14),
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: colours.blue,
    textAlign: 'center',
  },
  picture: { width: side, height: side, borderRadius: 4, backgroundColor: colours.tint },
});
