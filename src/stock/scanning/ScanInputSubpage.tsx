import type { ReactNode } from 'react';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { failure, inTurn, success, type Outcome } from '@/base/outcome';
import { notCleared } from '@/base/tellRefusal';
import { AppColor } from '@/base/theme';
import { getCurrentMonthFirst, getCurrentMonthLast } from '@/base/tools/days';
import { tokenInQuery } from '@/kit/Api';
import { requireLogin } from '@/kit/requireLogin';
import { FootBar } from '@/ui/FootBar';
import { keepsUnsent } from '@/ui/overlay/keepsUnsent';
import { FootButton } from '@/ui/press/FootButton';
import { typeOf, type ScanGroup } from '../cache/ScanCache';
import {
  isPandian,
  type EffectiveType,
  type ManualEntryRow,
  type StockTypeSelection,
  type SubmissionReply,
} from '../types';
import { editedGoods } from '../cache/product';
import { withoutAmounts } from '../chooser/selectionLife';
import type { ManualInputListParams } from '../handInput/ManualInputList';
import { findAgain, offerQuery } from '../handInput/offers';
import { columns, type Caption } from '../product/columns';
import { postedEntry } from '../submission/postedPrices';
import {
  bodyOf,
  pricesRenewed,
  stopped,
  submitGoods,
  tellBooked,
  type Submission,
} from '../submission/submitGoods';
import { TruckBar } from '../submission/TruckBar';
import { Unanswered } from '../submission/Unanswered';
import { CountLines, MoveLines, SaleLines } from './BusinessLines';
import { ChosenParts } from './ChosenParts';
import { FootAction } from './FootAction';
import { panelColumns } from './panelColumns';
import { PartsList, partTitle } from './PartsList';
import { refusedIn, refusedNum, type RefusedCode } from './refused';
import { attributeOf, scanItem, type Booking } from './scanItems';
import { ScannedGoods } from './ScannedGoods';

const salePrices: Caption[] = ['仓储价', '销售价'];

/** Goods by barcode, with parts that have none, on their way into a submission. */
export class ScanInputSubpage extends ScannedGoods {
  protected readonly parts: ChosenParts = this.uses(new ChosenParts());
  readonly unanswered = new Unanswered(this.family, () => this.here);
  /** Where a part has the price that it comes with. */
  protected readonly partPrice: string = 'qc_price';
  /** Valid and invalid goods have parts of their own. */
  protected readonly arePartsOfHalf: boolean = true;

  protected override headerTable = panelColumns;

  protected override priceColumns = () =>
    columns('dealer', ...(this.isSale() ? salePrices : []), { title: '期初', label: 'qc_price' });

  /** The prices that the list shows of a part. */
  protected partColumns = () => this.priceColumns();

  /** What the prices of parts depend on. */
  protected get partConditions() {
    return this.typeData.sales_mode || '';
  }

  override get doubt() {
    return this.unanswered.about(async () => [...(await this.barcodes()), ...this.parts.names]);
  }

  /** What keeps the goods from being submitted. */
  protected problem(): string | false | undefined {
    const { sdate, edate } = this.period;
    const hasGoods = this.successData.length > 0;
    if (!hasGoods && !this.parts.total) return '暂无可提交的数据';
    if (this.isPandian() && hasGoods) {
      if (!sdate) return '请设置开始盘点的时间';
      if (!edate) return '请设置盘点截止时间';
      return sdate > edate && '开始时间不能大于截止时间';
    }
    if (!isDataValid(this.typeData.oper_type)) return '请选择业务分类';
    return (hasGoods || !this.parts.booking) && this.params.asksForTrip?.() && '请填写车辆信息';
  }

  doSubmit = (done?: () => void) =>
    this.run({
      check: () => this.problem(),
      wait: '提交中...',
      before: '这些商品此前的提交',
      send: () => this.submit(done),
      done: (reply, words) => (refusedNum(reply) ? undefined : words),
      then: (reply) => this.toSubmitFailPage(reply),
    });

  /** A barcode of each product whose prices hold for something else than what it is booked as by now. */
  private pricedElsewhere() {
    const { effectiveType, selection, region } = this.purpose;
    return this.cache.pricedElsewhere(effectiveType, selection, region);
  }

  private async renewGoods(codes: string[]): Promise<Outcome<null>> {
    const { purpose } = this;
    await Promise.all(codes.map((code) => this.codes.lookUp(code, purpose)));
    await this.getNewData();
    const left = await this.pricedElsewhere();
    const [first] = left;
    if (first === undefined) return success(null);
    const known = await this.codes.known(first, purpose.effectiveType);
    const name = (known && attributeOf(known.product, this.family)) || typeOf(first);
    const others = left.length > 1 ? `等${left.length}种商品` : '';
    return failure(`${name}${others}的价格更新失败，请重试或移除`);
  }

  private async renewParts(): Promise<Outcome<null>> {
    const { parts, partConditions, effectiveType, typeData } = this;
    const found = await findAgain(parts.pricedElsewhere(partConditions), (page) =>
      this.api.get('get_manual_url', offerQuery(page, effectiveType, typeData, true), tokenInQuery),
    );
    if (!found.ok) return found;
    if (!parts.renew(found.data, partConditions)) this.tell('部分配件已不可选，已移除');
    return success(null);
  }

  /** Looks up anew what has the prices of another way of selling, department or region, and tells whether anything had. */
  private async prepare(): Promise<Outcome<boolean>> {
    const codes = await this.pricedElsewhere();
    if (!codes.length && !this.parts.pricedElsewhere(this.partConditions).length) return success(false);
    const renewed = inTurn(
      () => this.renewGoods(codes),
      () => this.renewParts(),
    );
    const outcome = await this.busy.during(renewed, '更新价格');
    return outcome.ok ? success(true) : outcome;
  }

  /** The goods are booked as something else from now on. */
  renewPrices = async () => {
    const prepared = await this.prepare();
    if (!prepared.ok) this.tell(prepared.text);
  };

  override changeEffectiveType(half: EffectiveType) {
    super.changeEffectiveType(half);
    if (!this.arePartsOfHalf || !this.parts.total || this.parts.booking) return;
    this.parts.set([]);
    this.tell('数据有效性已更换，请重新添加配件');
  }

  /** Everything that a submission does, in its order. */
  private async submit(done?: () => void): Promise<Outcome<SubmissionReply | null>> {
    await this.getNewData();
    const codes = await this.barcodes();
    // What is left over has no amounts.
    await this.params.asksForAmounts?.(this, codes.length || this.parts.booking ? codes : this.parts.names);
    const booking = {
      selection: this.typeData,
      effectiveType: this.effectiveType,
      truck: this.HQtrunkData,
    };
    // More may have come in since he tapped, and another trip needs its vehicle.
    const problem = this.problem();
    if (problem) return failure(problem);
    const hasGoods = this.successData.length > 0;
    if (hasGoods && (await this.hasLastMonthData())) {
      await this.showDelLastMonthData();
      return stopped;
    }
    if (!(await requireLogin())) return stopped;
    const prepared = await this.prepare();
    if (!prepared.ok) return prepared;
    if (prepared.data) return failure(pricesRenewed);
    if (!hasGoods) {
      const isLeftOver = Boolean(this.parts.booking);
      const posted = await this.postParts(booking);
      if (posted.ok && !isLeftOver && this.here) tellBooked(this.params.refreshCallback, done);
      return posted;
    }

    const { items, barcodes } = await this.queryAllData(this.successData, booking);
    const { selection } = booking;
    const sent = { goods: barcodes, selection };
    const reply = await submitGoods(this, this.submissionOf(items, booking), sent);
    if (!reply.ok) {
      done?.();
      return reply;
    }
    // Before anything else: were the app closed now, they would be submitted again.
    await this.deleteInfoCopy(barcodes, booking.effectiveType, reply.data);
    const isBooked = refusedNum(reply.data) < barcodes.length;
    this.params.refreshCallback?.();
    done?.();
    // Who has left meanwhile has given up the parts, and what he books next has amounts of its own.
    if (!this.here) return reply;
    const hasParts = this.parts.total > 0;
    const areFirst = hasParts && !isBooked && !this.parts.booking;
    // Goods that are all refused leave the amounts to their parts, unless earlier ones used them up. They share the trip.
    const areUsedUp = areFirst
      ? await this.params.asksForAmounts?.(this, this.parts.names, { ...selection, vehicle: '' })
      : hasParts;
    if (areUsedUp) this.parts.booking ??= { ...booking, selection: withoutAmounts(selection) };
    if (isBooked) emitEvent('onCarNumberFinishClear');
    const parts = hasParts ? await this.postParts(booking) : success(null, '提交完成');
    if (areFirst && parts.ok && this.here) emitEvent('onCarNumberFinishClear');
    this.busy.clear();
    if (!parts.ok) {
      const problem = parts.unanswered ? '没有收到答复，可能已提交，请先核对' : `提交失败：${parts.text}`;
      await this.inform(`${isBooked ? '扫码数据已提交，' : ''}配件${problem}`);
    }
    return success(reply.data, parts.ok ? parts.message : '');
  }

  /** Every product with its barcodes, ready to be sent, and all barcodes that leave the phone with them. */
  protected async queryAllData(rows: ScanGroup[], booking: Booking) {
    const codes = await Promise.all(rows.map((row) => this.barcodesOf(row)));
    const items = rows.map((row, index) => this.queryScans(row, codes[index]!, booking));
    return { items: items.filter((_, index) => codes[index]!.length), barcodes: codes.flat() };
  }

  private barcodes = async () =>
    (await Promise.all(this.successData.map((row) => this.barcodesOf(row)))).flat();

  private async barcodesOf({ typekey = '', effectiveType, gdcode }: ScanGroup) {
    const order = this.isTruck ? gdcode : undefined;
    const found = await this.cache.queryScanBarCode(typekey, effectiveType!, order);
    return found.map(({ scan }) => scan);
  }

  /** A product as it is submitted. */
  protected queryScans(row: ScanGroup, barcodes: string[], booking: Booking) {
    return scanItem(row, this.parseContent(row) ?? {}, barcodes, booking);
  }

  /** The goods with what they are booked under. */
  protected submissionOf(data: object[], { selection, effectiveType: type, truck }: Booking): Submission {
    const { endpoints = {} } = this;
    if (isPandian(selection)) {
      return { address: endpoints.inventory_url, body: { ...this.period, data, type } };
    }
    const { load_save_url, unload_save_url } = truck.subUrls ?? {};
    const ofTruck = truck.unload ? unload_save_url : load_save_url;
    return {
      address: truck.operate_id ? ofTruck : endpoints.scan_save_url,
      body: bodyOf(selection, type, data, truck),
      differenceUrl: endpoints.difference_url,
    };
  }

  /**
   * Takes what was booked off the phone, which keeps a record of all that was submitted. What was refused stays until the
   * user has decided about it: he may have left, or close the app first.
   */
  protected async deleteInfoCopy(barcodes: string[], half: EffectiveType, reply: SubmissionReply | null) {
    await this.cache.deleteInfoCopy(half, barcodes);
    const codes = reply && refusedNum(reply) ? this.refusedBy(reply) : [];
    const refused = new Set(codes.map(({ barcode }) => barcode));
    await this.takeOff(
      barcodes.filter((code) => !refused.has(code)),
      half,
    );
  }

  private async takeOff(barcodes: string[], half: EffectiveType) {
    const deleted = await this.cache.deleteSubmitted(barcodes, half);
    if (!deleted.ok) await this.inform(notCleared);
    await this.getNewData();
  }

  protected async postParts(booking: Booking): Promise<Outcome<null>> {
    this.busy.show('提交配件..');
    const { selection, effectiveType } = this.parts.booking ?? booking;
    const sent = { goods: this.parts.names, selection };
    const reply = await this.unanswered.post(this.partsOf(selection, effectiveType), sent);
    if (!reply.ok) return reply;
    this.parts.set([]);
    return success(null, '提交成功');
  }

  /** The parts with what they are booked under. */
  protected partsOf(selection: StockTypeSelection, type: EffectiveType): Submission {
    const data = this.parts.data.map(({ found: _, pricedFor: _conditions, ...part }) => ({
      ...part,
      ...postedEntry(part, selection),
      qc_price: part.qc_price,
    }));
    const body = { ...bodyOf(selection, type, data), effectiveType: selection.effectiveType };
    return { address: this.endpoints?.save_manual_url, body };
  }

  protected refusedBy({ errtype1, errtype0 }: SubmissionReply): RefusedCode[] {
    return [...refusedIn(errtype1), ...refusedIn(errtype0)];
  }

  protected letGo = (barcodes: string[]) => void this.takeOff(barcodes, this.effectiveType);

  /** Shows the barcodes that the server refused, if there are any. */
  protected toSubmitFailPage(failData: SubmissionReply | null) {
    if (!failData || !refusedNum(failData)) return;
    const { errtype1, errtype0 } = failData;
    this.tell('数据提交错误');
    this.push('submitFailData', {
      failData,
      searchrl: this.query_url,
      letGo: this.letGo,
      callback: (choice) =>
        this.inputAgainFailData([choice !== 2 && errtype1, choice !== 1 && errtype0].flat()),
    });
  }

  /** Refused barcodes are scanned once more, and can be corrected. */
  protected async inputAgainFailData(entries: unknown[]) {
    const codes = refusedIn(entries).map(({ barcode }) => barcode);
    await this.cache.deleteSubmitted(codes, this.effectiveType);
    await new Promise<void>((done) => this.setState({ add: true }, done));
    this.take(codes.join('\n'));
  }

  /** What the screen gets on which parts are chosen. */
  protected get partsParams(): ManualInputListParams {
    return {
      type: this.typeData.oper_type,
      typedata: this.typeData,
      oldData: this.parts.data,
      urls: this.endpoints,
      pricingMethods: this.params.pricingMethods,
      callback: (parts) => this.parts.set(parts),
    };
  }

  protected accessoryOpen = () => this.push('addParts', this.partsParams);

  /** New parts would be booked as what is left over. */
  private addParts = () => (this.parts.booking ? this.tell('请先提交或移除剩余配件') : this.accessoryOpen());

  protected onChangePeijainNum = async (amount: number, part: ManualEntryRow, index: number) => {
    this.parts.changeAmount(index, amount);
    if (amount > 0) return;
    const isUnwanted = await this.ask({ title: '确定删除该配件？', text: partTitle(part, this.family) });
    if (isUnwanted) this.parts.set(this.parts.data.filter((_, place) => place !== index));
    else this.parts.changeAmount(index, 1);
  };

  protected doEditPeijian = (part: ManualEntryRow, index: number) =>
    this.editor.current?.open(
      part,
      this.priceOptions,
      (edited) => this.parts.change(index, editedGoods(part, edited)),
      this.isPriceLocked(part[this.partPrice]),
    );

  /** Parts live as long as this page. */
  protected override backPressed() {
    return this.parts.isUnsent && keepsUnsent(this.ask, this.back, '离开后未提交的配件将丢失，确定离开吗？');
  }

  protected override renderProTableOther() {
    const lines = { selection: this.typeData, valueOf: this.getProVal };
    if (this.isSale()) return <SaleLines {...lines} />;
    if (!this.isPandian()) return <MoveLines {...lines} />;
    return (
      <CountLines
        {...lines}
        {...this.period}
        urls={this.endpoints}
        onDate={this.changeDate}
        onPosition={this.changePosition}
      />
    );
  }

  /** One position holds for everything that is scanned, whatever lay under the reader when it was chosen. */
  protected changePosition = async (position_code: string) => {
    const { position_code: before } = this.typeData;
    const isReplaced = this.successTotal > 0 && isDataValid(before) && before !== position_code;
    const question = `已扫描的${this.successTotal}件商品将一并计入${position_code}，确定更换吗？`;
    if (!isReplaced || (await this.ask(question))) this.params.changeSelection?.({ position_code });
  };

  private changeDate = async (field: 'sdate' | 'edate') => {
    const date = await this.pickDate(this.period[field], {
      titleIOS: field === 'sdate' ? '开始日期' : '结束日期',
      minimumDate: getCurrentMonthFirst(),
      maximumDate: getCurrentMonthLast(),
    });
    if (date) this.setState({ ...this.state, [field]: date });
  };

  protected override renderPeijianList() {
    return (
      <PartsList
        parts={this.parts}
        family={this.family}
        prices={this.partColumns()}
        mayEdit={(part) => this.isSale() || !this.isPriceLocked(part[this.partPrice])}
        onChangeNum={this.onChangePeijainNum}
        onEdit={this.doEditPeijian}
        onCode={this.take}
      />
    );
  }

  protected renderPartsAction(): ReactNode {
    const { total } = this.parts;
    const isUsualTheme = AppColor === '#58a0ff';
    return (
      <FootAction
        title={`添加配件${total ? `(${total})` : ''}`}
        color={isUsualTheme ? '#58b2ff' : `${AppColor}99`}
        onPress={this.addParts}
      />
    );
  }

  protected override renderBottomButton() {
    if (this.isTruck) {
      const submit = this.HQtrunkData.unload ? '扫码卸车' : '扫码装车';
      return (
        <TruckBar
          page={this.params}
          dataCount={this.successData.length}
          clear={this.deleteInfo}
          submit={this.doSubmit}
        >
          <FootButton text="清除" onPress={this.showDelDialog} />
          <FootButton filled text={submit} delayPressOut={200} onPressOut={() => void this.doSubmit()} />
        </TruckBar>
      );
    }
    return (
      <FootBar flush>
        <FootAction icon="delete" title="清除数据" onPress={this.showDelDialog} />
        <FootAction icon="saomajilu" title="查看记录" onPress={this.toOperaRecord} />
        {this.renderPartsAction()}
        <FootAction title="完成" color={AppColor} delay={0} onPress={() => void this.doSubmit()} />
      </FootBar>
    );
  }
}
