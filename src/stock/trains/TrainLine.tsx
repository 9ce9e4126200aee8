import { StyleSheet, Text, TextInput, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { BarcodeLine, BarcodeLines } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldCard } from '@/ui/FoldCard';
import { useRowState } from '@/ui/list/rowState';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { AreaPriceTable, type AreaPrice } from '../areaPrices/AreaPriceTable';
import { columns } from '../product/columns';
import { formatProInfoTitle } from '../product/formatProInfoTitle';
import { ShowItem } from '../product/ShowItem';

/** The pieces of one product on a train. */
export interface TrainDetailLine {
  productinfo?: Record<string, unknown> | null;
  qc_price?: string | number;
  /** How many there are, and how many of them were scanned and entered by hand. */
  amount?: string | number;
  scanamount?: string | number;
  manamount?: string | number;
  product_md5?: string;
  region_price?: AreaPrice[] | null;
  barlist?: { barcode?: string }[] | null;
}

interface TrainLineProps {
  line: TrainDetailLine;
  /** The prices of the base general store are for its own people. */
  hasAreaPrices: boolean;
  /** Takes pieces off that were entered by hand; missing where there are none. */
  onUnload?(amount: string): void;
}

const attributes = columns(
  'dealer',
  ...(['制造部门', '开向', '花色', '规格', '门框', '框厚', '主锁', '副锁', '标件', '窗花'] as const),
  ...(['表面方式', '表面要求', '订单类别', '猫眼', '档次', '前板厚', '锁把', '后板厚'] as const),
  ...(['底框材料', '包装品牌', '门扇', '标牌', '铰链', '包装方式', '门框材料', '门扇开孔'] as const),
);

const count = (title: string, amount: unknown) => `${title}:\u00a0${amount ?? ''}\u00a0件`;

export function TrainLine({ line, hasAreaPrices, onUnload }: TrainLineProps) {
  const { productinfo, region_price, barlist, manamount } = line;
  // Once there are fewer they are off, also where no answer said so: a second press would take off more.
  const [unloadedFrom, setUnloadedFrom] = useRowState<unknown>('unloadedFrom', undefined);
  const isUnloading = onUnload && unloadedFrom === manamount;
  const [amount, setAmount] = useRowState('amount', '1');

  const renderDetails = () => (
    <View style={styles.details}>
      <View style={styles.attributes}>
        {attributes.map(({ title, label }) => (
          <ShowItem
            key={label}
            label={`${title}：`}
            value={productinfo?.[label!]}
            numberOfLines={title === '门框' ? 5 : 1}
          />
        ))}
      </View>
      {hasAreaPrices && region_price && <AreaPriceTable data={region_price} />}
      <BarcodeLines
        barcodes={listOf(barlist).flatMap(({ barcode }) => barcode ?? [])}
        renderLine={(barcode) => <BarcodeLine key={barcode} barcode={barcode} />}
      />
    </View>
  );

  const renderUnloading = () => (
    <View style={styles.unloading}>
      <Text style={text.label}>卸车数量:</Text>
      <TextInput
        aria-label="卸车数量"
        value={amount}
        onChangeText={setAmount}
        keyboardType="numeric"
        style={styles.input}
      />
      <RowButton filled text="确定" color={colours.blue} onPress={() => onUnload?.(amount)} />
    </View>
  );

  return (
    <FoldCard
      more="展开更多"
      less="收起更多"
      buttons={
        onUnload && (
          <RowButton
            text={isUnloading ? '取消' : '手动卸车'}
            onPress={() => setUnloadedFrom(isUnloading ? undefined : manamount)}
          />
        )
      }
    >
      {(isOpen) => (
        <>
          <View style={styles.head}>
            <Text style={[text.heading, styles.title]}>{formatProInfoTitle(productinfo)}</Text>
            <Text style={text.value}>期初：{line.qc_price}</Text>
          </View>
          <Text style={text.label}>
            工单号：{isDataValid(productinfo?.gongdanh) ? String(productinfo.gongdanh) : '无'}
          </Text>
          <View style={styles.counts}>
            <Text style={text.value}>{count('共计', line.amount)}</Text>
            <View style={styles.rule} />
            <Text style={text.value}>{count('扫码', line.scanamount)}</Text>
            <View style={styles.rule} />
            <Text style={text.value}>{count('手输', manamount)}</Text>
          </View>
          {isUnloading && renderUnloading()}
          {isOpen && renderDetails()}
        </>
      )}
    </FoldCard>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 8, marginBottom: 4 },
  title: { flex: 1 },
  counts: { ...basestyle.horizontal, gap: 10, marginTop: 4 },
  rule: { width: 1, height: 12, backgroundColor: colours.outline },
  unloading: { ...basestyle.horizontal, justifyContent: 'flex-end', gap: 8, marginTop: 8 },
  input: {
    ...text.input,
    width: 72,
    height: 36,
    padding: 0,
    borderRadius: 4,
    backgroundColor: colours.tint,
    textAlign: 'center',
  },
  details: { gap: 8, marginTop: 8 },
  attributes: { flexDirection: 'row', flexWrap: 'wrap' },
});
