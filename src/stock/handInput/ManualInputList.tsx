import { createRef } from 'react';
import { Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { failure, pending, success, type Outcome, type Pending } from '@/base/outcome';
import { spendTap } from '@/base/taps';
import { tokenInQuery } from '@/kit/Api';
import { changesOf } from '@/kit/changes';
import { Choice } from '@/kit/Choice';
import { listOf } from '@/kit/listOf';
import { sum, wholeNumber } from '@/kit/money';
import type { Page } from '@/kit/PagedList';
import { requireLogin } from '@/kit/requireLogin';
import { RefusedScans } from '@/scan';
import { FootBar } from '@/ui/FootBar';
import { PickedNote } from '@/ui/PickedNote';
import { FootButton } from '@/ui/press/FootButton';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { BluetoothTip } from '../bluetooth/BluetoothTip';
import { editedGoods } from '../cache/product';
import { effectiveTypeOf, isSale, type EffectiveType, type ManualEntryRow } from '../types';
import { ScanPriceEditor } from '../priceEditor/ScanPriceEditor';
import { columns } from '../product/columns';
import { productFields, type KeyFamily, type StockField } from '../product/productFields';
import { places, pricing } from '../product/saleFields';
import type { EntryPageParams } from '../submission/EntryPage';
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
import { ManualRow } from './ManualRow';
import { findAgain, nameOf, offerQuery } from './offers';

export interface ManualInputListParams extends EntryPageParams {
  /** The kind of business. With it the screen offers parts and hands them back. */
  type?: string | number;
  /** The same, whatever the kind. */
  isAddParts?: boolean;
  /** The parts that were chosen before. */
  oldData?: ManualEntryRow[];
  callback?(parts: ManualEntryRow[], total: number): void;
}

/** A product as the server offers it for entry by hand. */
export interface ManualProduct {
  zhizaobm?: string;
  /** Its price this month. */
  benyuedj?: string | number;
  /** The same, whatever the user makes of it: where it is set it can't be changed. */
  default_qc_price?: string | number;
  /** What its prices hold for, such as a way of selling. */
  pricedFor?: string;
  /** What the server had in the fields that the user has filled in. */
  found?: Record<string, unknown>;
  [field: string]: unknown;
}

const { 档次, 门扇, 框厚, 前板厚, 后板厚, 规格, 表面要求, 门框, 花色, 主锁, 开向, 其它 } = productFields;

/** Goods without a barcode: they are booked at once, or handed back as the parts of scanned goods. */
export class ManualInputList extends ListScreen<ManualProduct, ManualInputListParams> {
  override title = '添加配件';
  override searchBox = { placeholder: '请输入关键字搜索', onFocus: () => this.closeBlueTooth() };
  protected effectiveType = effectiveTypeOf(this.typedata);

  override list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: (page) => this.offers(page),
    onFailure: this.tell,
  });
  protected readonly choice = this.uses(new Choice<ManualProduct, ManualProduct>(nameOf));
  readonly unanswered = new Unanswered(this.family, () => this.here);
  private readonly tip = this.uses(new BluetoothTip(this.ask));
  private readonly editor = createRef<ScanPriceEditor>();

  protected get typedata() {
    return this.params.typedata ?? {};
  }

  /** Under which names the products hold their fields. */
  protected get family(): KeyFamily {
    return 'dealer';
  }

  protected get isParts() {
    return Boolean(this.params.isAddParts) || isDataValid(this.params.type);
  }

  protected get truck() {
    return this.params.HQtrunkData ?? {};
  }

  /** Where the goods are posted. */
  protected get submitUrl() {
    const { operate_id, subUrls } = this.truck;
    return operate_id ? subUrls?.load_manual_url : this.endpoints?.save_manual_url;
  }

  private get goods() {
    return this.choice.rows.map(nameOf);
  }

  override get doubt() {
    return this.unanswered.about(() => this.goods);
  }

  get isSubmiting() {
    return this.isSending;
  }

  protected isSale = () => isSale(this.typedata);

  protected override opened() {
    this.params.oldData?.forEach((part) => this.mark(part));
    this.choice.markSent();
    // What is ticked goes out with the prices that the user sees.
    this.endsWith(this.list.subscribe(() => this.choice.refresh(this.list.rows)));
  }

  /** Ticks a part that was chosen before, with what was edited of it. */
  protected mark(part: ManualEntryRow) {
    this.choice.set(part, true);
    this.choice.edit(part, { ...part, benyuedj: part.qc_price as string });
  }

  protected override shown() {
    this.tip.cancelCloseBlue = false;
  }

  /** What the prices depend on: other ways to sell have other ones. */
  protected pricingOf({ typedata }: ManualInputListParams): string {
    return typedata?.sales_mode || '';
  }

  protected override paramsChanged(before: ManualInputListParams) {
    if (this.pricingOf(before) === this.pricingOf(this.params)) return;
    const renewed = this.list.reloadShown().then(() => this.prepare());
    void this.busy.during(renewed, '更新价格').then((outcome) => !outcome.ok && this.tell(outcome.text));
  }

  /** Gives what is ticked the prices of what it is booked as by now, and tells how much of it had others. */
  private async prepare(): Promise<Outcome<number>> {
    const conditions = this.pricingOf(this.params);
    const others = this.choice.rows.filter(({ pricedFor }) => pricedFor !== conditions);
    if (!others.length) return success(0);
    const found = await findAgain(others, (page) => this.offers({ ...page, searchKey: '' }));
    if (!found.ok) return found;
    this.choice.refresh([...found.data.values()]);
    // The list may have failed to load them anew.
    this.list.update((rows) => rows.map((row) => found.data.get(nameOf(row)) ?? row));
    const gone = others.filter((row) => !found.data.has(nameOf(row)));
    for (const row of gone) this.choice.set(row, false);
    if (gone.length) this.tell(`${gone.length}种商品已不可选，已取消勾选`);
    return success(others.length);
  }

  changeEffectiveType(half: EffectiveType) {
    this.effectiveType = half;
    this.choice.clear();
    // Until then nobody may tick what is shown of the other half.
    void this.busy.until(this.list.reload(), this.searchWait);
  }

  protected closeBlueTooth = () => void this.tip.closeBlueTooth();

  protected getData(page: Page & { searchKey: string }): Pending<any> {
    const query = offerQuery(page, this.effectiveType, this.typedata, this.isParts);
    return this.api.get('get_manual_url', query, tokenInQuery);
  }

  /** A page of products that know what their prices hold for. */
  private offers(page: Page & { searchKey: string }) {
    const pricedFor = this.pricingOf(this.params);
    return pending(async () => {
      const reply = await this.getData(page);
      if (!reply.ok) return reply;
      const list = this.rowsOf(reply.data ?? {})?.map((row) => ({ ...row, pricedFor }));
      return success({ ...reply.data, list });
    });
  }

  /** The products of a reply. */
  protected rowsOf({ list }: { list?: any[] }): ManualProduct[] | undefined {
    return listOf<ManualProduct>(list).map((row) => ({ ...row, default_qc_price: row.benyuedj }));
  }

  /** What is ticked, as it is posted, and how many pieces that is. Parts are priced when they are sent. */
  protected getPostData() {
    const { rows } = this.choice;
    const posted = rows.map(({ found, pricedFor, ...row }) => ({
      ...this.postedRow(row),
      ...(this.isParts && { found, pricedFor }),
    }));
    return { rows: posted, total: sum(rows.map(this.piecesOf)) };
  }

  protected piecesOf = ({ amount }: ManualProduct) => wholeNumber(amount) || 1;

  protected postedRow(row: ManualProduct): ManualEntryRow {
    return {
      ...row,
      ...(!this.isParts && postedEntry(row, this.typedata, this.truck)),
      amount: String(this.piecesOf(row)),
      qc_price: row.benyuedj,
    };
  }

  /** The goods with what they are booked under. */
  protected submissionOf(data: ManualEntryRow[]): Submission {
    return {
      address: this.submitUrl,
      body: bodyOf(this.typedata, this.effectiveType, data, this.truck),
      differenceUrl: this.endpoints?.difference_url,
    };
  }

  protected problem(): string | false | undefined {
    if (!this.choice.count) return '没有数据可提交';
    if (!isDataValid(this.typedata.oper_type)) return '请选择业务分类';
    return this.params.asksForTrip?.() && '请填写车辆信息';
  }

  submit = (done?: () => void) => {
    if (this.isParts) return this.handBack();
    void this.run({
      check: () => this.problem(),
      wait: '提交中...',
      before: '这些商品此前的提交',
      send: async () => {
        await this.params.asksForAmounts?.(this, this.goods);
        // Another trip needs its vehicle.
        const problem = this.problem();
        if (problem) return failure(problem);
        const prepared = await this.prepare();
        if (!prepared.ok) return prepared;
        if (prepared.data) return failure(pricesRenewed);
        const submission = this.submissionOf(this.getPostData().rows);
        if (!(await requireLogin())) return stopped;
        return submitGoods(this, submission, {
          goods: this.goods,
          selection: this.typedata,
        });
      },
      done: '提交成功',
      then: () => {
        this.choice.clear();
        tellBooked(done, this.params.refreshCallback);
        return this.refreshData();
      },
      otherwise: () => done?.(),
    });
  };

  private handBack() {
    const { rows, total } = this.getPostData();
    // A second tap would leave the screen below as well.
    spendTap();
    this.params.callback?.(rows, total);
    this.back();
  }

  private openEditModal = (row: ManualProduct) => {
    const before = this.choice.edited(row);
    this.editor.current?.open(
      before,
      { pricing_method: this.params.pricingMethods ?? [] },
      (edited) => this.choice.edit(row, changesOf(before, editedGoods(before, edited))),
      isDataValid(row.default_qc_price) && Number(row.default_qc_price) !== 0,
    );
  };

  private join = (row: ManualProduct, fields: StockField[], mark = '—') =>
    fields
      .map((field) => row[field[this.family]!])
      .filter(isDataValid)
      .join(mark);

  protected getTitle = (row: ManualProduct) =>
    [
      this.join(row, [档次, 门扇]),
      this.join(row, [框厚, 前板厚, 后板厚], '*'),
      this.join(row, [规格, 表面要求]),
    ]
      .filter(Boolean)
      .join('—');

  protected getContent = (row: ManualProduct) => this.join(row, [门框, 花色, 主锁, 开向, 其它]);

  /** What stands at the end of a row's first line. */
  protected renderRowPriceTitle = ({ benyuedj }: ManualProduct) => (
    <Text style={text.label}>
      期初价格:<Text style={text.value}>{isDataValid(benyuedj) ? `￥${benyuedj}` : '无'}</Text>
    </Text>
  );

  /** The prices of a row; the first three of them while it isn't ticked. */
  protected getPriceViewArr = (): AttrColumn[] =>
    this.isSale() ? columns('dealer', '仓储收入', '销售价格', '欠费额', ...pricing, ...places) : [];

  override renderRow = (row: ManualProduct) => {
    const edited = this.choice.edited(row);
    const isOn = this.choice.has(row);
    return (
      <ManualRow
        row={{ ...edited, owe_fee: this.typedata.owe_fee || '0' }}
        isOn={isOn}
        onToggle={() => this.choice.toggle(row)}
        title={this.getTitle(row)}
        content={this.getContent(row)}
        priceTitle={this.renderRowPriceTitle(edited)}
        prices={this.getPriceViewArr().slice(0, isOn ? undefined : 3)}
        onAmount={(amount) => this.choice.edit(row, { amount })}
        onFocus={this.closeBlueTooth}
        onEdit={this.isSale() ? () => this.openEditModal(row) : undefined}
      />
    );
  };

  protected override renderFooter() {
    const { truck, choice } = this;
    const isLoading = !this.isParts && truck.operate_id && !truck.unload;
    const button = (words: string) => (
      <FootButton filled text={words} delayPressOut={500} onPressOut={() => this.submit()} />
    );
    return (
      <>
        <RefusedScans />
        {isLoading ? (
          <TruckBar
            above={choice.count > 0 && <PickedNote choice={choice} />}
            page={this.params}
            dataCount={choice.count}
            clear={this.clear}
            submit={this.submit}
          >
            {button('装车')}
          </TruckBar>
        ) : (
          <FootBar lead={<PickedNote choice={choice} />}>{button('提交')}</FootBar>
        )}
        <ScanPriceEditor
          ref={this.editor}
          pageType={this.isSale() ? 'scanSale' : 'scan'}
          qcPriceLabel="benyuedj"
          urls={this.endpoints}
        />
      </>
    );
  }

  private clear = (done?: () => void) => {
    this.choice.clear();
    done?.();
  };
}
