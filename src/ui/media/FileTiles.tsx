import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { listOf } from '@/kit/listOf';
import type { LocalFiles, RemoteFile } from '@/kit/LocalFiles';
import { colours } from '../colours';
import { LoadingOverlay } from '../LoadingOverlay';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { Toast } from '../Toast';
import { ImageViewer } from './ImageViewer';
import { mediaIcon, mediaName } from './mediaItem';
import { MediaPicture } from './MediaPicture';
import { useStoredFile } from './useStoredFile';

interface FileTilesProps {
  files?: readonly RemoteFile[] | null;
  /** Where their copies lie. */
  copies: LocalFiles;
}

/** Attachments, two in a row. A tap brings one to the phone and opens it; pictures go to the album as well. */
export function FileTiles({ files: given, copies }: FileTilesProps) {
  const files = listOf(given);
  const viewer = useRef<ImageViewer>(null);
  return (
    <View style={styles.tiles}>
      {files.map((file, index) => (
        <FileTile
          key={`${index}${copies.pathOf(file)}`}
          file={file}
          copies={copies}
          onPicture={(address) => viewer.current?.open([address])}
        />
      ))}
      {files.length % 2 > 0 && <View style={styles.place} />}
      <ImageViewer ref={viewer} coverScreen />
    </View>
  );
}

interface FileTileProps {
  file: RemoteFile;
  copies: LocalFiles;
  onPicture(address: string): void;
}

function FileTile({ file, copies, onPicture }: FileTileProps) {
  const stored = useStoredFile(copies, file);
  const icon = mediaIcon(file);
  const isPicture = icon === 'png';

  const open = async () => {
    const copy = await stored.fetch();
    if (!copy.ok) Toast.show(copy.text);
    else if (isPicture) onPicture(`file://${copy.data}`);
    else PluginList.openFile(copy.data);
  };

  return (
    <Touch onPress={() => void open()} style={styles.tile}>
      <MediaPicture
        address={isPicture ? file.url || file.downloadUrl || icon : icon}
        width={40}
        height={40}
        resizeMode="contain"
      />
      <Text numberOfLines={2} style={[text.value, styles.name]}>
        {mediaName(file)}
      </Text>
      <Text style={[text.note, !stored.path && styles.link]}>{stored.path ? '已下载' : '下载'}</Text>
      <LoadingOverlay
        nativemodal
        loading={stored.isLoading && !stored.path}
        text={stored.progress}
        onLeave={stored.stop}
      />
    </Touch>
  );
}

const place = { flexGrow: 1, flexBasis: '40%' } as const;

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  place,
  tile: {
    ...place,
    gap: 6,
    alignItems: 'center',
    padding: 10,
    borderRadius: 6,
    backgroundColor: colours.tint,
  },
  name: { textAlign: 'center' },
  link: { color: colours.link, fontWeight: 'bold', textDecorationLine: 'underline' },
});
