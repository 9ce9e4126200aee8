import { StyleSheet, Text } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { nav } from '@/base/nav/nav';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { NewCollectList } from './NewCollectList';

interface CollectedProduct {
  collectingid: string | number;
  productname?: string;
  product_name?: string;
  picurl?: string;
  piclist?: string;
  detail_url?: string;
  productid?: string | number;
  cancel_collecting_url?: string;
}

export class ProductCollectList extends NewCollectList<CollectedProduct> {
  protected override cancelOf = (row: CollectedProduct) => ({
    url: row.cancel_collecting_url,
    id: row.collectingid,
  });

  protected override listLook() {
    return { numColumns: 2, contentContainerStyle: styles.grid };
  }

  override renderRow = (row: CollectedProduct) => (
    <Touch
      holdsButtons
      style={styles.card}
      onPress={() =>
        nav.push('RecommedProDetail', {
          detailUrl: row.detail_url ?? '',
          productId: row.productid ?? '',
        })
      }
    >
      <RemotePicture
        uri={row.picurl || row.piclist}
        resizeMode="contain"
        placeholder={<Picture name="default_png" size={105} />}
        style={styles.picture}
      />
      <Text numberOfLines={1} style={styles.name}>
        {row.productname ?? row.product_name}
      </Text>
      <IconFont
        name="heart-fill"
        size={Size(20)}
        color="#FF7272"
        style={styles.heart}
        aria-label="取消收藏"
        onPress={() => this.cancel(row)}
      />
    </Touch>
  );
}

const side = 0.42 * (screenWidth - 30);

const styles = StyleSheet.create({
  grid: { padding: 5 },
  card: { alignItems: 'center', margin: 5, padding: 8, borderRadius: 8, backgroundColor: colours.white },
  picture: { width: side, height: side },
  name: { ...text.label, marginTop: 8 },
  heart: { position: 'absolute', top: 10, right: 10 },
});
