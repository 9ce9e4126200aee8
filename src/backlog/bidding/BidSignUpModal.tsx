import { Keyboard, StyleSheet, Text, TextInput, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { emitEvent } from '@/base/events';
import { nav } from '@/base/nav/nav';
import type { Urls } from '@/base/records';
import { Form } from '@/kit/Form';
import { leadingNumber, wholeNumber } from '@/kit/money';
import { isSameAddress, type ReceiptAddress } from '@/order/parts';
import { basestyle } from '@/ui/basestyle';
import { colours, linkColor } from '@/ui/colours';
import { typedDigits } from '@/ui/form/numbers';
import { IconFont } from '@/ui/IconFont';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { LoadingViews } from '@/ui/LoadingViews';
import { NumberStepper } from '@/ui/NumberStepper';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Touch } from '@/ui/press/Touch';
import { RetryBar } from '@/ui/RetryView';
import { text } from '@/ui/text';
import { bidding } from '../calls';
import { hasFixedPrice, type BidItem, type BidRecord } from './bid';
import {
  bidOf,
  contactOf,
  defaultContact,
  limitsOf,
  problemOf,
  type BidLimits,
  type BidValues,
} from './signUp';

interface BidSignUpModalProps {
  urls?: Urls;
  /** The bid was saved. */
  subSuccess(): unknown;
  /** Nobody answered: it may have been saved. */
  checkOutcome(before: BidItem): unknown;
}

interface SignUp {
  item: BidItem;
  title: string;
  own?: BidRecord;
  /** Only the contact and the remark can be changed. */
  isLocked: boolean;
  limits: BidLimits;
}

/** The layer in which the user bids for a product, or changes his bid. */
export class BidSignUpModal extends OpenedByRef<BidSignUpModalProps, SignUp> {
  protected override backend = bidding;
  private readonly form = this.uses(new Form<BidValues>({ number: '', unitPrice: '', remark: '' }));
  private readonly usual = this.loads<ReceiptAddress>(() => defaultContact(this.props.urls), {
    later: true,
    isEmpty: () => false,
  });
  private problem = '';
  /** The price was too low when the user left it, perhaps by the press of the button: he reads that first. */
  private isRaised = false;
  private timer?: ReturnType<typeof setTimeout>;

  protected override opened() {
    this.endsWith(() => clearTimeout(this.timer));
    this.listen('receiptAddressChanged', ({ id, address }) => {
      if (isSameAddress(this.contact, id)) this.form.set({ contact: address ?? {} });
    });
  }

  /** What is wrong stands beside the fields for a while. */
  override tell = (problem: string) => {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.showProblem(''), 3000);
    this.showProblem(problem);
    return undefined;
  };

  private showProblem(problem: string) {
    this.problem = problem;
    this.redraw();
  }

  /** Contact and remark of the last time stay, unless there is a bid that has its own. */
  showModal(item: BidItem, title: string, own?: BidRecord, isLocked = false) {
    const limits = limitsOf(item, own, isLocked);
    const { number, unitPrice } = limits;
    this.form.set({ number, unitPrice, ...(own && { remark: own.remark ?? '', contact: contactOf(own) }) });
    this.showProblem('');
    this.isRaised = false;
    this.open({ item, title, own, isLocked, limits });
    if (!this.contact) void this.usual.reload();
  }

  private get contact() {
    return this.form.values.contact ?? this.usual.data;
  }

  private pickContact = () =>
    nav.push('receiptAddr', {
      urls: { getordertoken: this.props.urls?.getOrderToken ?? '' },
      coFrom: 'firmOrder',
      reBack: (contact: ReceiptAddress) => this.form.set({ contact }),
    });

  private submit = ({ item, own, limits }: SignUp) => {
    Keyboard.dismiss();
    this.showProblem('');
    const bid = bidOf(item, own, { ...this.form.values, contact: this.contact });
    return this.run({
      check: () => this.tellsRaise(limits) || problemOf(bid, limits, own),
      wait: '提交中',
      send: () => this.api.post('joinOrUpdate', bid),
      then: () => {
        this.close();
        emitEvent('refJiyaList');
        return this.props.subSuccess();
      },
      unanswered: () => this.props.checkOutcome(item),
    });
  };

  private setNumber(number: number) {
    const { minNum, maxNum } = this.state.data!.limits;
    this.form.set({ number: Math.max(minNum, Math.min(maxNum, number)) });
  }

  private typeNumber = (typed: string) => {
    const number = typedDigits(typed);
    const { maxNum } = this.state.data!.limits;
    this.form.set({ number: Number(number) > maxNum ? String(maxNum) : number });
  };

  private setPrice(price: number) {
    this.isRaised = false;
    this.form.set({ unitPrice: Math.max(this.state.data!.limits.minPrice ?? 0, price) });
  }

  private leavePrice = () => {
    const price = leadingNumber(this.form.values.unitPrice) ?? 0;
    const isTooLow = price < (this.state.data?.limits.minPrice ?? 0);
    if (isTooLow) this.setPrice(price);
    this.isRaised = isTooLow;
  };

  private tellsRaise({ minPrice }: BidLimits) {
    const { isRaised } = this;
    this.isRaised = false;
    return isRaised && `最低竞标价格为${minPrice}`;
  }

  private renderNumber({ isLocked, limits }: SignUp) {
    const { number } = this.form.values;
    return (
      <View style={basestyle.item_space_between_row}>
        <Text style={text.body}>数量（樘）</Text>
        {isLocked ? (
          <Text style={text.label}>（已结束）{number}</Text>
        ) : (
          <NumberStepper
            width={150}
            cishu={number}
            minValue={limits.minNum}
            maxValue={limits.maxNum}
            plus={() => this.setNumber(wholeNumber(number) + 1)}
            minus={() => this.setNumber(wholeNumber(number) - 1)}
            changedText={this.typeNumber}
          />
        )}
      </View>
    );
  }

  private renderPrice({ item, isLocked, limits }: SignUp) {
    if (hasFixedPrice(item)) return null;
    const { unitPrice } = this.form.values;
    return (
      <View style={basestyle.item_space_between_row}>
        <Text style={text.body}>金额（元）</Text>
        {isLocked ? (
          <Text style={text.label}>{unitPrice}（已结束）</Text>
        ) : (
          <NumberStepper
            width={150}
            cishu={unitPrice}
            minValue={limits.minPrice}
            plus={() => this.setPrice(wholeNumber(unitPrice) + limits.step)}
            minus={() => this.setPrice(wholeNumber(unitPrice) - limits.step)}
            changedText={(typed: string) => this.form.set({ unitPrice: typedDigits(typed) })}
            onBlur={this.leavePrice}
          />
        )}
      </View>
    );
  }

  private renderProblem() {
    return (
      <View style={styles.problem}>
        {this.problem !== '' && (
          <>
            <IconFont name="warning-circle" size={14} color={colours.red} />
            <Text style={styles.problemText}>{this.problem}</Text>
          </>
        )}
      </View>
    );
  }

  private renderContact() {
    const { contact } = this;
    if (!contact) {
      return this.usual.phase === 'failed' ? (
        <RetryBar text="联系人信息加载失败" onRetry={() => this.usual.reload()} />
      ) : (
        <View style={styles.contact}>{LoadingViews.loadingIndicator()}</View>
      );
    }
    return (
      <Touch onPress={this.pickContact} style={styles.contact}>
        <Text numberOfLines={1} style={text.value}>
          联系人：{contact.linkman || '暂无联系人'}　{contact.telphone}
        </Text>
        <Text numberOfLines={2} style={text.value}>
          收货地址：{contact.address_detail || '点击前往添加'}
        </Text>
      </Touch>
    );
  }

  override render() {
    const { isVisible, data } = this.state;
    const canSend = Boolean(this.contact?.linkman);
    return (
      <OverlayModal coverScreen={false} visible={isVisible} onClose={this.leave} style={styles.layer}>
        {data && (
          <DialogBox
            title={data.title}
            buttons={[{ text: '确定', style: { color: canSend ? linkColor() : colours.faint } }]}
            onButton={() => canSend && isVisible && void this.submit(data)}
            onCloseMark={this.leave}
            style={styles.box}
          >
            <View style={styles.rows}>
              {this.renderNumber(data)}
              {this.renderPrice(data)}
              {this.renderProblem()}
              {this.renderContact()}
              <View style={basestyle.horizontal}>
                <Text style={text.body}>备注</Text>
                <TextInput
                  {...this.form.text('remark')}
                  placeholder="输入备注"
                  placeholderTextColor={colours.hint}
                  style={styles.remark}
                />
              </View>
            </View>
          </DialogBox>
        )}
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center', paddingVertical: 20 },
  box: { width: 0.88 * screenWidth },
  rows: { gap: 10 },
  problem: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 20 },
  problemText: { ...text.label, flexShrink: 1, color: colours.red },
  contact: {
    gap: 4,
    justifyContent: 'center',
    minHeight: 60,
    padding: 10,
    borderRadius: 6,
    backgroundColor: colours.tint,
  },
  remark: {
    ...text.input,
    flex: 1,
    minWidth: 0,
    height: 36,
    marginLeft: 10,
    paddingVertical: 0,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
});
