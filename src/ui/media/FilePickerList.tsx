import { Component } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isIOS, Size } from '@/base/constStr';
import { disk } from '@/base/files/disk';
import { decoded } from '@/base/files/localPath';
import { spendTap } from '@/base/taps';
import { formatFileSize, getFileIcon, getFileNameByPath } from '@/base/tools/files';
import { getAndroidPermission } from '@/base/tools/permissions';
import { listOf } from '@/kit/listOf';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import type { GlyphName } from '../icons/glyphs';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { TesmarImages } from '../pictures/TesmarImages';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { Toast } from '../Toast';
import { chooseImg } from './chooseImg';
import { FileChooser } from './FileChooser';

type FileEntry = Record<string, any>;

interface FilePickerListProps {
  /** The files at the start. From then on the list keeps them itself. */
  fileArr?: FileEntry[] | null;
  /** Gets the whole list after every change. */
  callback?(files: FileEntry[]): void;
  maxLength: number;
  /** Under which names an entry holds its local path, its name and its size in bytes. */
  uriLabel: string;
  nameLabel: string;
  sizeLabel: string;
  addIconName: GlyphName;
  addIconColor: string;
  addIconSize: number;
}

const drawings: Record<string, PictureName> = {
  png: TesmarImages.fileTypeImage,
  icon_excel: TesmarImages.excel,
  icon_pdf: TesmarImages.pdf,
};

/** The documents of a form, one below the other. It uploads nothing. */
export class FilePickerList extends Component<FilePickerListProps, { files: FileEntry[] }> {
  static defaultProps = {
    maxLength: 10,
    uriLabel: 'fileUri',
    nameLabel: 'fileName',
    sizeLabel: 'fileSize',
    addIconName: 'add-to',
    addIconColor: '#C9C9C9',
    addIconSize: Size(21),
  };

  override state = { files: listOf(this.props.fileArr).filter(Boolean) };

  private keep(files: FileEntry[]) {
    this.setState({ files });
    this.props.callback?.(files);
  }

  private choose = () => {
    if (isIOS) {
      chooseImg(({ uri, fileSize }) => this.add(uri, fileSize), Toast.show, {
        type: 'path',
        allowsEditing: false,
      });
      return;
    }
    getAndroidPermission(
      'android.permission.READ_EXTERNAL_STORAGE',
      () => FileChooser.Show({ onDone: async (path) => this.add(path, (await disk.info(path))?.size) }),
      () => Toast.show('请开启读取文件的权限！'),
    );
  };

  private add(path: string, size = 0) {
    const { uriLabel, nameLabel, sizeLabel } = this.props;
    const { files } = this.state;
    if (files.some((file) => file[uriLabel] === path)) return Toast.show('请勿重复选择！');
    const name = decoded(getFileNameByPath(path));
    this.keep([...files, { [uriLabel]: path, [nameLabel]: name, [sizeLabel]: size }]);
  }

  private remove(file: FileEntry) {
    // The next one moves under the finger.
    spendTap();
    this.keep(this.state.files.filter((other) => other !== file));
  }

  private renderRow = (file: FileEntry, position: number) => {
    const { uriLabel, nameLabel, sizeLabel } = this.props;
    const name = String(file[nameLabel] ?? '');
    return (
      <View key={file[uriLabel] ?? position} style={styles.row}>
        <Picture name={drawings[getFileIcon(name)] ?? TesmarImages.word} width={50} height={50} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {Number(file[sizeLabel]) > 0 && <Text style={styles.size}>{formatFileSize(file[sizeLabel])}</Text>}
        </View>
        <Touch style={styles.mark} aria-label="删除" onPress={() => this.remove(file)}>
          <IconFont name="close-circle-fill" size={Size(18)} color="#000" />
        </Touch>
      </View>
    );
  };

  override render() {
    const { maxLength, addIconName, addIconColor, addIconSize } = this.props;
    const { files } = this.state;
    return (
      <View style={styles.list}>
        {files.map(this.renderRow)}
        {files.length < maxLength && (
          <Touch style={styles.add} onPress={this.choose} aria-label="添加文件">
            <IconFont name={addIconName} color={addIconColor} size={addIconSize} />
          </Touch>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, gap: 4 },
  name: { color: colours.ink, fontSize: Size(15) },
  size: { ...text.note, color: '#999' },
  mark: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  add: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: '#F0F0F0',
  },
});
