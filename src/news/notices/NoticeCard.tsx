import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { CardFoot } from '../CardFoot';
import { cards } from '../cards';
import { UnreadDot } from '../UnreadDot';
import type { NoticeRow } from './noticeRows';

interface NoticeCardProps {
  notice: NoticeRow;
  /** The others are of the same category. Instead of that it tells whether the user has read it. */
  isAmongItsOwn?: boolean;
  onPress(): void;
  onHeart(): void;
}

export const NoticeCard = ({ notice, isAmongItsOwn, onPress, onHeart }: NoticeCardProps) => {
  const { title, imgurl, isread } = notice;
  const badge = isAmongItsOwn ? '' : notice.classname?.slice(0, 2);
  return (
    <Touch holdsButtons style={cards.card} onPress={onPress}>
      {isAmongItsOwn && !isread && <UnreadDot style={styles.dot} />}
      <View style={cards.texts}>
        <View>
          <Text numberOfLines={2} style={cards.title}>
            {badge && '\u2003\u2003\u2002'}
            {title}
          </Text>
          {badge ? <Text style={styles.badge}>{badge}</Text> : null}
        </View>
        <CardFoot
          time={notice.noticetime}
          views={notice.pvNumt}
          likes={notice.praiseNum}
          collected={notice.collectnum}
          isCollected={Boolean(notice.iscollect)}
          onHeart={onHeart}
        />
      </View>
      {imgurl ? <RemotePicture uri={imgurl} placeholder={null} style={cards.picture} /> : null}
    </Touch>
  );
};

const styles = StyleSheet.create({
  dot: { top: 2, left: 2 },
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
});
