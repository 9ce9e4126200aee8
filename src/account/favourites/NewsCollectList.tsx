import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { nav } from '@/base/nav/nav';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { CardFoot } from './CardFoot';
import { cards } from './cards';
import { NewCollectList } from './NewCollectList';

interface CollectedNews {
  collectingid: string | number;
  title?: string;
  posterurl?: string;
  createtime?: string;
  pv?: number | string;
  praisenum?: number | string;
  urls?: { detailurl?: string; cancelcollecturl?: string };
}

export class NewsCollectList extends NewCollectList<CollectedNews> {
  protected override cancelOf = (row: CollectedNews) => ({
    url: row.urls?.cancelcollecturl,
    id: row.collectingid,
  });

  override renderRow = (row: CollectedNews) => (
    <Touch
      holdsButtons
      style={cards.card}
      onPress={() => nav.openModule('newsDetail', { url: row.urls?.detailurl })}
    >
      <RemotePicture
        uri={row.posterurl}
        placeholder={<Picture name="default_png" size={0.16 * screenWidth} />}
        style={styles.picture}
      />
      <View style={cards.texts}>
        <Text numberOfLines={2} style={cards.title}>
          {row.title}
        </Text>
        <CardFoot
          time={row.createtime}
          views={row.pv}
          likes={row.praisenum}
          isCollected
          onCancel={() => this.cancel(row)}
        />
      </View>
    </Touch>
  );
}

const side = 0.18 * screenWidth;

const styles = StyleSheet.create({
  picture: { width: side, height: side, borderRadius: 4, backgroundColor: colours.tint },
});
