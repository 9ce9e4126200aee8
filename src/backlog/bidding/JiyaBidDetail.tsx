import { createRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { isAdmitted } from '@/base/nav/loginGuard';
import { failure, pending, success } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { FootBar } from '@/ui/FootBar';
import { LoadingViews } from '@/ui/LoadingViews';
import { looksSame } from '@/ui/looksSame';
import { MediaSwiper } from '@/ui/media/MediaSwiper';
import { FootButton } from '@/ui/press/FootButton';
import { RetryBar } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';
import { Article } from '@/ui/web/Article';
import { bidding } from '../calls';
import { hasFixedPrice, ownBidOn, remainderOf, type BidItem, type BidPage, type BidRecord } from './bid';
import { BidDetailSection } from './BidDetailSection';
import { DetailRowInfo, JoinBidRecordRow, ProgressBarView } from './bidRows';
import { BidSignUpModal } from './BidSignUpModal';

interface BidDetailParams {
  data: BidItem;
  /** "jiyaBidMine" shows the state of the user's own bid. */
  fromPage?: string;
}

type Step = 'join' | 'cancel' | 'change' | 'changeContact';

/** Without a step it only tells how things are. */
type BidButton = [text: string, step?: Step];

const settled: BidButton[] = [['取消'], ['修改', 'changeContact']];

/** The buttons by the state of the product, then by that of the user's bid. */
const buttons: Record<string, Record<string, BidButton[]>> = {
  1: {
    none: [['报名', 'join']],
    0: [
      ['取消', 'cancel'],
      ['修改', 'change'],
    ],
    other: settled,
  },
  2: { none: [['已结束']], 0: [['已结束']], 4: [['已取消']], other: settled },
};

function buttonsOf(item: BidItem) {
  const state = ownBidOn(item)?.state;
  const row = buttons[String(item.state)];
  return row?.[isDataValid(state) ? String(state) : 'none'] ?? row?.other ?? [];
}

/** A product that the maker offers, who bids for it, and the user's own bid. */
export class JiyaBidDetail extends Screen<BidDetailParams> {
  override title = '详情';
  protected override backend = bidding;
  private readonly signUp = createRef<BidSignUpModal>();

  private readonly item = this.loads<BidItem>(
    () =>
      pending(async () => {
        const { data } = this.params;
        const found = await this.api.post<BidPage | null>('getList', { page: 1, pageSize: 1, id: data.id });
        return found.ok ? success(found.data?.list?.[0] ?? data) : failure(`竞标详情获取失败！${found.text}`);
      }),
    // Should it not load again after a bid, it must not offer the same once more.
    { forgets: true },
  );

  private readonly records = this.loads<BidRecord[]>(
    () =>
      pending(async () => {
        const all = { page: '1', pageSize: '10000000', pid: this.params.data.id };
        const found = await this.api.post<{ list?: BidRecord[] | null } | null>('getRecordsDetail', all);
        return found.ok ? success(listOf(found.data?.list)) : found;
      }),
    { isEmpty: () => false },
  );

  private refreshDetail = () =>
    this.busy.during(Promise.all([this.item.reload(), this.records.reload()]), '加载中..');

  private checkDetail = () => {
    void this.records.retry();
    return this.checkOutcome(this.item);
  };

  /** Nobody answered a bid. Where it has arrived all the same, there is nothing left to send. */
  private checkBid = async (before: BidItem) => {
    await this.checkDetail();
    const now = this.item.data;
    if (now && !looksSame(ownBidOn(now), ownBidOn(before))) this.signUp.current?.close();
  };

  private doBuy = async (item: BidItem, title: '报名' | '修改', isLocked = false) => {
    if (await isAdmitted(this.link, this.refreshDetail)) {
      this.signUp.current?.showModal(item, title, ownBidOn(item), isLocked);
    }
  };

  private cancel = (item: BidItem) =>
    this.run({
      ask: { title: '提示', text: '确认取消本次竞标？' },
      wait: '取消中',
      send: () => this.api.post('cancelBid', { id: ownBidOn(item)?.id, remark: 'APP取消' }),
      done: '取消成功',
      then: () => {
        emitEvent('refJiyaList');
        return this.refreshDetail();
      },
      unanswered: () => this.checkDetail(),
    });

  private readonly steps: Record<Step, (item: BidItem) => unknown> = {
    join: (item) => this.doBuy(item, '报名'),
    cancel: this.cancel,
    change: (item) => this.doBuy(item, '修改'),
    changeContact: (item) => this.doBuy(item, '修改', true),
  };

  private goMoreJoinList = (item: BidItem) =>
    this.push('jiyaBidJoinList', {
      isPricing: hasFixedPrice(item),
      joinListData: this.records.data ?? [],
      myJoinInfo: ownBidOn(item),
      fromPage: 'jiyaBidDetail',
    });

  private renderRecords(item: BidItem) {
    const { data, phase, errorText } = this.records;
    if (phase === 'failed') return <RetryBar text={errorText} onRetry={() => this.records.reload()} />;
    if (!data) return LoadingViews.loadingIndicator();
    const own = ownBidOn(item);
    return data
      .slice(0, 4)
      .map((record, index) => (
        <JoinBidRecordRow
          key={index}
          fromDetail
          item={record}
          index={index}
          isPricing={hasFixedPrice(item)}
          isMine={isDataValid(own?.phone) && String(record.phone) === String(own.phone)}
        />
      ));
  }

  private renderItem(item: BidItem) {
    const pictures = [item.image ?? []].flat().filter(isDataValid);
    const records = this.records.data;
    const number = item.number ?? 0;
    return (
      <ScrollView>
        {pictures.length > 0 && <MediaSwiper data={pictures} height={screenWidth} />}
        <DetailRowInfo rowData={item} fromMine={this.params.fromPage === 'jiyaBidMine'} />
        <BidDetailSection
          {...(hasFixedPrice(item)
            ? { title: '剩余数量', rightTitle: `${remainderOf(item)}/${number}` }
            : { title: '总数', rightTitle: String(number) })}
        >
          <View style={styles.inner}>
            <ProgressBarView fromDetailPage rowData={item} />
          </View>
        </BidDetailSection>
        <BidDetailSection
          title="竞拍记录"
          subTitle={records && `${records.length}条`}
          onPress={records?.length ? () => this.goMoreJoinList(item) : undefined}
        >
          {this.renderRecords(item)}
        </BidDetailSection>
        <BidDetailSection title="产品描述">
          <Article content={isDataValid(item.detailes) ? item.detailes : '暂无'} />
        </BidDetailSection>
      </ScrollView>
    );
  }

  private renderButtons(item: BidItem) {
    const offered = buttonsOf(item);
    return (
      offered.length > 0 && (
        <FootBar>
          {offered.map(([text, step], index) => (
            <FootButton
              key={text}
              text={text}
              filled={index > 0 || offered.length === 1}
              disabled={!step}
              onPress={() => step && void this.steps[step](item)}
            />
          ))}
        </FootBar>
      )
    );
  }

  protected override renderContent() {
    return (
      <>
        {this.renderLoadable(this.item, (item) => (
          <>
            {this.renderItem(item)}
            {this.renderButtons(item)}
          </>
        ))}
        <BidSignUpModal
          ref={this.signUp}
          urls={this.endpoints}
          subSuccess={this.refreshDetail}
          checkOutcome={this.checkBid}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({ inner: { paddingHorizontal: 12 } });
