import { StyleSheet, Text } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { ProductPicture } from '@/product/parts';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { RemoveMark } from '../kit/RemoveMark';
import type { AlbumProductRow } from './records';

/** Three of them stand side by side. */
const cellWidth = (screenWidth - 32) / 3;

interface AlbumProductCellProps {
  product: AlbumProductRow;
  onPress(): void;
  /** Takes it out of the album. */
  onRemove?(): void;
}

/** A product of an album. */
export const AlbumProductCell = ({ product, onPress, onRemove }: AlbumProductCellProps) => (
  <Touch holdsButtons={Boolean(onRemove)} onPress={onPress} style={styles.cell}>
    <ProductPicture product={product} side={pictureSide} />
    <Text numberOfLines={1} style={styles.name}>
      {product.productname}
    </Text>
    {onRemove && <RemoveMark onPress={onRemove} />}
  </Touch>
);

const pictureSide = cellWidth - 14;

const styles = StyleSheet.create({
  cell: {
    width: cellWidth,
    height: cellWidth + 35,
    alignSelf: 'center',
    alignItems: 'center',
    gap: 6,
    paddingTop: 10,
    backgroundColor: colours.white,
  },
  name: { ...text.note, maxWidth: pictureSide, color: colours.ink },
});
