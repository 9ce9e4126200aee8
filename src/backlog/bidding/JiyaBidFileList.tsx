import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { withQuery } from '@/base/net/address';
import { failure, pending, success } from '@/base/outcome';
import { doDownload, formatFileSize, getFileIcon } from '@/base/tools/files';
import type { ActionSteps } from '@/kit/Actions';
import { Choice } from '@/kit/Choice';
import { LocalFiles } from '@/kit/LocalFiles';
import { basestyle } from '@/ui/basestyle';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Tick } from '@/ui/marks/Tick';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { mediaIcon } from '@/ui/media/mediaItem';
import { MediaPicture } from '@/ui/media/MediaPicture';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { bidding } from '../calls';

interface BidFile {
  id?: number | string;
  fileId?: string | null;
  fileName?: string | null;
  createTime?: string | null;
  fileSize?: number | string | null;
}

const copies = new LocalFiles('积压竞标');

const isThere = ({ fileId }: BidFile) => isDataValid(fileId);

/** The files that the maker publishes for the bids. */
export class JiyaBidFileList extends ListScreen<BidFile> {
  override title = '下载文件';
  protected override backend = bidding;
  private readonly choice = this.uses(new Choice<BidFile>(({ fileId }) => fileId ?? ''));
  private readonly viewer = createRef<ImageViewer>();

  list = this.paged({
    size: 2000000,
    load: ({ page, pagesize: pageSize }) => this.api.post('getFileList', { page, pageSize }),
  });

  protected override listLook = () => ({
    toastText: '暂无文件',
    contentContainerStyle: { paddingTop: 10 },
  });

  private fetch = ({ fileId, fileName }: BidFile) =>
    pending<string>(async (signal) => {
      const file = {
        fileId: fileId ?? '',
        originalFilename: fileName ?? '',
        url: withQuery(this.endpoints?.downloadFile ?? '', { isSource: true, fileId }),
      };
      const copy = await copies.fetch(file, { signal, onProgress: this.busy.progress });
      return copy.ok ? copy : failure(`${fileName ?? ''}下载失败!${copy.text}`);
    });

  private fetchZip() {
    const fileIds = this.choice.rows.map(({ fileId }) => fileId!);
    const path = copies.pathOf({ fileId: fileIds.join(), originalFilename: '积压竞标附件.zip' });
    return doDownload(this.endpoints?.downloadFiles ?? '', path, {
      onProgress: this.busy.progress,
      method: 'POST',
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/json;charset=UTF-8',
        from: 'vkq',
      },
      data: JSON.stringify({ isSource: true, fileIds }),
    });
  }

  private download = (steps: Pick<ActionSteps<void, string>, 'send' | 'failed' | 'then'>) =>
    this.run({
      reads: true,
      wait: '下载中',
      done: '下载成功',
      failed: (reason) => `下载失败${reason}`,
      ...steps,
    });

  private openFile = (path: string) => {
    if (getFileIcon(path) === 'png') this.viewer.current?.open([`file://${path}`]);
    else PluginList.openFile(path);
  };

  private downloadOne = (file: BidFile) =>
    isThere(file)
      ? void this.download({ send: () => this.fetch(file), then: this.openFile })
      : this.tell('文件有误，无法下载');

  private downloadChosen = () =>
    this.download({
      send: async () => {
        const outcomes = await Promise.all(this.choice.rows.map(this.fetch));
        return outcomes.find(({ ok }) => !ok) ?? success('');
      },
      // It names the file and says the same.
      failed: (reason) => reason,
    });

  override renderRow = (file: BidFile) => {
    const { fileName, createTime, fileSize } = file;
    return (
      <View style={styles.row}>
        <Touch
          role="checkbox"
          aria-checked={this.choice.has(file)}
          aria-label={fileName ?? ''}
          disabled={!isThere(file)}
          hitSlop={12}
          onPress={() => this.choice.toggle(file)}
        >
          <Tick isOn={this.choice.has(file)} />
        </Touch>
        <MediaPicture
          address={mediaIcon({ originalFilename: fileName ?? '' })}
          width={38}
          height={38}
          resizeMode="contain"
        />
        <View style={styles.texts}>
          <Text style={text.body}>{fileName}</Text>
          <Text style={text.note}>
            {createTime}　{isDataValid(fileSize) && formatFileSize(fileSize)}
          </Text>
        </View>
        <Touch
          aria-label={`下载${fileName ?? ''}`}
          hitSlop={8}
          onPress={() => this.downloadOne(file)}
          style={styles.button}
        >
          <IconFont name="mobanxiazai" size={16} color={colours.blue} />
        </Touch>
      </View>
    );
  };

  protected override renderFooter() {
    const isNone = !this.choice.count;
    return (
      <>
        <ChoiceBar choice={this.choice} rows={this.list.rows.filter(isThere)}>
          <FootButton
            text="下载压缩附件"
            disabled={isNone}
            onPress={() =>
              void this.download({ send: () => this.fetchZip(), then: (path) => PluginList.openFile(path) })
            }
          />
          <FootButton filled text="下载文件" disabled={isNone} onPress={() => void this.downloadChosen()} />
        </ChoiceBar>
        <ImageViewer ref={this.viewer} coverScreen />
      </>
    );
  }
}

const styles = StyleSheet.create({
  row: {
    ...basestyle.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginBottom: 10,
    padding: 10,
  },
  texts: { flex: 1, gap: 2 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: colours.lightBlue,
  },
});
