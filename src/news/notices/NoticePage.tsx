import { NoticeList, type NoticeReply } from './NoticeList';

/** The notices of one category. */
export class NoticePage extends NoticeList<{ classid: string | number }> {
  protected override isOfOneCategory = true;

  list = this.paged<{}, NoticeReply>({
    size: 20,
    load: (page) => this.api.get('listurl', { classid: this.params.classid, ...page }),
  });
}
