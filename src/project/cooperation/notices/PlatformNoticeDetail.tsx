import { createRef } from 'react';
import { isDataValid } from '@/base/isDataValid';
import { pending } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { LocalFiles } from '@/kit/LocalFiles';
import { SharePanel } from '@/ui/media/SharePanel';
import { praiseMark, ReadingPage } from '@/ui/ReadingPage';
import { Screen } from '@/ui/screen/Screen';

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
  private readonly sharePanel = createRef<SharePanel>();

  private readonly notice = this.loads<PlatformNotice>(() =>
    pending(async () => {
      const { url = '', id, callback } = this.params;
      const address = isDataValid(id) ? url : `${url}/id/null`;
      const notice = await this.api.get<PlatformNotice>(address, { id });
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
        {this.renderLoadable(this.notice, (notice) => this.renderNotice(notice))}
        <SharePanel ref={this.sharePanel} />
      </>
    );
  }

  private renderNotice({ title, create_time, content, enclosure }: PlatformNotice) {
    const files = listOf(enclosure).filter(({ name, url }) => isDataValid(name) && isDataValid(url));
    return (
      <ReadingPage
        title={title}
        time={create_time}
        kind={this.params.classname}
        content={content}
        pictures={this.pictures}
        files={files.map(({ id, name, url }) => ({ fileId: String(id), originalFilename: name, url }))}
        copies={copies}
        marks={[praiseMark(this.isPraised, this.praise)]}
      />
    );
  }
}
