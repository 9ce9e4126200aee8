/*
 * Runs files through their whole round: download, listing, removal, saving a picture, choosing one
 * and uploading it. Downloads and removals both end by reading the folder again, so the list on
 * screen comes from the disk and not from bookkeeping here. A chosen picture is kept in the state,
 * which brings up the preview and the two upload presses; the outcome of an upload is shown as
 * text below them.
 */
import { Component } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { disk } from '@/base/files/disk';
import type { LocalEntry } from '@/base/files/entry';
import { getfileManagerUrl } from '@/base/files/fileService';
import { joinPath } from '@/base/files/localPath';
import type { Outcome } from '@/base/outcome';
import { LocalFiles } from '@/kit/LocalFiles';
import type { ChosenMedia } from '@/ui/media/chooseImg';
import { FileTiles } from '@/ui/media/FileTiles';
import { Toast } from '@/ui/Toast';
// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- shows what it lends
import { Tools } from '@/ui/Tools';
import { Example, Press } from '../Example';

/**
 * The folder name is repeated in list below. The two must stay equal, or downloaded copies would
 * not turn up in the listing.
 */
const files = new LocalFiles('组件示例');
const service = getfileManagerUrl();
/**
 * The keys double as file ids: they are appended to the service addresses, and door is also the
 * picture that save fetches. Renaming a key therefore changes what is requested.
 */
const samples = {
  door: '防盗门样品.jpg',
  video: '门锁演示.mp4',
  report: '产品检测报告.pdf',
  notes: '安装说明.txt',
  missing: '不存在的文件.pdf',
};

/**
 * Six tiles: the five samples with a download address, and one entry without url. That last one
 * reuses the id notes, so fileId is not unique in this list.
 */
const attachments = [
  ...Object.entries(samples).map(([fileId, originalFilename]) => ({
    fileId,
    originalFilename,
    url: service.imgdownload + fileId,
  })),
  { fileId: 'notes', originalFilename: '华东地区第三季度工程项目施工日志与安装日报汇总表（最终版）.xlsx' },
];

interface State {
  copies: LocalEntry[];
  /**
   * Unset until a picture is chosen. The preview and both upload presses are drawn only when it is
   * there, so their handlers can read chosen.path without a check.
   */
  chosen?: ChosenMedia;
  result: string;
}

/** Downloads, what lies in the download folder, pictures, and both uploads. */
export default class FilesSection extends Component<{}, State> {
  override state: State = { copies: [], result: '' };

  /**
   * Copies from earlier visits are listed at once, before anything is downloaded.
   */
  override componentDidMount() {
    void this.list();
  }

  private list = async () =>
    this.setState({ copies: await disk.list(joinPath(Tools.getDownloadPath(), '组件示例')) });

  /**
   * The toast tells success or the reason of the failure, and the folder is read again in both
   * cases. The id is joined to the service address as it is, with no separator added.
   */
  private download = async (fileId: string, originalFilename: string) => {
    const copy = await files.fetch({ fileId, originalFilename, url: service.imgdownload + fileId });
    Toast.show(copy.ok ? '下载成功' : `下载失败${copy.text}`);
    await this.list();
  };

  private remove = async ({ path }: LocalEntry) => {
    await disk.remove(path);
    // Runs after the removal has been awaited; an earlier read could still find the file.
    await this.list();
  };

  /**
   * Returns the handler for one type, so that both presses share the code. Choosing again replaces
   * the earlier picture, and a failure goes straight to Toast.show.
   */
  private choose = (type: 'path' | 'base64') => () =>
    Tools.chooseImg((chosen) => this.setState({ chosen }), Toast.show, { type, allowsEditing: false });

  /**
   * Takes the running upload as a promise, which lets both upload calls share it although their
   * data differ. Success is shown as JSON indented by one space, failure as its text.
   */
  private tell = async (sent: Promise<Outcome<unknown>>) => {
    const outcome = await sent;
    this.setState({ result: outcome.ok ? JSON.stringify(outcome.data, null, 1) : outcome.text });
  };

  /**
   * The two callbacks report success with a fixed text and failure with whatever text Tools passes
   * on.
   */
  private save = () =>
    Tools.saveImgToCamera(`${service.imgview}door`, '', () => Toast.show('保存成功'), Toast.show);

  override render() {
    const { copies, chosen, result } = this.state;
    return (
      <>
        <Example title="LocalFiles">
          {Object.entries(samples).map(([id, name]) => (
            <Press key={id} text={`下载 ${name}`} onPress={() => void this.download(id, name)} />
          ))}
        </Example>
        <Example title="FileTiles">
          <FileTiles files={attachments} copies={files} />
        </Example>
        <Example title="disk.list, disk.remove">
          {copies.map((copy) => (
            <Press
              key={copy.path}
              text={`删除 ${copy.name}　${Tools.formatFileSize(copy.size)}`}
              onPress={() => void this.remove(copy)}
            />
          ))}
        </Example>
        <Example title="saveImgToCamera">
          <Press text="保存图片" onPress={this.save} />
        </Example>
        <Example title="chooseImg, postImage, postImageList">
          <Press text="选择图片" onPress={this.choose('path')} />
          <Press text="选择图片 base64" onPress={this.choose('base64')} />
          {chosen && (
            <View style={styles.chosen}>
              <Image source={{ uri: chosen.uri }} style={styles.picture} />
              <Text>{`${chosen.fileName}\n${chosen.width} × ${chosen.height}`}</Text>
            </View>
          )}
          {chosen && (
            <>
              <Press
                text="postImage"
                onPress={() =>
                  void this.tell(Tools.postImage(service.upload, chosen.path, '', { returnObj: true }))
                }
              />
              <Press
                text="postImageList"
                onPress={() =>
                  void this.tell(
                    Tools.postImageList(service.upload, [{ uri: chosen.path }, { uri: chosen.path }]),
                  )
                }
              />
            </>
          )}
          <Text style={styles.result}>{result}</Text>
        </Example>
      </>
    );
  }
}

/**
 * The picture is fitted whole into 80 by 80, so a wide or tall one keeps its proportions.
 */
const styles = StyleSheet.create({
  chosen: { flexDirection: 'row', alignItems: 'center', gap: 12, margin: 12 },
  picture: { width: 80, height: 80, resizeMode: 'contain' },
  result: { marginHorizontal: 12, fontSize: 11 },
});
