import { createRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Format, Size } from '@/base/constStr';
import { disk } from '@/base/files/disk';
import { getDownloadPath } from '@/base/files/downloadFolder';
import type { LocalEntry } from '@/base/files/entry';
import { joinPath } from '@/base/files/localPath';
import { PluginList } from '@/base/native/PluginList';
import { failure, pending, success } from '@/base/outcome';
import { formatFileSize, getFileIcon } from '@/base/tools/files';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/pictures/Picture';
import type { PictureName } from '@/ui/pictures/pictures';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';

interface Place {
  /** The folders from the download folder to the one in view. */
  pathArr: string[];
}

/** Folders by name, then files with the newest first. */
const inOrder = (a: LocalEntry, b: LocalEntry) =>
  Number(b.isDir) - Number(a.isDir) ||
  (a.isDir ? a.name.localeCompare(b.name, 'zh-CN') : b.changed - a.changed);

const listFolder = ({ pathArr }: Place) =>
  pending<LocalEntry[]>(() =>
    disk.list(joinPath(getDownloadPath(), ...pathArr)).then(
      (entries) => success(entries.filter(({ name }) => !name.startsWith('.')).sort(inOrder)),
      () => failure('文件夹读取失败'),
    ),
  );

/** The downloads of the app, folder by folder. Other apps open the files. */
export class FileBrowse extends ListScreen<LocalEntry> {
  override title = '文件管理';
  override list = this.paged({ query: { pathArr: [] as string[] }, load: listFolder });
  private readonly pathBar = createRef<ScrollView>();

  private goTo = (pathArr: string[]) => {
    this.list.query = { pathArr };
    void this.list.reload();
  };

  private openEntry = ({ isDir, name, path }: LocalEntry) => {
    if (isDir) this.goTo([...this.list.query.pathArr, name]);
    else PluginList.openFile(path);
  };

  override renderRow = (entry: LocalEntry) => (
    <Touch style={styles.row} onPress={() => this.openEntry(entry)}>
      <Picture name={entry.isDir ? 'iconfolder' : (getFileIcon(entry.name) as PictureName)} size={34} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {entry.name}
        </Text>
        {!entry.isDir && (
          <Text style={styles.detail}>
            {formatFileSize(entry.size)}　{Format(new Date(entry.changed), 'yyyy-MM-dd hh:mm')}
          </Text>
        )}
      </View>
      {entry.isDir && <IconFont name="return-01" color={colours.faint} size={Size(14)} />}
    </Touch>
  );

  private renderStep(text: string, pathArr: string[]) {
    return (
      <Touch key={pathArr.length} style={styles.step} hitSlop={4} onPress={() => this.goTo(pathArr)}>
        <Text numberOfLines={1} style={styles.stepText}>
          {text}
        </Text>
        <IconFont name="sanjiaoxingxia" color={colours.faint} size={11} style={styles.triangle} />
      </Touch>
    );
  }

  protected override renderHeader() {
    const { pathArr } = this.list.query;
    return (
      <ScrollView
        ref={this.pathBar}
        horizontal
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={() => this.pathBar.current?.scrollToEnd()}
        style={styles.pathBar}
        contentContainerStyle={styles.path}
      >
        {this.renderStep('全部文件', [])}
        {pathArr.map((name, index) => this.renderStep(name, pathArr.slice(0, index + 1)))}
      </ScrollView>
    );
  }

  protected override listLook() {
    return { toastText: '暂无文件' };
  }
}

const styles = StyleSheet.create({
  pathBar: { flexGrow: 0, backgroundColor: colours.white },
  path: { paddingHorizontal: 8 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 40, paddingHorizontal: 4 },
  stepText: { ...text.note, maxWidth: 120 },
  triangle: { transform: [{ rotate: '-90deg' }] },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 62,
    marginTop: 1,
    paddingHorizontal: 14,
    paddingVertical: 8,
    backgroundColor: colours.white,
  },
  words: { flex: 1, gap: 3 },
  name: text.body,
  detail: text.note,
});
