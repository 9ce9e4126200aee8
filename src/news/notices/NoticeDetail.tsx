import { createRef } from 'react';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { withQuery } from '@/base/net/address';
import { pending, success } from '@/base/outcome';
import { getNoticeToken } from '@/base/tools/tokens';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { LocalFiles, type RemoteFile } from '@/kit/LocalFiles';
import { SharePanel } from '@/ui/media/SharePanel';
import { praiseMark, ReadingPage } from '@/ui/ReadingPage';
import { Screen } from '@/ui/screen/Screen';

interface Notice {
  id: string | number;
  title?: string;
  noticetime?: string;
  /** A piece of a web page. */
  text?: string | null;
  enclosure_name?: { id: string | number; name?: string; url?: string }[] | null;
  /** Hands out the attachments. */
  enclosure_link?: string | null;
  isPraise?: boolean;
  iscollect?: boolean;
  praiseUrl?: string;
  collectUrl?: string;
  cancelCollectUrl?: string;
  /** The reader. */
  username?: string;
  imgurl?: string;
  shareUrl?: string;
  recordSign?: string;
}

export interface NoticeDetailParams {
  id?: string | number;
  /** Who lists the notice hears what became of it: 1 read, 2 liked, 3 collected, 4 no longer collected. */
  callback?(code: number): void;
  /** A message led here, with the address of the notices' token. */
  fromOther?: boolean;
  tokenurl?: string;
}

const copies = new LocalFiles('通知');
const changes = { ...tokenInQuery, changes: true } as const;

export class NoticeDetail extends Screen<NoticeDetailParams> {
  override title = '通知详情';
  protected override backend = 'notice' as const;
  protected override entry =
    this.params.fromOther && this.params.tokenurl
      ? this.enters({ tokenUrl: this.params.tokenurl, by: 'query', table: () => ({}) })
      : undefined;
  private readonly sharePanel = createRef<SharePanel>();
  private files: RemoteFile[] = [];

  private readonly notice = this.loads<Notice>(() =>
    pending(async () => {
      const { url = '', id } = this.params;
      const notice = await this.api.get<Notice | null>(url, { id }, tokenInQuery);
      if (!notice.ok) return { ...notice, text: notice.text || '内容读取错误' };
      if (!notice.data) return success(notice.data!);
      this.files = await this.filesOf(notice.data);
      this.params.callback?.(1);
      emitEvent('unreadNumChange');
      return success(notice.data);
    }),
  );

  private async filesOf({ enclosure_name, enclosure_link }: Notice): Promise<RemoteFile[]> {
    if (!isDataValid(enclosure_link)) return [];
    const token = await getNoticeToken();
    return listOf(enclosure_name).map(({ id, name, url }) => ({
      fileId: String(id),
      originalFilename: name,
      url,
      downloadUrl: withQuery(enclosure_link, { id, token }),
    }));
  }

  private checkAgain = () => this.checkOutcome(this.notice);

  private praise = () =>
    this.run({
      check: () => this.notice.data?.isPraise && '您已经点过赞了！',
      send: () => this.api.get(this.notice.data?.praiseUrl ?? '', { id: this.params.id }, changes),
      failed: (reason) => `点赞失败${reason}`,
      then: () => {
        this.notice.set({ ...this.notice.data!, isPraise: true });
        this.params.callback?.(2);
      },
      unanswered: this.checkAgain,
    });

  private collect = () => {
    const { id, iscollect, collectUrl = '', cancelCollectUrl = '' } = this.notice.data!;
    return this.run({
      wait: iscollect ? '取消中…' : '收藏中…',
      send: () => this.api.get(iscollect ? cancelCollectUrl : collectUrl, { id }, changes),
      then: () => {
        this.notice.set({ ...this.notice.data!, iscollect: !iscollect });
        this.params.callback?.(iscollect ? 4 : 3);
      },
      unanswered: this.checkAgain,
    });
  };

  private share = () => {
    const { title, imgurl, shareUrl, recordSign } = this.notice.data ?? {};
    if (!isDataValid(shareUrl)) return this.tell('暂时无法分享！');
    const link = withQuery(shareUrl, { recordSign });
    void this.sharePanel.current?.show({ title, imageurl: imgurl }, null, link);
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

  private renderNotice({ title, noticetime, text, username, isPraise, iscollect }: Notice) {
    return (
      <ReadingPage
        title={title}
        time={noticetime}
        content={text}
        userAgent="CFNetwork/1402.0.8 Darwin/23.1.0"
        files={this.files}
        copies={copies}
        watermark={username}
        marks={[
          praiseMark(Boolean(isPraise), this.praise),
          {
            label: '收藏',
            icon: iscollect ? 'heart-fill' : 'heart',
            color: iscollect ? '#FD7272' : '#8A9AB1',
            isOn: iscollect,
            onPress: this.collect,
          },
        ]}
      />
    );
  }
}
