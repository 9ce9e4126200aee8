import { Keyboard } from 'react-native';
import { ListScreen } from '@/ui/screen/ListScreen';
import { changeNotice, collected, openNotice, type NoticeRow } from './noticeRows';
import { NoticeCard } from './NoticeCard';

export interface NoticeReply {
  data?: NoticeRow[];
  count?: number;
}

/** A list of notices, each with a heart by which the user keeps it among his favourites. */
export abstract class NoticeList<Params extends object = {}> extends ListScreen<NoticeRow, Params> {
  protected override backend = 'notice' as const;
  protected readonly isOfOneCategory: boolean = false;

  protected override listLook() {
    return { toastText: '暂无通知' };
  }

  private mark = (id: NoticeRow['id'], isCollected: boolean) =>
    changeNotice(this.list, id, (row) => collected(row, isCollected));

  /** The user no longer keeps a notice. */
  protected givenUp(id: NoticeRow['id']): unknown {
    return this.mark(id, false);
  }

  private toggle = ({ id, iscollect, collectUrl = '', cancelCollectUrl = '' }: NoticeRow) => {
    Keyboard.dismiss();
    return this.run({
      ask: iscollect ? '是否确认取消收藏？' : undefined,
      wait: iscollect ? '取消中…' : '收藏中…',
      send: () => this.api.get(iscollect ? cancelCollectUrl : collectUrl, { id }, { changes: true }),
      then: () => (iscollect ? this.givenUp(id) : this.mark(id, true)),
    });
  };

  override renderRow = (notice: NoticeRow) => (
    <NoticeCard
      notice={notice}
      isAmongItsOwn={this.isOfOneCategory}
      onPress={() => openNotice(this.list, notice)}
      onHeart={() => this.toggle(notice)}
    />
  );
}
