import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { mediaAddress, mediaIcon, mediaName, type MediaItem } from '@/ui/media/mediaItem';
import { MediaPicture } from '@/ui/media/MediaPicture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { fileKeys } from './reasonFiles';

interface ReasonFileRowProps {
  file: MediaItem;
  nameLines: number;
  /** The thumbnail was tapped. */
  onView(): void;
  /** What can be done with the file. */
  children: ReactNode;
}

export function ReasonFileRow({ file, nameLines, onView, children }: ReasonFileRowProps) {
  const icon = mediaIcon(file, fileKeys);
  const address = icon === 'png' ? mediaAddress(file, fileKeys) : icon;
  const name = mediaName(file, fileKeys);
  return (
    <View style={styles.row}>
      <Touch onPress={onView} aria-label={`查看${name}`}>
        <MediaPicture address={address} width={40} height={40} resizeMode="contain" />
      </Touch>
      <Text numberOfLines={nameLines} ellipsizeMode="middle" style={styles.name}>
        {name}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 52, paddingHorizontal: 10 },
  name: { ...text.value, flex: 1, minWidth: 0 },
});
