import { Text, View } from 'react-native';
import { getOSSThumbnail } from '@/base/tools/files';
import { Picture } from '@/ui/pictures/Picture';
import type { PictureName } from '@/ui/pictures/pictures';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { CardFoot } from '../CardFoot';
import { cards } from '../cards';
import type { NewsItem } from './news';

interface NewsCardProps {
  news: NewsItem;
  /** Stands in the place of a missing picture. */
  noPicture: PictureName;
  onPress(): void;
  /** Gives up what the user has collected. */
  onHeart?(): void;
}

export const NewsCard = ({ news, noPicture, onPress, onHeart }: NewsCardProps) => (
  <Touch holdsButtons={Boolean(onHeart)} style={cards.card} onPress={onPress}>
    <RemotePicture
      uri={news.posterurl && getOSSThumbnail(news.posterurl, 200)}
      placeholder={<Picture name={news.posterurl ? 'load_bg' : noPicture} size={cards.picture.width - 8} />}
      style={cards.picture}
    />
    <View style={cards.texts}>
      <Text numberOfLines={2} style={cards.title}>
        {news.title}
      </Text>
      <CardFoot
        time={news.createtime}
        views={news.pv}
        likes={news.praisenum}
        isCollected={Boolean(onHeart) || Number(news.iscollect) === 1}
        isLiked={Number(news.ispraise) === 1}
        onHeart={onHeart}
      />
    </View>
  </Touch>
);
