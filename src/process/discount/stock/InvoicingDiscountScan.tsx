import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { pending, success } from '@/base/outcome';
import { notCleared, tellRefusal } from '@/base/tellRefusal';
import { shareRuns } from '@/kit/shareRuns';
import {
  goesWithout,
  GoodsLine,
  GoodsTitles,
  ownScans,
  PlusMinus,
  ProductPanel,
  ScanBar,
  ScanQueue,
  scanWords,
  Stripe,
  type ScanOutcome,
} from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { FootBar } from '@/ui/FootBar';
import { RowList } from '@/ui/list/RowList';
import { FootButton } from '@/ui/press/FootButton';
import { PressText } from '@/ui/press/PressText';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { WorkflowTemplateField } from '@/workflow/parts';
import type { ScrapEvents } from '../scrap';
import { ScrapCostTools } from '../ScrapCostTools';
import { DiscountScanCache, type ScannedGoods, type ScannedProduct } from './DiscountScanCache';
import type { ScrapDetailRow } from './stockScrap';

export interface DiscountScanParams {
  urls: ScrapEvents;
  /** The columns of the goods in the form. */
  listBoxHeader?: WorkflowTemplateField[];
  callback(rows: ScrapDetailRow[]): void;
}

const words = { ...scanWords, twice: { say: '已经扫描过', show: '已经扫描过' } };

const nameOf = ({ suit = '', openTo = '', specification = '' }: ScannedProduct) =>
  [suit, openTo, specification].join('/');

const costOf = ({ barCode, product }: ScannedGoods) =>
  ScrapCostTools.calcuteCostTotal(barCode.length, product.price);

/** Doors to be scrapped, by their barcodes. What the form has not taken over yet is there again next time. */
export class InvoicingDiscountScan extends Screen<DiscountScanParams, { adds: boolean }> {
  override title = '折价报废扫码录入';
  override state = { adds: true };
  private readonly cache = new DiscountScanCache();
  protected override entry = this.loads(() =>
    ownScans(this, { owner: 'discountScansOf', count: () => this.cache.count(), back: this.back }),
  );
  /** The product that the user looks at: that of the newest scan, until he chooses another. */
  private chosen?: string;

  private readonly scans = this.uses(
    new ScanQueue<ScannedProduct, boolean>({
      about: () => this.state.adds,
      look: (code, adds) =>
        adds ? this.cache.enter(this.params.urls.getScanProductDetail ?? '', code) : this.takeOut(code),
      words,
    }),
  );
  private readonly scanned = this.loads(() => pending(() => this.cache.queryAllData()), {
    isEmpty: () => false,
  });

  protected override opened() {
    this.endsWith(this.scans.subscribe(shareRuns(() => this.scanned.reload())));
  }

  /** Nothing is kept of what could not be looked up: who leaves has to scan it again. */
  protected override get isUnsent() {
    return super.isUnsent || this.scans.failed.length > 0;
  }

  private async takeOut(code: string): Promise<ScanOutcome<ScannedProduct>> {
    const removed = await this.cache.deleteBarCodes([code]);
    if (!removed.ok) return { fate: 'notRemoved' };
    return { fate: removed.data.length ? 'removed' : 'notThere' };
  }

  private take = (codes: string) => {
    this.chosen = undefined;
    this.scans.take(codes);
  };

  private choose = ({ dataId }: ScannedGoods) => {
    this.chosen = dataId;
    this.redraw();
  };

  private clear = () =>
    this.run({
      reads: true,
      ask: '确定要清除所有扫码记录吗？',
      send: () => this.cache.clearData(),
      // The list follows.
      then: () => this.scans.clear(),
    });

  /** What is still being looked up belongs to it. */
  private complete = () =>
    this.run({
      reads: true,
      wait: '查询中',
      send: async () => {
        await this.scans.settled();
        const goods = await this.cache.queryAllData();
        if (!goods.ok) return goods;
        return success({ goods: goods.data, isOld: await this.cache.hasLastMonthData() });
      },
      then: async ({ goods, isOld }) => {
        if (!(await this.isAdmitted())) return;
        if (!goods.length) return this.tell('暂无可提交的数据');
        return isOld ? this.clearLastMonth() : this.handBack(goods);
      },
    });

  private async clearLastMonth() {
    const text = '经检测存在上月数据，需要清除后才能提交!';
    if (!(await this.inform({ text, ok: '确定清除' }))) return;
    await this.run({
      reads: true,
      send: () => this.cache.delLastMonthData(),
      failed: '上月数据清除失败',
    });
    await this.scanned.reload();
  }

  private rowOf(goods: ScannedGoods): ScrapDetailRow {
    const { dataId, product, barCode } = goods;
    const columns = this.params.listBoxHeader ?? [];
    return {
      ...Object.fromEntries(columns.map(({ showColumn }) => [showColumn, product[showColumn]])),
      dataId,
      barCode,
      price: product.price,
      quantity: barCode.length,
      amount: costOf(goods),
    };
  }

  private async handBack(goods: ScannedGoods[]) {
    if (!(await goesWithout(this, this.scans.failed.length))) return;
    this.params.callback(goods.map((one) => this.rowOf(one)));
    this.back();
    // More may have come meanwhile.
    await tellRefusal(this.cache.deleteBarCodes(goods.flatMap(({ barCode }) => barCode)), notCleared);
  }

  private renderProduct(shown?: ScannedGoods) {
    const { orderType, orderNo, orderItem, workNo } = shown?.product ?? {};
    const facts: Field[] = [
      ['订单号', orderNo],
      ['项次', orderItem],
    ];
    if (isDataValid(workNo)) facts.push(['工单号', workNo]);
    return (
      <ProductPanel
        count={shown?.barCode.length ?? 0}
        result={shown ? '匹配成功' : '无'}
        tag={shown && (orderType || '无')}
        product={shown?.product}
        header={ScrapCostTools.getScanTableHeader()}
      >
        {shown && <Fields selectable fields={facts} empty="" />}
      </ProductPanel>
    );
  }

  private renderOpen() {
    const { failed, waiting } = this.scans;
    if (!waiting && !failed.length) return null;
    return (
      <View style={[basestyle.horizontal, styles.open]}>
        {waiting > 0 && <Text style={text.note}>查询中 {waiting}</Text>}
        {failed.length > 0 && (
          <PressText style={styles.failed} onPress={() => this.scans.retry(...failed)}>
            查询失败 {failed.length}，点击重试
          </PressText>
        )}
      </View>
    );
  }

  private renderHeader(shown?: ScannedGoods) {
    return (
      <>
        {this.renderProduct(shown)}
        {this.renderOpen()}
        <GoodsTitles amount="折价报废数量">
          <Text style={[text.note, styles.price]}>单价</Text>
          <Text style={[text.note, styles.cost]}>成本</Text>
        </GoodsTitles>
      </>
    );
  }

  protected override renderContent() {
    const goods = this.scanned.data ?? [];
    const shown = goods.find(({ dataId }) => dataId === this.chosen) ?? goods[0];
    return (
      <>
        <View style={[basestyle.horizontal, styles.top]}>
          <ScanBar onEnterPress={this.take} style={styles.bar} />
          <PlusMinus adds={this.state.adds} onChange={(adds) => this.setState({ adds })} />
        </View>
        <RowList<ScannedGoods>
          rows={goods}
          keyExtractor={({ dataId }) => dataId}
          drawRow={(one, index) => (
            <Stripe at={index}>
              <GoodsLine
                name={nameOf(one.product)}
                amount={one.barCode.length}
                isChosen={one === shown}
                onPress={() => this.choose(one)}
              >
                <Text style={[text.value, styles.price]}>{one.product.price}</Text>
                <Text style={[text.value, styles.cost]}>{costOf(one)}</Text>
              </GoodsLine>
            </Stripe>
          )}
          header={this.renderHeader(shown)}
        />
        <FootBar>
          <FootButton text="清除数据" onPress={this.clear} />
          <FootButton filled text="完成" onPress={this.complete} />
        </FootBar>
      </>
    );
  }
}

const styles = StyleSheet.create({
  top: { paddingRight: 12, backgroundColor: colours.white },
  bar: { flex: 1 },
  open: { gap: 12, paddingHorizontal: 12, paddingVertical: 8 },
  failed: { ...text.note, color: colours.warning },
  price: { width: 60, textAlign: 'center' },
  cost: { width: 76, textAlign: 'center' },
});
