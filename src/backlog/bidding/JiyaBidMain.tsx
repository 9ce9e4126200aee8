import { createRef } from 'react';
import { emitEvent } from '@/base/events';
import { failure, Latest, pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { AddressPicker, type OnAddress } from '@/ui/pickers/AddressPicker';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { bidding } from '../calls';
import { ways, type BidItem } from './bid';
import { BidListPage, type BidRegion } from './BidListPage';
import { BidRegionTabBar } from './BidRegionTabBar';
import { dispatchAnswer, dueBids, dueSize } from './dispatch';

const textOf = ({ province = '', city = '', country = '' }: BidRegion) =>
  province + city + country || '所在地区';

/** Backlog products that the maker offers to dealers, at a fixed price or to whoever bids most. */
export class JiyaBidMain extends Screen<{}, { region: BidRegion }> {
  override title = this.params.pageTitle || '产品竞标';
  override state: { region: BidRegion } = { region: {} };
  protected override backend = bidding;
  protected override entry = this.loads<{ urls: Urls }>(() => pending(this.findTable));
  private readonly picker = createRef<AddressPicker>();
  private readonly notice = createRef<DialogModal>();
  private readonly dueCheck = new Latest();
  private isAsked = false;
  /** Rows came since the last question: he is asked once for each load, and not whenever he comes back. */
  private isUnasked = false;

  /** Without a table nothing behind it could work, and another try may bring it. */
  private findTable = async () => {
    const reply = await this.api.get<{ url?: Urls | null } | null>('newUrl');
    if (!reply.ok) return reply;
    const urls = reply.data?.url;
    return urls ? success({ urls }) : failure('url请求地址错误');
  };

  private pickRegion = () => {
    const { province, city, country: area } = this.state.region;
    this.picker.current?.show(this.changeRegion, { province, city, area });
  };

  private changeRegion: OnAddress = (province, city, country) => {
    const region = { province, city, country };
    if (textOf(region) !== textOf(this.state.region)) this.setState({ region });
  };

  private get mayAsk() {
    return this.isUnasked && !this.isAsked && !this.isSending && this.link.isFocused();
  }

  private loaded = () => {
    this.isUnasked = true;
    void this.checkDue();
  };

  /** What came behind another screen is asked about now. */
  protected override shown() {
    void this.checkDue();
  }

  /** Asks the user about what is due for dispatch, whichever page found new rows: one question at a time, and only here. */
  private checkDue = async () => {
    if (!this.mayAsk) return;
    const due = await this.dueCheck.run(dueBids(this.api, { page: 1, pagesize: dueSize }));
    if (!due.ok || !this.mayAsk) return;
    this.isUnasked = false;
    const [item] = listOf(due.data?.list);
    const total = wholeNumber(due.data?.total);
    if (!item || total < 1) return;
    this.isAsked = true;
    if (total === 1) this.askToConfirm(item);
    else this.leadToConfirm(item, total);
  };

  /** What this question calls "no" gives the bid up, so that only its buttons may answer it. */
  private askToConfirm(item: BidItem) {
    const { cjnubber, cjprice, productName } = item;
    this.notice.current?.confirm({
      title: '提示',
      content: `您报价的${cjnubber ?? ''}樘单价${cjprice ?? ''}元的${productName ?? ''}产品即将派单，是否确认？`,
      cancel: { text: '取消竞标', style: { color: colours.link }, callback: () => this.answer(item, false) },
      ok: {
        text: '确定',
        style: { color: colours.white },
        bgstyle: { backgroundColor: colours.blue },
        callback: () => this.answer(item, true),
      },
    });
  }

  private leadToConfirm({ productName }: BidItem, total: number) {
    this.notice.current?.tip({
      title: '提示',
      content: `您报价的${productName ?? ''}等${total}个产品即将派单，是否确认？`,
      btn: {
        text: '去确认',
        callback: () => {
          this.isAsked = false;
          this.push('paidanConfirm', {
            fromPage: 'jiyaBidMain',
            callback: () => emitEvent('refJiyaList'),
          });
        },
      },
    });
  }

  private async answer(item: BidItem, isWanted: boolean) {
    // What was found before the answer would ask for it once more.
    this.dueCheck.abort();
    await this.run(dispatchAnswer(this.api, isWanted), item);
    this.isAsked = false;
    void this.checkDue();
  }

  protected override renderNavBar() {
    return this.entry.phase === 'ready' ? null : super.renderNavBar();
  }

  private renderWays(state: 1 | 2) {
    const { region } = this.state;
    const page = (way: 1 | 2, onLoad?: () => void) => () =>
      this.renderPart(BidListPage, { state, way, region, onLoad });
    return (
      <TabPages
        lazy
        pages={[
          { title: '竞价', render: page(ways.bid, this.loaded) },
          { title: '定价', render: page(ways.price) },
        ]}
      />
    );
  }

  protected override renderContent() {
    return (
      <>
        <TabPages
          lazy
          locked
          pages={[
            { title: '竞标中', render: () => this.renderWays(1) },
            { title: '已完成', render: () => this.renderWays(2) },
          ]}
          renderTabBar={(pager) => (
            <BidRegionTabBar
              {...pager}
              title={this.title}
              region={textOf(this.state.region)}
              onRegionPress={this.pickRegion}
              onBack={this.leave}
            />
          )}
        />
        <AddressPicker ref={this.picker} showReset showOKbtn />
        <DialogModal ref={this.notice} isOverlayClickClose={false} />
      </>
    );
  }
}
