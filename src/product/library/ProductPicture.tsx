import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';
import { settings } from '@/base/settings';
import { getOSSThumbnail } from '@/base/tools/files';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { text } from '@/ui/text';
import type { ProductRow } from './products';

interface ProductPictureProps {
  product: Pick<ProductRow, 'picurl' | 'is_new' | 'is_hit_product'>;
  side: number;
}

/** The picture of a product in a list, with the marks of what is new and of what sells best. */
export const ProductPicture = ({ product, side }: ProductPictureProps) => {
  const { picurl, is_new, is_hit_product } = product;
  const isHit = Number(is_hit_product) === 1;
  return (
    <View>
      <RemotePicture
        uri={picurl && getOSSThumbnail(picurl, 300)}
        resizeMode="contain"
        placeholder={
          picurl ? (
            <Picture name={TesmarImages.load_bg} width={side} height={side} />
          ) : (
            <Picture name={TesmarImages.default_png} size={0.8 * side} />
          )
        }
        style={{ width: side, height: side }}
      />
      {is_new && (
        <LinearGradient
          colors={['#FF5C00', '#FCBB7C']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={[styles.new, isHit && styles.besideHit]}
        >
          <Text style={styles.newText}>新品</Text>
        </LinearGradient>
      )}
      {isHit && <Image source={{ uri: settings.hotProductBadgeUrl }} style={styles.hit} aria-label="爆款" />}
    </View>
  );
};

const styles = StyleSheet.create({
  new: { position: 'absolute', top: 0, left: 0, paddingHorizontal: 6, borderRadius: 4 },
  besideHit: { left: 18, paddingLeft: 20 },
  newText: { ...text.tag, fontStyle: 'italic' },
  hit: { position: 'absolute', top: -8, left: -4, width: 36, height: 36 },
});
