import { Component, createRef } from 'react';
import { ActivityIndicator, Linking, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { Latest } from '@/base/outcome';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { mediaIcon, mediaKeys } from '@/ui/media/mediaItem';
import { Touch } from '@/ui/press/Touch';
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
          <StoredFile key={keys[index]} file={file} onView={this.view} />
        ))}
        <ImageViewer ref={this.viewer} coverScreen />
      </View>
    );
  }
}

interface StoredFileProps {
  file: ReasonFile;
  onView(address: string): void;
}

interface StoredFileState {
  /** Where its copy lies. */
  path?: string;
  isLoading?: boolean;
}

class StoredFile extends Component<StoredFileProps, StoredFileState> {
  override state: StoredFileState = {};
  private readonly downloads = new Latest();
  private readonly isPicture = mediaIcon(this.props.file, fileKeys) === 'png';

  override componentDidMount() {
    void copies.find(remoteFile(this.props.file)).then((copy) => this.setState({ path: copy?.path }));
  }

  override componentWillUnmount() {
    this.downloads.abort();
  }

  private open(path: string) {
    if (this.isPicture) this.props.onView(`file://${path}`);
    else PluginList.openFile(path);
  }

  private view = () => {
    const { file, onView } = this.props;
    const { path } = this.state;
    if (this.isPicture) onView(file.fileUrl);
    else if (path) this.open(path);
    else Linking.openURL(file.fileUrl).catch(() => Toast.show('文件打开失败'));
  };

  private act = async () => {
    const { path } = this.state;
    if (path) return this.open(path);
    this.setState({ isLoading: true });
    const copy = await this.downloads.run(copies.fetch(remoteFile(this.props.file)));
    this.setState({ isLoading: false, path: copy.ok ? copy.data : undefined });
    if (copy.ok) this.open(copy.data);
    else Toast.show(`下载失败${copy.text}`);
  };

  override render() {
    const { path, isLoading } = this.state;
    return (
      <ReasonFileRow file={this.props.file} nameLines={1} onView={this.view}>
        <Touch disabled={isLoading} onPress={this.act} style={styles.action}>
          {isLoading && <ActivityIndicator size="small" color="#3366FF" />}
          <Text style={styles.actionText}>{isLoading ? '下载中' : path ? '打开' : '下载'}</Text>
        </Touch>
      </ReasonFileRow>
    );
  }
}

const styles = StyleSheet.create({
  block: { paddingBottom: 8 },
  title: { paddingHorizontal: 10, paddingTop: 8, color: '#666', fontSize: Size(14), lineHeight: Size(21) },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingLeft: 8 },
  actionText: { color: '#3366FF', fontSize: Size(13), lineHeight: Size(19) },
});
