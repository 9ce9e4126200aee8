import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { getOSSThumbnail } from '@/base/tools/files';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { contentWidth } from '../look';

export interface RecommendedProduct {
  productid?: number | string;
  productname?: string;
  picurl?: string;
  product_detail?: string;
}

interface ProductCardProps {
  product: RecommendedProduct;
  onPress(): void;
}

const gap = 8;
const width = (contentWidth - gap) / 2;
const missing = <Picture name="default_png" size={105} />;
const loading = <Picture name="load_bg" width={width} height={width} />;

export const ProductCard = ({ product: { productname, picurl }, onPress }: ProductCardProps) => (
  <Touch onPress={onPress} style={styles.card}>
    <RemotePicture
      uri={picurl && getOSSThumbnail(picurl, 400)}
      placeholder={picurl ? loading : missing}
      style={styles.picture}
    />
    <View style={styles.foot}>
      <Text numberOfLines={2} style={styles.name}>
        {productname}
      </Text>
    </View>
  </Touch>
);

/** The container of the cards. */
export const cardRows = StyleSheet.create({
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap, paddingHorizontal: 10 },
}).wrap;

const styles = StyleSheet.create({
  card: { width, borderRadius: 8, overflow: 'hidden', backgroundColor: colours.white },
  picture: { width, height: width, backgroundColor: colours.tint },
  // Room for two lines, so that the cards of a row are alike.
  foot: { height: 2 * Size(18) + 16, paddingHorizontal: 10, paddingVertical: 8 },
  name: text.value,
});
