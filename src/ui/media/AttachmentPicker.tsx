import { Component, createRef, type ReactNode } from 'react';
import { Platform, StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { spendTap } from '@/base/taps';
import { getAndroidPermission } from '@/base/tools/permissions';
import { listOf } from '@/kit/listOf';
import { openInBrowser } from '@/kit/openInBrowser';
import { DialogModal } from '../overlay/DialogModal';
import { gestureComponent } from '../gestureComponent';
import type { GlyphName } from '../icons/glyphs';
import { LoadingOverlay } from '../LoadingOverlay';
import { Toast } from '../Toast';
import { AddCell, AttachmentCell } from './AttachmentCell';
import { afterDialog, explainPermissions } from './explainPermissions';
import { FileChooser, type FileFilter } from './FileChooser';
import { ImagePicker, type PictureOptions } from './ImagePicker';
import { ImageVideoPicker } from './ImageVideoPicker';
import { ImageViewer } from './ImageViewer';
import { mediaAddress, mediaIcon, mediaKeys, mediaName, type MediaItem, type MediaKeys } from './mediaItem';

const DraggableCells = gestureComponent('DraggableCells');

export interface AttachmentPickerProps {
  /** The owner keeps the list: what `callback` gives comes back here. */
  imageArray?: MediaItem[] | null;
  /** Gets the whole list after every change; of a video grid, a list of the picked video. */
  callback?(items: MediaItem[]): void;
  /** Most items. */
  maxLength?: number;
  /** Cells a row. */
  column?: number;
  width?: number;
  /** A "video" grid takes videos alone. */
  mideaType?: string;
  /** "all" takes files of every kind beside pictures. */
  fileType?: string;
  /** "str" turns records that have a `uri` into texts: addresses, or data where `pickOption` asks for it. */
  returnType?: 'obj' | 'str';
  /** Where records hold their address. */
  label?: string;
  /** Where records hold their file name. */
  fileNameLable?: string;
  /** Asks in a small menu between camera and album. */
  showMenu?: boolean;
  pickOption?: PictureOptions;
  /** Taps open items instead of this. */
  clickImg?(item: MediaItem, position: number): void;
  /** Nothing can be added or deleted. */
  disabled?: boolean;
  /** Lets the user sort by dragging. False while he drags: the page must not scroll then. */
  changeScrollEnabled?(enabled: boolean): void;
  addIcon?: GlyphName;
  addIconColor?: string;
  iconSize?: number;
  hideAddText?: boolean;
  /** Stands below the add cell. */
  showTxt?: string;
  /** Of the questions. */
  showCloseIcon?: boolean;
  itemstyle?: StyleProp<ViewStyle>;
  itemImgStyle?: StyleProp<ImageStyle>;
  addstyle?: StyleProp<ViewStyle>;
  delIconViewStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

interface AttachmentPickerState<Props> {
  imageArray: MediaItem[];
  /** What the list was taken from: a redraw of the owner brings new ones, one of our own does not. */
  props?: Props;
  itemsOf(props: Props): MediaItem[];
}

const space = 6;

/**
 * A grid of pictures and files, to which a form adds. It uploads nothing.
 *
 * Components that show or pick attachments in another way extend it and replace single operations.
 */
export class AttachmentPicker<Props extends AttachmentPickerProps = AttachmentPickerProps> extends Component<
  Props,
  AttachmentPickerState<Props>
> {
  static getDerivedStateFromProps<P>(props: P, state: AttachmentPickerState<P>) {
    return props === state.props ? null : { props, imageArray: state.itemsOf(props) };
  }

  override state: AttachmentPickerState<Props> = {
    imageArray: [],
    itemsOf: (props) => this.itemsOf(props),
  };

  protected readonly returnType = this.props.returnType ?? 'obj';
  protected readonly label = this.props.label;
  protected readonly fileNameLable = this.props.fileNameLable;
  /** Which files can be chosen, if not all. */
  protected readonly fileFilter?: FileFilter;

  protected readonly dialog = createRef<DialogModal>();
  protected readonly loading = createRef<LoadingOverlay>();
  protected readonly viewer = createRef<ImageViewer>();
  protected readonly picker = createRef<ImageVideoPicker>();

  /** The list as the owner gives it. */
  protected itemsOf({ imageArray }: Props): MediaItem[] {
    return listOf(imageArray);
  }

  /** The owner's settings with their defaults. `defaultProps` would make each of our own redraws look like his. */
  protected get settings() {
    const { maxLength = 6, column = 4, width = screenWidth, hideAddText = false, showMenu } = this.props;
    const { addIcon = 'add-to', addIconColor = '#cdcdcd', iconSize = 30 } = this.props;
    return { maxLength, column, width, hideAddText, showMenu, addIcon, addIconColor, iconSize };
  }

  protected get keys(): MediaKeys {
    return { label: this.label, fileNameLable: this.fileNameLable };
  }

  private keep(imageArray: MediaItem[]) {
    this.setState({ imageArray });
    this.props.callback?.(imageArray);
  }

  delImage(position: number) {
    // The next one moves under the finger.
    spendTap();
    this.keep(this.state.imageArray.filter((_, index) => index !== position));
  }

  /** The user wants to add something. */
  showTips() {
    void explainPermissions('上传图片或视频，需要您授予摄像头权限和存储权限?', () => this.showFileTips());
  }

  showFileTips() {
    if (this.props.fileType !== 'all') return this.choseImage();
    this.askForKind('所有文件', () => void this.askForFiles());
  }

  /** Pictures, or files of another kind. */
  protected askForKind(text: string, chooseOther: () => void) {
    const later = (choose: () => void) => () => void setTimeout(choose, afterDialog);
    this.dialog.current?.confirm({
      title: '文件类型',
      content: '请选择上传文件类型',
      cancel: { text: '图片', callback: later(() => this.choseImage()) },
      ok: { text, callback: later(chooseOther) },
    });
  }

  private async askForFiles() {
    if (Platform.OS === 'android' && !(await PluginList.checkManagePermission())) {
      return Toast.show('请授予文件管理权限');
    }
    this.chooseFile();
  }

  chooseFile() {
    getAndroidPermission(
      'android.permission.WRITE_EXTERNAL_STORAGE',
      () => FileChooser.Show({ filter: this.fileFilter, onDone: this.takeFile }),
      () => Toast.show('需要您开启存储权限'),
    );
  }

  private takeFile = (uri: string) => {
    const isThere = this.state.imageArray.some((item) => mediaAddress(item, this.keys) === uri);
    if (isThere) return Toast.show('请勿重复选择！');
    this.handleResult([{ uri }]);
  };

  choseImage() {
    const { mideaType, pickOption, callback } = this.props;
    if (mideaType === 'video') {
      return this.picker.current?.openVideo(null, (videos) => callback?.(videos), Toast.show);
    }
    const { maxLength, showMenu } = this.settings;
    const free = maxLength - this.state.imageArray.length;
    if (free < 1) return Toast.show(`最多上传${maxLength}个文件`);
    const pick = showMenu ? this.picker.current?.openImage : ImagePicker.showImagePicker;
    pick?.(
      { minimumCompressSize: 900, imageCount: free, quality: 95, ...pickOption },
      (pictures) => this.handleResult(pictures),
      Toast.show,
    );
  }

  /** The new list, from the old one and what was picked. */
  formatResult(picked: MediaItem[]): MediaItem[] {
    const items = [...this.state.imageArray, ...picked];
    return this.returnType === 'str' ? items.map(this.asText) : items;
  }

  private asText = (item: MediaItem): MediaItem => {
    if (typeof item === 'string') return item;
    return (this.props.pickOption?.enableBase64 && item?.base64) || item?.uri || item;
  };

  handleResult(picked: MediaItem[]) {
    this.keep(this.formatResult(picked));
  }

  clickImg(item: MediaItem, position: number) {
    if (this.props.clickImg) return this.props.clickImg(item, position);
    if (this.getImgType(item) !== 'png') {
      const address = mediaAddress(item, this.keys);
      return /^https?:\/\//.test(address) ? openInBrowser(address) : undefined;
    }
    const { imageArray } = this.state;
    const isPicture = (other: MediaItem) => this.getImgType(other) === 'png';
    this.openViewer(imageArray.filter(isPicture), imageArray.slice(0, position).filter(isPicture).length);
  }

  openLoading(text?: string) {
    this.loading.current?.show(text);
  }

  closeLoading() {
    this.loading.current?.close();
  }

  /** The user doesn't wait for what is loading. */
  protected leaveLoading() {
    this.closeLoading();
  }

  openViewer(items: MediaItem[], position?: number) {
    this.viewer.current?.open(
      items.map((item) => mediaAddress(item, this.keys)),
      position,
    );
  }

  /** "png" for a picture, else the drawing that stands for a file of its kind. */
  getImgType(item: MediaItem) {
    // Addresses of a file service name no file, and a grid of pictures holds nothing else.
    const isNamed = mediaName(item, this.keys).includes('.');
    return isNamed || this.props.fileType === 'all' ? mediaIcon(item, this.keys) : 'png';
  }

  createImageRowList(item: MediaItem, position: number, cellSize: number, iconColumns: number): ReactNode {
    const { disabled, itemstyle, itemImgStyle, delIconViewStyle } = this.props;
    const icon = this.getImgType(item);
    return (
      <AttachmentCell
        side={cellSize - 2 * space}
        address={icon === 'png' ? mediaAddress(item, this.keys) : icon}
        name={mediaName(item, this.keys)}
        onPress={() => this.clickImg(item, position)}
        onDelete={disabled ? undefined : () => this.delImage(position)}
        markSize={iconColumns < 4 ? 16 : 14}
        style={itemstyle}
        imageStyle={itemImgStyle}
        markStyle={delIconViewStyle}
      >
        {this.renderItem(item, cellSize - 2 * space)}
      </AttachmentCell>
    );
  }

  /** What answers to taps by itself, in place of a picture. */
  protected renderItem(_item: MediaItem, _side: number): ReactNode {
    return null;
  }

  renderAddView(cellSize: number, iconColumns: number): ReactNode {
    const { disabled, mideaType, fileType, showTxt, addstyle } = this.props;
    const { maxLength, addIcon, addIconColor, iconSize, hideAddText } = this.settings;
    if (disabled || this.state.imageArray.length >= maxLength) return null;
    return (
      <AddCell
        side={cellSize - 2 * space}
        onPress={() => this.showTips()}
        icon={addIcon}
        iconColor={addIconColor}
        iconSize={iconColumns < 4 ? 35 : iconSize}
        text={
          mideaType === 'video' ? '添加视频' : fileType === 'all' && hideAddText ? '添加附件' : '添加图片'
        }
        hideText={hideAddText}
        caption={showTxt}
        style={addstyle}
      />
    );
  }

  renderContent(cellSize: number, iconColumns: number): ReactNode {
    const { imageArray } = this.state;
    const { changeScrollEnabled } = this.props;
    const { column, width } = this.settings;
    const keys = mediaKeys(imageArray, this.keys);
    const cells = imageArray.map((item, position) => ({
      key: keys[position]!,
      content: this.createImageRowList(item, position, cellSize, iconColumns),
    }));
    const addView = this.renderAddView(cellSize, iconColumns);
    const still = (
      <View style={[styles.cells, { width }]}>
        {cells.map(({ key, content }) => (
          <View key={key} style={styles.slot}>
            {content}
          </View>
        ))}
        {addView && <View style={styles.slot}>{addView}</View>}
      </View>
    );
    if (!changeScrollEnabled) return still;
    return (
      <DraggableCells
        waiting={still}
        cells={cells}
        last={addView}
        columns={Math.floor(column)}
        cellSize={cellSize}
        onDrag={(dragging) => changeScrollEnabled(!dragging)}
        onMove={this.move}
      />
    );
  }

  private move = (from: number, to: number) => {
    const items = [...this.state.imageArray];
    items.splice(to, 0, ...items.splice(from, 1));
    this.keep(items);
  };

  override render() {
    const { containerStyle, showCloseIcon } = this.props;
    const { column, width } = this.settings;
    return (
      <View style={containerStyle}>
        {this.renderContent((width - 10) / column, column > 2 && column <= 4 ? column : 4)}
        <ImageVideoPicker ref={this.picker} />
        <ImageViewer ref={this.viewer} coverScreen />
        <DialogModal ref={this.dialog} showCloseIcon={showCloseIcon} />
        <LoadingOverlay ref={this.loading} nativemodal text="" onLeave={() => this.leaveLoading()} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: 5 },
  slot: { marginHorizontal: space, marginVertical: 10 },
});
