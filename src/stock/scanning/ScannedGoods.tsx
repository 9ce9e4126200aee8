import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { inTurn, pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { today } from '@/base/tools/days';
import { shareRuns } from '@/kit/shareRuns';
import {
  PlusMinus,
  ProductPanel,
  refuseCodes,
  ScanBar,
  ScanQueue,
  ScanTotals,
  Stripe,
  type ScanInput,
  type ScanOutcome,
} from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { RowList, type Scroller } from '@/ui/list/RowList';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { Screen } from '@/ui/screen/Screen';
import { CodeEntry, type ScanPurpose } from '../cache/CodeEntry';
import { editedGoods, type StockProduct } from '../cache/product';
import { ScanCache, type ScanGroup } from '../cache/ScanCache';
import { monthBoundary } from '../cache/times';
import { effectiveTypeOf, isPandian, isSale, type EffectiveType, type StockTypeSelection } from '../types';
import { ScanPriceEditor } from '../priceEditor/ScanPriceEditor';
import type { KeyFamily } from '../product/productFields';
import type { Store } from '../store';
import type { EntryPageParams } from '../submission/EntryPage';
import { GoodsRow, GoodsTitle, productOf } from './GoodsRow';

export interface ScanPageParams extends EntryPageParams {
  changeSelection?(changes: StockTypeSelection): void;
  /** Fetches the endpoint table where it is missing. */
  findUrls?(): Promise<Urls | undefined>;
}

interface ScanPageState {
  /** Whether scanned codes are added to the list or taken out of it. */
  add: boolean;
  /** The days that the user has chosen for a stocktaking. */
  sdate: string;
  edate: string;
}

type Purpose = ScanPurpose & Pick<ScanPageState, 'add'>;

const outcomes = { 1: '匹配成功', 0: '匹配失败', '-1': '查询失败' };

/** All that was scanned of one half of the stock, the newest first. */
interface Scanned {
  rows: ScanGroup[];
  successData: ScanGroup[];
  successTotal: number;
  failTotal: number;
}

const getAllProNum = (rows: ScanGroup[]) => rows.reduce((total, { num }) => total + num, 0);

/**
 * Takes barcodes in and shows their products. The scan cache has them all, whatever becomes of this page; the page only
 * says which product is looked at.
 */
export abstract class ScannedGoods extends Screen<ScanPageParams, ScanPageState> {
  override state: ScanPageState = { add: true, sdate: '', edate: '' };
  protected override asksFirmly = true;
  protected effectiveType = effectiveTypeOf(this.typeData);
  protected readonly cache = new ScanCache(this.store);
  protected readonly codes = new CodeEntry(
    this.cache,
    async () => this.query_url ?? (await this.params.findUrls?.())?.query_url,
  );
  protected readonly input = createRef<ScanInput>();
  protected readonly editor = createRef<ScanPriceEditor>();
  /** What the prices of a product are edited in. */
  protected readonly Editor: typeof ScanPriceEditor = ScanPriceEditor;
  private readonly view = createRef<Scroller>();

  private readonly scans = this.keeps(
    new ScanQueue<StockProduct, Purpose>({
      about: () => ({ add: this.state.add, ...this.purpose }),
      look: (code, purpose) => this.queryScanNumber(code, purpose),
      keeps: (code, { effectiveType }) => this.cache.hasScan(code, effectiveType),
    }),
  );
  private readonly scanned = this.loads<Scanned>(() =>
    pending(async () => {
      const { successData, failData } = await this.cache.getNewData(this.effectiveType, this.groupKey);
      const rows = [...successData, ...failData].sort((a, b) => (a.time < b.time ? 1 : -1));
      this.chosen = undefined;
      return success({
        rows,
        successData: rows.filter(({ issuccess }) => issuccess === 1),
        successTotal: getAllProNum(successData),
        failTotal: getAllProNum(failData),
      });
    }),
  );
  /** The row that the user looks at: the newest one, until he chooses another. */
  private chosen?: string;
  /** The price editor is open. The line still takes what is scanned, since nobody else would tell the user. */
  private isEditing = false;

  /** Whose goods these are. */
  protected get store(): Store {
    return 'stock';
  }

  /** Under which names the products hold their fields. */
  protected get family(): KeyFamily {
    return 'dealer';
  }

  /** The period of a stocktaking. It goes up to the present day, which may not be that of the opening any more. */
  protected get period() {
    const { sdate, edate } = this.state;
    return { sdate, edate: edate || today() };
  }

  /** Where a train takes the goods, if the prices depend on it. */
  protected get region(): string | undefined {
    return undefined;
  }

  /** What a barcode is looked up for at present. */
  protected get purpose(): ScanPurpose {
    return { effectiveType: this.effectiveType, selection: this.typeData, region: this.region };
  }

  /** The address of the barcode lookup. */
  protected get query_url() {
    return this.endpoints?.query_url;
  }

  protected get typeData(): StockTypeSelection {
    return this.params.typedata ?? {};
  }

  protected get HQtrunkData() {
    return this.params.HQtrunkData ?? {};
  }

  protected get isTruck() {
    return Boolean(this.HQtrunkData.operate_id);
  }

  /** A truck has its goods by work order. */
  private get groupKey() {
    return this.isTruck ? 'gdcode' : 'typekey';
  }

  get isSubmiting() {
    return this.isSending;
  }

  protected isSale = () => isSale(this.typeData);
  protected isPandian = () => isPandian(this.typeData);

  /** The products that can be submitted. */
  protected get successData() {
    return this.scanned.data?.successData ?? [];
  }

  /** How many barcodes can be submitted. */
  protected get successTotal() {
    return this.scanned.data?.successTotal ?? 0;
  }

  protected get shownRow(): ScanGroup | undefined {
    const { rows = [] } = this.scanned.data ?? {};
    return rows.find(({ id }) => id === this.chosen) ?? rows[0];
  }

  protected get productInfo() {
    return this.parseContent(this.shownRow);
  }

  protected parseContent = productOf;
  protected getProVal = (field: string) => String(this.productInfo?.[field] ?? '');

  focus = () => this.input.current?.focus();
  blur = () => this.input.current?.blur();

  changeEffectiveType(half: EffectiveType) {
    this.effectiveType = half;
    void this.getNewData();
  }

  protected override opened() {
    this.listen('scanStored', this.getNewData);
    this.endsWith(this.scans.subscribe(this.showOutcome));
    void this.initData();
  }

  /** A barcode without a product tells whether it is still looked up. */
  private showOutcome = () => {
    if (this.scanned.data?.rows.some(({ issuccess }) => issuccess === null)) this.redraw();
  };

  protected async initData() {
    if (await this.hasLastMonthData()) await this.showDelLastMonthData();
  }

  protected async queryScanNumber(code: string, { add, ...purpose }: Purpose) {
    const outcome = await (add
      ? this.codes.enter(code, purpose)
      : this.deleteHistory(code, purpose.effectiveType));
    emitEvent('scanStored');
    return outcome;
  }

  private async deleteHistory(code: string, half: EffectiveType): Promise<ScanOutcome<StockProduct>> {
    const deleted = await this.cache.deleteHistory(code, half);
    if (!deleted.ok) return { fate: 'notRemoved' };
    return { fate: deleted.data ? 'removed' : 'notThere' };
  }

  /** Reads the list anew; once for all codes that come in meanwhile. */
  protected getNewData = shareRuns(() => this.scanned.reload());

  protected onItemSelect = ({ id }: ScanGroup) => {
    this.chosen = id;
    this.redraw();
  };

  /** In the first night of a month nothing counts as that of the last one. */
  protected hasLastMonthData = () => this.cache.hasLastMonthData(monthBoundary());

  protected showDelLastMonthData = async () => {
    const agreed = await this.inform({
      text: '经检测存在上月数据，需要清除后才能提交!',
      ok: '确定清除',
    });
    if (!agreed) return;
    const deleted = this.cache.delLastMonthData(this.codes.boundary);
    if (!(await this.busy.during(deleted, '清除上月数据中...')).ok) this.tell('上月数据清除失败');
    await this.getNewData();
  };

  protected showDelDialog = () => this.deleteInfo(undefined, '确定要清除所有扫码记录吗？');

  /** Empties the half of the stock that is shown. */
  protected deleteInfo = (done?: () => void, ask?: string) =>
    this.run({
      ask,
      wait: '删除中...',
      reads: true,
      send: () =>
        inTurn(
          () => this.cache.deleteScan(this.effectiveType),
          () => this.cache.deleteType(this.effectiveType),
        ),
      failed: '记录清除失败',
      then: () => {
        done?.();
        return this.getNewData();
      },
      otherwise: () => this.getNewData(),
    });

  protected get priceOptions() {
    return { pricing_method: this.params.pricingMethods ?? [] };
  }

  /** The price that the goods came with can't be changed. */
  protected isPriceLocked = (price: unknown) => isDataValid(price) && Number(price) !== 0;

  protected doEdit = (row: ScanGroup) => {
    this.onItemSelect(row);
    const product = this.parseContent(row);
    if (!product) return;
    this.editor.current?.open(
      product,
      this.priceOptions,
      (edited) => void this.updatePrice(row, editedGoods(product, edited)),
      this.isPriceLocked(row.qcprice),
    );
  };

  /** Keeps a product as it was edited, for all of its barcodes. */
  protected async updatePrice(row: ScanGroup, product: StockProduct) {
    const saved = await this.cache.updatePrice(product, this.isTruck ? row.gdcode : undefined);
    if (!saved.ok) return this.tell(saved.text);
    await this.getNewData();
    this.onItemSelect(row);
  }

  protected toHistory = () => {
    const outcomes = this.scanned.data?.rows.map(({ issuccess }) => issuccess) ?? [];
    this.push('invoicinghistory', {
      queryUrl: this.query_url,
      effectiveType: this.effectiveType,
      fromPage: this.store,
      typeData: this.typeData,
      region: this.region,
      opensFailed: !outcomes.includes(0) && outcomes.some((outcome) => outcome !== 1),
      callback: () => void this.getNewData(),
    });
  };

  /** The phone notes what was booked. While nobody has answered, only the server knows whether it was. */
  protected toOperaRecord = async (): Promise<unknown> =>
    (await this.doubt.read())
      ? this.push('OperaRecord', { searchUrls: this.endpoints })
      : this.push('ScanRecordList');

  protected take = (codes: string) => {
    if (this.isEditing) return refuseCodes();
    this.scans.take(codes);
    // The newest goods stand on top.
    this.view.current?.scrollTo({ y: 0 });
  };

  private changeEditing = (isOpen: boolean) => {
    this.isEditing = isOpen;
    if (!isOpen) this.focus();
  };

  /** What became of the barcodes of a row. */
  private outcomeOf({ issuccess }: ScanGroup) {
    if (issuccess === null) return this.scans.waiting ? '查询中…' : '查询失败';
    return outcomes[issuccess];
  }

  /** The attributes of the product that is looked at. */
  protected abstract headerTable: AttrColumn[];
  /** The prices that the list shows of a product. */
  protected abstract priceColumns(): AttrColumn[];
  /** What stands below the attributes of the product. */
  protected abstract renderProTableOther(): ReactNode;
  /** Follows the scanned goods. */
  protected abstract renderPeijianList(): ReactNode;
  protected abstract renderBottomButton(): ReactNode;

  private renderInput = () => (
    <View style={[basestyle.horizontal, styles.input]}>
      <ScanBar ref={this.input} onEnterPress={this.take} style={styles.bar} />
      <PlusMinus adds={this.state.add} onChange={(add) => this.setState({ add })} />
    </View>
  );

  private renderProDetail() {
    const { shownRow } = this;
    return (
      <ProductPanel
        count={shownRow?.issuccess === 1 ? shownRow.num : 0}
        result={shownRow ? this.outcomeOf(shownRow) : '无'}
        tag={this.productInfo?.dingdanlb}
        note={this.isTruck ? `工单号:${shownRow?.gdcode ?? ''}` : undefined}
        product={this.productInfo}
        header={this.headerTable}
      >
        {this.renderProTableOther()}
      </ProductPanel>
    );
  }

  protected renderResultTitle() {
    return (
      <>
        <ScanTotals
          scans={this.scans}
          matched={this.successTotal}
          failed={this.scanned.data?.failTotal ?? 0}
          onMore={this.toHistory}
        />
        <GoodsTitle prices={this.priceColumns()} />
      </>
    );
  }

  protected renderRow = (row: ScanGroup, index: number) => (
    <Stripe at={index}>
      <GoodsRow
        row={row}
        family={this.family}
        outcome={this.outcomeOf(row)}
        prices={this.priceColumns()}
        isChosen={row === this.shownRow}
        onPress={() => this.onItemSelect(row)}
        onEdit={() => this.doEdit(row)}
      />
    </Stripe>
  );

  protected renderEditor(): ReactNode {
    return (
      <this.Editor
        ref={this.editor}
        pageType={this.isSale() ? 'scanSale' : 'scan'}
        family={this.family}
        urls={this.endpoints}
        onChangeOpened={this.changeEditing}
      />
    );
  }

  protected override renderContent() {
    return (
      <>
        {this.renderInput()}
        <RowList
          ref={this.view}
          rows={this.scanned.data?.rows ?? []}
          keyExtractor={({ id }) => id}
          drawRow={this.renderRow}
          header={
            <>
              {this.renderProDetail()}
              {this.renderResultTitle()}
            </>
          }
          footer={this.renderPeijianList()}
        />
        {this.renderBottomButton()}
        {this.renderEditor()}
      </>
    );
  }
}

const styles = StyleSheet.create({
  input: { paddingRight: 12, backgroundColor: colours.white },
  bar: { flex: 1 },
});
