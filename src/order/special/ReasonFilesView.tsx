import { Component, createRef } from 'react';
import { ActivityIndicator, Linking, StyleSheet, Text, View } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { colours } from '@/ui/colours';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { mediaIcon, mediaKeys } from '@/ui/media/mediaItem';
import { useStoredFile } from '@/ui/media/useStoredFile';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { ReasonFileRow } from './ReasonFileRow';
import { copies, fileKeys, remoteFile } from './reasonFiles';
import type { ReasonFile } from './records';

/** The reason files of an order line. They are brought to the phone and opened there. */
export class ReasonFilesView extends Component<{ files?: ReasonFile[] | null }> {
  private readonly viewer = createRef<ImageViewer>();

  private view = (address: string) => this.viewer.current?.open([address]);

  override render() {
    const { files } = this.props;
    if (!files?.length) return null;
    const keys = mediaKeys(files, fileKeys);
    return (
      <View style={styles.block}>
        <Text style={styles.title}>原因资料</Text>
        {files.map((file, index) => (
          <StoredReason key={keys[index]} file={file} onView={this.view} />
        ))}
        <ImageViewer ref={this.viewer} coverScreen />
      </View>
    );
  }
}

interface StoredReasonProps {
  file: ReasonFile;
  onView(address: string): void;
}

function StoredReason({ file, onView }: StoredReasonProps) {
  const stored = useStoredFile(copies, remoteFile(file));
  const { path, isLoading } = stored;
  const isPicture = mediaIcon(file, fileKeys) === 'png';

  const open = (copy: string) => {
    if (isPicture) onView(`file://${copy}`);
    else PluginList.openFile(copy);
  };

  const view = () => {
    if (isPicture) onView(file.fileUrl);
    else if (path) open(path);
    else Linking.openURL(file.fileUrl).catch(() => Toast.show('文件打开失败'));
  };

  const act = async () => {
    if (path) return open(path);
    const copy = await stored.fetch();
    if (copy.ok) open(copy.data);
    else Toast.show(`下载失败${copy.text}`);
  };

  return (
    <ReasonFileRow file={file} nameLines={1} onView={view}>
      <Touch disabled={isLoading} onPress={() => void act()} style={styles.action}>
        {isLoading && <ActivityIndicator size="small" color="#3366FF" />}
        <Text style={styles.actionText}>{isLoading ? '下载中' : path ? '打开' : '下载'}</Text>
      </Touch>
    </ReasonFileRow>
  );
}

const styles = StyleSheet.create({
  block: { paddingBottom: 8 },
  title: { ...text.body, paddingHorizontal: 10, paddingTop: 8, color: colours.label },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingLeft: 8 },
  actionText: { ...text.value, color: '#3366FF' },
});
