import { Choice } from '@/kit/Choice';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RoundButton } from '@/ui/press/RoundButton';
import { PlatformList, type PlatformReply } from '../PlatformList';
import { asksManager, type CooperationBid } from './bid';
import { BidRow } from './BidRow';

interface BidReply extends PlatformReply<CooperationBid> {
  /** The endpoint table of the bids. */
  urls?: Record<string, string>;
}

export interface BidListPageParams {
  /** Bids that are still open, or those that somebody has won. */
  isOpen: boolean;
  /** Only those that the user signed up for. */
  isMine: boolean;
  role?: string;
  /** Empty for all regions. */
  selSheng: string;
  selShi: string;
  /** The user picks bids to share. */
  shareing: boolean;
}

const mostShared = 3;

export class BidListPage extends PlatformList<CooperationBid, BidListPageParams> {
  protected override searchBox = this.params.isMine ? undefined : { placeholder: '搜索项目名称...' };
  private readonly choice = this.uses(new Choice<CooperationBid>(({ id }) => id));

  list = this.listed<{ searchKey: string; sheng: string; shi: string }, BidReply>({
    query: { searchKey: '', sheng: this.params.selSheng, shi: this.params.selShi },
    load: ({ sheng, shi, searchKey: searchkey, ...page }) => {
      const { isMine, isOpen } = this.params;
      const kind = { isMine: isMine ? 1 : 2, state: isOpen ? 1 : 2 };
      return this.api.get('getlist', { sheng, shi, searchkey, ...kind, ...page });
    },
  });

  protected override opened() {
    this.listen('refProjectYwList', () => void this.list.reloadShown());
  }

  protected override paramsChanged(before: BidListPageParams) {
    const { selSheng: sheng, selShi: shi, shareing } = this.params;
    if (before.shareing && !shareing) this.choice.clear();
    void this.list.filter({ sheng, shi });
  }

  private get bidUrls() {
    return this.list.reply?.urls ?? this.list.first?.urls;
  }

  private get picks() {
    return this.params.shareing && this.params.isOpen;
  }

  private pick(bid: CooperationBid) {
    const isFull = this.choice.count >= mostShared && !this.choice.has(bid);
    if (isFull) this.tell(`单次最多分享${mostShared}条`);
    else this.choice.toggle(bid);
  }

  private openDetail({ id, projectName = '' }: CooperationBid) {
    const markRead = () =>
      this.list.update((bids) => bids.map((bid) => (bid.id === id ? { ...bid, isread: '1' } : bid)));
    this.push('projectYwDetail', {
      id,
      urls: this.bidUrls,
      pageTitle: projectName,
      role: this.params.role,
      callback: markRead,
    });
  }

  private join = ({ id }: CooperationBid) =>
    this.run({
      wait: '报名中',
      send: () => this.api.get(this.bidUrls?.operateUrl ?? '', { id, isJoin: 1 }, { changes: true }),
      done: '报名成功',
      then: this.refreshData,
    });

  override renderRow = (bid: CooperationBid) => {
    const { isOpen, isMine, role } = this.params;
    const { picks } = this;
    return (
      <BidRow
        bid={bid}
        isMarked={isOpen && !isMine}
        isPicked={picks ? this.choice.has(bid) : undefined}
        onPress={() => (picks ? this.pick(bid) : this.openDetail(bid))}
        onJoin={isMine || asksManager(role) ? undefined : () => void this.join(bid)}
      />
    );
  };

  private get hasOwnBids() {
    return !this.params.isMine && !asksManager(this.params.role) && !this.picks;
  }

  protected override listLook() {
    return {
      style: this.params.isMine && { paddingTop: 10 },
      footerStyle: this.hasOwnBids && basestyle.underFloating,
    };
  }

  private share = () => {
    if (!this.choice.count) return this.tell('请选择要分享的工程项目');
    this.push('projectYwShare', { shareArray: this.choice.rows });
  };

  protected override renderFooter() {
    if (this.picks) return <CusBottomButton text="分享" onClick={this.share} />;
    return (
      this.hasOwnBids && (
        <RoundButton
          icon="gerenzhongxin"
          label="我的工程业务"
          onPress={() => this.push('projectYwList', { isMine: true })}
        />
      )
    );
  }
}
