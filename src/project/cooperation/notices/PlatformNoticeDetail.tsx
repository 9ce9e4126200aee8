import { createRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { pending } from '@/base/outcome';
import { LocalFiles } from '@/kit/LocalFiles';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { AutoSizeImage } from '@/ui/marks/AutoSizeImage';
import { FileTiles } from '@/ui/media/FileTiles';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { SharePanel } from '@/ui/media/SharePanel';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { Article } from '@/ui/web/Article';
import { bottomInset } from '@/ui/WindowInsets';

interface NoticeEnclosure {
  id: string | number;
  name?: string;
  url?: string;
}

interface PlatformNotice {
  title?: string;
  create_time?: string;
  /** A piece of a web page. */
  content?: string;
  img?: string | string[] | null;
  enclosure?: NoticeEnclosure[] | null;
  share_url?: string;
  is_prise?: string | number;
  prise_url?: string;
}

export interface PlatformNoticeDetailParams {
  id: string | number;
  /** Its kind, shown in front of the title. */
  classname?: string;
  /** Told 1 when the notice was read, and 2 when it was praised. */
  callback?(what: 1 | 2): void;
}

const copies = new LocalFiles('项目合作');

export class PlatformNoticeDetail extends Screen<PlatformNoticeDetailParams> {
  override title = '详情';
  private readonly viewer = createRef<ImageViewer>();
  private readonly sharePanel = createRef<SharePanel>();

  private readonly notice = this.loads<PlatformNotice>(() =>
    pending(async () => {
      const { url = '', id, callback } = this.params;
      const notice = await this.api.get<PlatformNotice>(url, { id });
      if (notice.ok && notice.data) callback?.(1);
      return notice.ok ? notice : { ...notice, text: notice.text || '内容读取错误' };
    }),
  );

  private get pictures() {
    return [this.notice.data?.img].flat().filter((address): address is string => isDataValid(address));
  }

  private get isPraised() {
    return String(this.notice.data?.is_prise) === '1';
  }

  private praise = () =>
    this.run({
      check: () => this.isPraised && '您已经点过赞了！',
      send: () => this.api.post(this.notice.data?.prise_url ?? '', { data: { id: this.params.id } }),
      done: '点赞成功！',
      failed: (reason) => `点赞失败${reason}`,
      then: () => {
        this.notice.set({ ...this.notice.data, is_prise: '1' });
        this.params.callback?.(2);
      },
    });

  private share = () => {
    const { title, share_url } = this.notice.data ?? {};
    if (!isDataValid(share_url)) return this.tell('无法分享');
    void this.sharePanel.current?.show({ title, imageurl: this.pictures[0] }, null, share_url);
  };

  protected override navBar() {
    return { rightIconName: 'share' as const, onRightButtonPress: this.share };
  }

  protected override renderContent() {
    return (
      <>
        {this.renderLoadable(this.notice, () => this.renderNotice(this.notice.data!))}
        <ImageViewer ref={this.viewer} />
        <SharePanel ref={this.sharePanel} />
      </>
    );
  }

  private renderNotice({ title, create_time, content, enclosure }: PlatformNotice) {
    const { classname } = this.params;
    const files = (enclosure ?? []).filter(({ name, url }) => isDataValid(name) && isDataValid(url));
    return (
      <>
        <ScrollView style={styles.page} contentContainerStyle={basestyle.underFloating}>
          <View style={styles.head}>
            <Text numberOfLines={2} style={text.title}>
              {isDataValid(classname) && <Text style={styles.kind}> {classname} </Text>}
              {isDataValid(classname) && ' '}
              {title}
            </Text>
            <Text style={text.note}>{create_time}</Text>
          </View>
          {isDataValid(content) && <Article content={content} />}
          {this.pictures.map((address, position) => (
            <Touch
              key={position}
              aria-label={`图片${position + 1}`}
              onPress={() => this.viewer.current?.open(this.pictures, position)}
              style={styles.picture}
            >
              <AutoSizeImage source={{ uri: address }} width={screenWidth - 20} minSelf loadedShow />
            </Touch>
          ))}
          {files.length > 0 && (
            <View style={styles.files}>
              <Text style={text.heading}>附件</Text>
              <FileTiles
                copies={copies}
                files={files.map(({ id, name, url }) => ({
                  fileId: String(id),
                  originalFilename: name,
                  url,
                }))}
              />
            </View>
          )}
        </ScrollView>
        <Touch
          aria-label="点赞"
          aria-pressed={this.isPraised}
          onPress={this.praise}
          style={[styles.praise, { bottom: 30 + bottomInset() }]}
        >
          <IconFont name="zambia" size={24} color={this.isPraised ? '#FF3737' : '#6A6A6A'} />
        </Touch>
      </>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colours.white },
  head: { gap: 6, paddingHorizontal: 15, paddingTop: 15 },
  kind: { ...text.value, color: colours.blue, backgroundColor: colours.lightBlue },
  picture: { alignItems: 'center', marginBottom: 10 },
  files: { gap: 10, padding: 15 },
  praise: {
    position: 'absolute',
    right: 20,
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: colours.white,
    boxShadow: '0 2px 8px rgba(40, 49, 78, 0.25)',
  },
});
