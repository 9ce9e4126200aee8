import { StyleSheet, View } from 'react-native';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import { mediaAddress, mediaKind, mediaName, type MediaItem } from '@/ui/media/mediaItem';
import { Toast } from '@/ui/Toast';
import { FileListView, keptFile } from '@/workflow/parts';
import { GridVideoCell } from './GridVideoCell';

/** Photos and videos in a grid. They are uploaded when the form is sent. */
export class MediaUploadGrid extends FileListView {
  protected override get settings() {
    const { maxLength = 9, hideAddText = true, addIconColor = '#9FB2C4' } = this.props;
    return { ...super.settings, maxLength, hideAddText, addIconColor, showMenu: true };
  }

  override showFileTips() {
    this.askForKind('视频', () => this.chooseVideo());
  }

  chooseVideo() {
    this.picker.current?.openVideo(null, (videos) => this.handleResult(videos), Toast.show);
  }

  /** Saved forms name their files by their ids: every entry keeps what is known of it. */
  override formatResult(picked: MediaItem[]) {
    return [...this.state.imageArray, ...picked].filter(Boolean).map(keptFile);
  }

  protected isVideo(item: MediaItem) {
    return mediaKind(item, this.keys) === 'video';
  }

  protected override renderItem(item: MediaItem, side: number) {
    if (!this.isVideo(item)) return null;
    return (
      <GridVideoCell
        videoUri={mediaAddress(item, this.keys)}
        originalFilename={mediaName(item, this.keys)}
        width={side}
        height={side}
        style={styles.video}
      />
    );
  }

  override renderContent(cellSize: number, iconColumns: number) {
    const cells = AttachmentPicker.prototype.renderContent.call(this, cellSize, iconColumns);
    return <View style={styles.cells}>{cells}</View>;
  }
}

const styles = StyleSheet.create({
  // They bring space of their own.
  cells: { marginHorizontal: -11 },
  video: { borderRadius: 4, overflow: 'hidden' },
});
