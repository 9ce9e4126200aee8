import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getOSSThumbnail } from '@/base/tools/files';
import { colours } from '../colours';
import { Picture } from '../pictures/Picture';
import { RemotePicture } from '../pictures/RemotePicture';
import { Touch } from '../press/Touch';
import { ImageViewer } from './ImageViewer';

interface PictureGridProps {
  pictures: string[];
  column: number;
  /** Of all cells of a row, with the gaps between them. */
  width: number;
  /** They lie in the object storage, which sends them as small as this. */
  thumbnailWidth?: number;
}

const gap = 4;

/** Square pictures, side by side. A tap shows one large, and the others beside it. */
export function PictureGrid({ pictures, column, width, thumbnailWidth }: PictureGridProps) {
  const viewer = useRef<ImageViewer>(null);
  const side = Math.floor((width - (column - 1) * gap) / column);
  return (
    <View style={[styles.grid, { maxWidth: width }]}>
      {pictures.map((address, index) => (
        <Touch
          key={index}
          aria-label={`图片${index + 1}`}
          onPress={() => viewer.current?.open(pictures, index)}
        >
          <RemotePicture
            uri={thumbnailWidth ? getOSSThumbnail(address, thumbnailWidth) : address}
            placeholder={<Picture name="default_png" size={side} />}
            style={[styles.picture, { width: side, height: side }]}
          />
        </Touch>
      ))}
      <ImageViewer ref={viewer} coverScreen />
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap },
  picture: { borderRadius: 4, backgroundColor: colours.tint },
});
