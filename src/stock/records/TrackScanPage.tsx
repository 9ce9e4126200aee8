import { createRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { codesIn, ScanBar, type ScanInput } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MyFlatList } from '@/ui/MyFlatList';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { StockProduct } from '../cache/product';
import { columns } from '../product/columns';
import { DepartmentLine } from '../product/DepartmentLine';
import { formatProInfoTitle } from '../product/formatProInfoTitle';
import { TraceStep, type BarcodeTraceEntry } from './TraceStep';

export interface TrackScanPageParams {
  /** Looked up at once. */
  code?: string;
  searchUrls?: Urls;
}

interface Trace {
  /** Whose history it is: what stands in the line may be the next one already. */
  code: string;
  /** The newest first. */
  list?: BarcodeTraceEntry[] | null;
  product?: StockProduct | null;
}

const header = columns(
  'dealer',
  { title: '门框', style: { width: '100%' } },
  '花色',
  '开向',
  '规格',
  '底框材料',
  '前板厚',
  '后板厚',
  '框厚',
  '门扇',
  '锁具',
  '表面方式',
  '门框材料',
  '门扇开孔',
  { title: '表面要求', style: { width: '100%' } },
);

/** What a barcode stands for, and what was done with it. */
export class TrackScanPage extends Screen<TrackScanPageParams> {
  override title = '条码追踪';
  private readonly line = createRef<ScanInput>();
  private code = this.params.code ?? '';

  private readonly trace = this.loads<Trace>(
    () => {
      const { code } = this;
      return pending(async () => {
        const reply = await this.api.get<Omit<Trace, 'code'>>('get_barcodetrace_url', { barcode: code });
        return reply.ok ? success({ ...reply.data, code }) : reply;
      });
    },
    { later: true },
  );

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('ProductSystem', { type: '条码追踪' });
    if (this.code) this.find(this.code);
  }

  private find = (typed: string) => {
    const [code] = codesIn(typed);
    if (!code) return this.tell('请输入条码');
    Keyboard.dismiss();
    this.code = code;
    // It can be corrected there; the next code that is scanned takes its place.
    this.line.current?.setText(code);
    void this.look();
  };

  private look = async () => {
    await this.busy.during(this.trace.reload(), '加载中');
    await this.isAdmitted(this.look);
  };

  private renderHead = ({ code, product }: Trace) => (
    <View style={styles.head}>
      {product && (
        <>
          <Text style={text.heading}>{formatProInfoTitle(product)}</Text>
          <DepartmentLine product={product} />
          <ProductAttr header={header} rowData={product} />
        </>
      )}
      <View style={[basestyle.horizontal, styles.steps]}>
        <IconFont name="caozuojilu" size={Size(16)} color={colours.blue} />
        <Text style={text.heading}>轨迹</Text>
        <Text selectable style={text.label}>
          {code}
        </Text>
      </View>
    </View>
  );

  protected override renderContent() {
    return (
      <>
        <ScanBar
          ref={this.line}
          placeholder="请输入条码"
          onEnterPress={this.find}
          onEmptySearch={() => this.find('')}
        />
        {this.code !== '' &&
          this.renderLoadable(this.trace, (trace) => {
            const steps = listOf(trace.list);
            return (
              <MyFlatList
                data={steps}
                renderHeader={() => this.renderHead(trace)}
                renderRow={(step: BarcodeTraceEntry, _, index) => (
                  <TraceStep step={step} isNewest={index === 0} isOldest={index === steps.length - 1} />
                )}
                hideToast={Boolean(trace.product)}
                toastText="暂无数据"
                onRefresh={() => void this.trace.reload()}
              />
            );
          })}
      </>
    );
  }
}

const styles = StyleSheet.create({
  head: { gap: 4, marginTop: 1, padding: 12, backgroundColor: colours.white },
  steps: { gap: 6, marginTop: 6 },
});
