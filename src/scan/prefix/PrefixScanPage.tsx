import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { pending, success } from '@/base/outcome';
import { sum } from '@/kit/money';
import { shareRuns } from '@/kit/shareRuns';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { FootBar } from '@/ui/FootBar';
import { RowList, type Scroller } from '@/ui/list/RowList';
import { FootButton } from '@/ui/press/FootButton';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { goesWithout } from '../goesWithout';
import { GoodsTitles, Stripe } from '../GoodsLine';
import type { ScanOutcome } from '../outcome';
import { PlusMinus } from '../PlusMinus';
import { ProductPanel } from '../ProductPanel';
import { ScanBar } from '../ScanBar';
import type { ScanInput } from '../ScanInput';
import { ScanQueue } from '../ScanQueue';
import { ScanTotals } from '../ScanTotals';
import { scanWords, type ScanWords } from '../words';
import type { MatchedProduct } from './PrefixCache';
import type { PrefixProducts } from './PrefixProducts';
import { isMatched, PrefixRow, type PrefixScans } from './PrefixRow';
import { extraWidth } from './TypedPrice';

const words: ScanWords = {
  ...scanWords,
  noProduct: { say: '匹配失败' },
  failed: { say: '查询失败', show: '查询失败' },
};

const idOf = (scans: PrefixScans<unknown>) => (isMatched(scans) ? `product ${scans.key}` : scans.type);
const amountOf = (groups: { codes: string[] }[]) => sum(groups.map(({ codes }) => codes.length));

/**
 * Goods by barcode, one lookup for each prefix. A module says what its products are, where the records of the scans are,
 * and what "完成" does:
 *
 *     export class FeeScanPage extends PrefixScanPage<FeeProduct, FeeScanParams> {
 *       protected override products = feeProducts;
 *       protected override openRecords = () => this.push('feeScanRecords');
 *       protected override finish(products: MatchedProduct<FeeProduct>[]) { … }
 *     }
 */
export abstract class PrefixScanPage<Product extends object, Params extends object = {}> extends Screen<
  Params,
  { adds: boolean }
> {
  override state = { adds: true };
  private readonly input = createRef<ScanInput>();
  private readonly view = createRef<Scroller>();
  /** The row that the user looks at: the newest one, until he chooses another. */
  private chosen?: string;

  private readonly scans = this.keeps(
    new ScanQueue<Product, boolean>({
      about: () => this.state.adds,
      look: (code, adds) => (adds ? this.products.cache.enter(code, this.endpoints) : this.takeOut(code)),
      keeps: (code) => this.products.cache.has(code),
      words,
      form: /./,
    }),
  );
  private readonly scanned = this.loads(() =>
    pending(async () => {
      const { cache } = this.products;
      const matched = await cache.matched();
      if (!matched.ok) return matched;
      const without = await cache.failed(0);
      if (!without.ok) return without;
      const unknown = await cache.failed(-1);
      if (!unknown.ok) return unknown;
      const rows: PrefixScans<Product>[] = [...matched.data, ...without.data];
      return success({
        rows: rows.sort((a, b) => (a.time < b.time ? 1 : a.time > b.time ? -1 : 0)),
        matched: amountOf(matched.data),
        failed: amountOf(without.data),
        unknown: amountOf(unknown.data),
      });
    }),
  );

  protected abstract products: PrefixProducts<Product>;
  protected abstract openRecords(): void;
  /** "完成", once nothing is being looked up any more. */
  protected abstract finish(products: MatchedProduct<Product>[]): void;

  /** For a panel over the page during which nothing may be scanned. */
  focus = () => this.input.current?.focus();
  blur = () => this.input.current?.blur();

  protected override opened() {
    this.endsWith(this.products.cache.subscribe(shareRuns(() => this.scanned.reload())));
  }

  private async takeOut(code: string): Promise<ScanOutcome<Product>> {
    const removed = await this.products.cache.remove([code]);
    if (removed.ok) return { fate: removed.data ? 'removed' : 'notThere' };
    return { fate: 'notRemoved' };
  }

  private take = (codes: string) => {
    this.chosen = undefined;
    this.scans.take(codes);
    this.view.current?.scrollTo({ y: 0 });
  };

  /** The next code must not wait until the line looks for its focus. */
  private scanOn = (code: string) => {
    this.focus();
    if (code) this.take(code);
  };

  private choose = (scans: PrefixScans<Product>) => {
    this.chosen = idOf(scans);
    this.redraw();
  };

  /** Something was scanned since the page opened. */
  get isUsed() {
    return this.scans.scans.length > 0;
  }

  complete = () =>
    this.run({
      wait: '查询中',
      reads: true,
      send: async () => {
        await this.scans.settled();
        const { cache } = this.products;
        const matched = await cache.matched();
        if (!matched.ok) return matched;
        const unknown = await cache.failed(-1);
        return unknown.ok ? success({ products: matched.data, failed: amountOf(unknown.data) }) : unknown;
      },
      then: async ({ products, failed }) => {
        if (!(await this.isAdmitted()) || !(await goesWithout(this, failed))) return;
        this.finish(products);
      },
    });

  private clear = () =>
    this.run({
      ask: '确定要清除所有扫码记录吗？',
      wait: '删除中...',
      reads: true,
      send: () => this.products.cache.clear(),
      failed: '记录清除失败',
    });

  private renderProduct(shown?: PrefixScans<Product>) {
    const { header, factsOf } = this.products;
    const matched = shown && isMatched(shown) ? shown : undefined;
    return (
      <ProductPanel
        count={matched?.codes.length ?? 0}
        result={matched ? '匹配成功' : shown ? '匹配失败' : '无'}
        product={matched?.product}
        header={header}
      >
        {matched && <Fields fields={factsOf(matched.product)} empty="" />}
      </ProductPanel>
    );
  }

  protected override renderContent() {
    const { rows = [], matched = 0, failed = 0, unknown } = this.scanned.data ?? {};
    const shown = rows.find((row) => idOf(row) === this.chosen) ?? rows[0];
    return (
      <>
        <View style={[basestyle.horizontal, styles.top]}>
          <ScanBar ref={this.input} onEnterPress={this.take} style={styles.bar} />
          <PlusMinus adds={this.state.adds} onChange={(adds) => this.setState({ adds })} />
        </View>
        <RowList<PrefixScans<Product>>
          ref={this.view}
          rows={rows}
          keyExtractor={idOf}
          drawRow={(row, index) => (
            <Stripe at={index}>
              <PrefixRow
                scans={row}
                products={this.products}
                isChosen={row === shown}
                onPress={() => this.choose(row)}
                onEnter={this.scanOn}
              />
            </Stripe>
          )}
          header={
            <>
              {this.renderProduct(shown)}
              <ScanTotals
                scans={this.scans}
                matched={matched}
                failed={failed}
                unknown={unknown}
                onMore={() => this.openRecords()}
              />
              <GoodsTitles>
                <Text style={styles.extra}>{this.products.extra.title}</Text>
              </GoodsTitles>
            </>
          }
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
  extra: { ...text.note, width: extraWidth, textAlign: 'center' },
});
