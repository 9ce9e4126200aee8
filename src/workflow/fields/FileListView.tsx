/*
 * Lists attached files as rows with a thumbnail, name and size, on top of the state and upload
 * handling of `AttachmentPicker`. `content` is turned into entries by `initImages`, and the rows
 * are drawn from `imageArray` in the state. A download first looks for a copy on the phone,
 * fetches one only if there is none, and then opens it. Subclasses can replace single steps, such
 * as how entries are made or how rows look.
 */
import type { ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { getFileExtensionByPath } from '@/base/files/localPath';
import { PluginList } from '@/base/native/PluginList';
import { Latest } from '@/base/outcome';
import { formatFileSize } from '@/base/tools/files';
import type { RemoteFile } from '@/kit/LocalFiles';
import { percent } from '@/kit/percent';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { AttachmentPicker, type AttachmentPickerProps } from '@/ui/media/AttachmentPicker';
import { mediaAddress, mediaKeys, mediaName, type MediaItem, type MediaRecord } from '@/ui/media/mediaItem';
import { MediaPicture } from '@/ui/media/MediaPicture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { attachmentsIn } from '../attachments';
import { FieldTitle, fieldStyles } from './FieldRow';
import { fileKeys, shownFiles } from './files';

export interface FileListViewProps extends AttachmentPickerProps {
  content?: unknown;
  /** Every stored file can be brought to the phone and opened there. */
  canDownload?: boolean;
  /** Where the copies of its process lie. */
  folder?: string;
  /** "detail" only shows the files. */
  showFrom?: string;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Says what kind of files is asked for. */
  textTips?: string;
  notRequired?: boolean;
  hasBottomLine?: boolean | number;
  style?: StyleProp<ViewStyle>;
}

type FileRecord = MediaRecord & RemoteFile;

/**
 * In lower case, because `openFile` lowers the extension before it looks here.
 */
const pictureExtensions = ['png', 'jpg', 'jpeg'];

/** Attached files, one below the other. The upload screens of other modules extend it. */
export class FileListView<
  Props extends FileListViewProps = FileListViewProps,
> extends AttachmentPicker<Props> {
  protected override readonly label: string | undefined = fileKeys.label;
  protected override readonly fileNameLable: string | undefined = fileKeys.fileNameLable;
  /**
   * Read once, when the instance is created; a later change of the prop has no effect on it.
   */
  protected override readonly returnType = this.props.returnType ?? 'str';
  protected readonly uploadText: string = '上传';
  /**
   * Each list has its own, which unmounting and leaving the loading display both abort.
   */
  private readonly downloads = new Latest();

  override componentWillUnmount() {
    this.downloads.abort();
  }

  /** The entries of a list as they are shown. */
  initImages(content: unknown): MediaItem[] {
    return shownFiles(content);
  }

  /**
   * Goes through `initImages`, so a subclass that overrides that method changes the result here
   * too.
   */
  protected override itemsOf({ content }: Props) {
    return this.initImages(content);
  }

  /**
   * A getter, so that each use follows the present `folder` instead of the one at mounting.
   */
  private get copies() {
    return attachmentsIn(this.props.folder);
  }

  /** Where the copy of a file lies on the phone. */
  getFilePath(entry: FileRecord) {
    return this.copies.pathOf(entry);
  }

  /**
   * Opens the file at once if a copy is known. Otherwise it shows the loading display, fetches the
   * copy through `downloads`, and either opens it or shows the reason for the failure.
   * `canDownload` is not tested here but where the mark is drawn.
   */
  async download(entry: FileRecord) {
    const known = await this.copies.find(entry);
    // A known copy needs neither the network nor the loading display.
    if (known) return this.openFile(entry, known.path);
    this.openLoading('下载中');
    // Each report of progress calls `openLoading` again, which replaces the first text with a
    // percentage.
    const onProgress = (part: number) => this.openLoading(percent(part));
    const copy = await this.downloads.run(this.copies.fetch(entry, { onProgress }));
    // Comes before the result is looked at, so that the loading display is closed after a failure
    // as well as before a file opens.
    this.closeLoading();
    if (copy.ok) this.openFile(entry, copy.data);
    else Toast.show(`下载失败${copy.text}`);
  }

  /**
   * Leaving the loading display gives up the download behind it; the inherited handling follows.
   */
  protected override leaveLoading() {
    this.downloads.abort();
    super.leaveLoading();
  }

  /** Opens the copy of a file: a picture here, any other in an app that can show it. */
  openFile(
    entry: FileRecord,
    path = this.getFilePath(entry),
    extension = getFileExtensionByPath(mediaName(entry, this.keys)),
  ) {
    if (pictureExtensions.includes(extension.toLowerCase())) this.openViewer([`file://${path}`]);
    else PluginList.openFile(path, extension);
  }

  /**
   * Takes away the upload and delete marks. Looking at pictures and downloading don't depend on
   * it, so both remain possible in details.
   */
  protected get isReadOnly() {
    return this.props.showFrom === 'detail' || Boolean(this.props.disabled);
  }

  private renderHeader() {
    const { title, titleStyle, showFrom, notRequired, textTips = '附件' } = this.props;
    // Differs from `isReadOnly`: a form that is merely disabled still shows its star and its hint.
    const isDetail = showFrom === 'detail';
    // Details without a title have nothing to put into the header. In a form it is drawn even
    // then, because it holds the hint and the upload mark.
    if (isDetail && !title) return null;
    return (
      <View style={styles.header}>
        <FieldTitle item={{ title, titleStyle }} star={!isDetail && !notRequired} />
        {!isDetail && <Text style={[text.note, styles.hint]}>{textTips}</Text>}
        {!this.isReadOnly && (
          <Touch onPress={() => this.showTips()} hitSlop={8} style={styles.upload}>
            <Text style={[text.note, styles.uploadText]}>{this.uploadText}</Text>
          </Touch>
        )}
      </View>
    );
  }

  private renderThumbnail(entry: MediaItem, index: number) {
    // The answer "png" stands for pictures as a whole here. Any other answer is itself passed to
    // `MediaPicture` as the address, in place of the file's own.
    const kind = this.getImgType(entry);
    const isPicture = kind === 'png';
    const address = isPicture ? mediaAddress(entry, this.keys) : kind;
    const picture = <MediaPicture address={address} width={35} height={35} resizeMode="contain" />;
    // Only pictures react to a tap on the thumbnail.
    if (!isPicture) return picture;
    return (
      <Touch onPress={() => this.clickImg(entry, index)} hitSlop={5} aria-label="查看图片">
        {picture}
      </Touch>
    );
  }

  /** The rows of the files. */
  renderImageArrayMap(rowStyle?: StyleProp<ViewStyle>, nameProps?: TextProps): ReactNode {
    const { imageArray } = this.state;
    // Worked out for the whole array at once and matched by position, so both must keep the same
    // order.
    const keys = mediaKeys(imageArray, this.keys);
    return imageArray.map((entry, index) => {
      // An entry can be a plain string. It then has no record, and its row shows neither a size
      // nor a download mark.
      const record = typeof entry === 'object' ? entry : undefined;
      return (
        <View key={keys[index]} style={[styles.row, rowStyle]}>
          {this.renderThumbnail(entry, index)}
          <View style={styles.words}>
            <Text {...nameProps} style={[text.value, nameProps?.style]}>
              {mediaName(entry, this.keys)}
            </Text>
            {record?.fileSize ? <Text style={text.note}>{formatFileSize(record.fileSize)}</Text> : null}
          </View>
          {record && this.props.canDownload && (
            <Touch onPress={() => void this.download(record)} style={styles.mark} aria-label="下载">
              <IconFont name="mobanxiazai" size={18} color={colours.label} />
            </Touch>
          )}
          {!this.isReadOnly && (
            <Touch
              onPress={() => this.delImage(index)}
              style={[styles.mark, this.props.delIconViewStyle]}
              aria-label="删除"
            >
              <IconFont name="fork" size={16} color={colours.label} />
            </Touch>
          )}
        </View>
      );
    });
  }

  /**
   * The cell measures belong to the grid of the base class; rows take the full width and don't use
   * them.
   */
  override renderContent(_cellSize: number, _iconColumns: number): ReactNode {
    // The line is drawn unless it is turned off: leaving the prop out means true, while false or 0
    // removes it.
    const { hasBottomLine = true, style } = this.props;
    return (
      <View style={[styles.list, Boolean(hasBottomLine) && fieldStyles.line, style]}>
        {this.renderHeader()}
        {this.renderImageArrayMap()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  list: { gap: 8, paddingVertical: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  hint: { flex: 1, textAlign: 'right' },
  upload: { minHeight: 28, justifyContent: 'center', paddingHorizontal: 4 },
  uploadText: { color: colours.blue },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 51,
    paddingLeft: 10,
    borderRadius: 6,
    backgroundColor: colours.lightBlue,
  },
  words: { flex: 1, minWidth: 0, gap: 2, paddingVertical: 8 },
  mark: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
});
