import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

export interface InvestProductRow {
  id: number | string;
  name?: string;
  remark?: string | null;
  images?: string[] | null;
}

interface ProductCardProps {
  product: InvestProductRow;
  onPress(): void;
}

export const ProductCard = ({ product: { name, remark, images }, onPress }: ProductCardProps) => (
  <Touch disabled={!images?.length} onPress={onPress} style={styles.card}>
    <RemotePicture
      uri={images?.[0]}
      resizeMode="contain"
      placeholder={<Picture name="default_png" size={70} />}
      style={styles.picture}
    />
    <View style={styles.words}>
      <Text style={text.heading}>{name}</Text>
      <Text numberOfLines={3} style={text.label}>
        {remark}
      </Text>
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, flexDirection: 'row', gap: 12, marginBottom: 10, padding: 12 },
  picture: { width: 90, height: 90 },
  words: { flex: 1, gap: 6 },
});
