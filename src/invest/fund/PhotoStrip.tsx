import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { MediaItem } from '@/ui/media/mediaItem';
import { text } from '@/ui/text';
import { photoGroups, type BrandFundApplication } from './funds';
import { Photo, type OpenPhotos } from './Photo';

interface PhotoStripProps {
  application: BrandFundApplication;
  onOpen: OpenPhotos;
}

const More = ({ photos }: { photos: MediaItem[] }) =>
  photos.length > 1 && (
    <View style={styles.more}>
      <IconFont name="plus2" size={8} color={colours.white} />
      <Text style={text.tag}>{photos.length - 1}</Text>
    </View>
  );

/** The photos of an application in small, a column for each group. */
export const PhotoStrip = ({ application, onOpen }: PhotoStripProps) => (
  <View style={styles.strip}>
    {photoGroups.map(({ field, title, short = title }) => {
      const photos = listOf(application[field]);
      return (
        <View key={field} style={styles.group}>
          <Text numberOfLines={1} style={text.note}>
            {short}
          </Text>
          <View>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.photos}
            >
              {photos.map((_, position) => (
                <Photo key={position} {...{ photos, position, onOpen }} label={title} size={30} />
              ))}
            </ScrollView>
            <More photos={photos} />
          </View>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 8 },
  group: { flex: 1, minWidth: 0, gap: 4 },
  photos: { gap: 4, minHeight: 30 },
  more: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1,
    paddingHorizontal: 4,
    backgroundColor: 'rgba(0,0,0,0.5)',
    pointerEvents: 'none',
  },
});
