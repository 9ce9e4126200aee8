import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import {
  amountColor,
  ChosenParts,
  getHeader,
  refusedNum,
  ScanInputSubpage,
  ShowItem,
  type AreaPrice,
  type Booking,
  type EffectiveType,
  type ScanGroup,
  type StockTypeSelection,
  type SubmissionReply,
  type Submission,
} from '@/stock/parts';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { conditionsOf, recordBody, scanRow, selectionProblem, trainBody } from './bodies';
import { failGroups, type BaseStoreSubmitReply } from './submitReply';
import { StoreEditPriceModal } from './StoreEditPriceModal';

const OutPrice = ({ price }: { price: unknown }) => (
  <View style={styles.framed}>
    <Text numberOfLines={1} style={[text.value, !isDataValid(price) && { color: colours.hint }]}>
      {isDataValid(price) ? String(price) : '输入'}
    </Text>
  </View>
);

const outPrice: AttrColumn = { title: '出库单价', label: 'transferPrice', defaultValue: '无' };

const scannedPrices: AttrColumn[] = [
  { title: '入库单价', label: 'price' },
  { ...outPrice, render: (price: unknown) => <OutPrice price={price} /> },
];

/** Goods by barcode, into the base general store or out of it, or onto a headquarters train. */
export class BaseStoreScanInput extends ScanInputSubpage {
  protected override readonly parts = this.uses(new ChosenParts('quantity'));
  protected override readonly partPrice = 'price';
  protected override readonly Editor = StoreEditPriceModal;
  protected override headerTable = getHeader('proInfo').headerAll.filter(({ label }) => label !== 'other');

  protected override get store() {
    return 'basestore' as const;
  }

  protected override get family() {
    return 'baseStore' as const;
  }

  protected override get query_url() {
    return this.endpoints?.getBarcodeCentralInfoUrl;
  }

  /** A train has the prices of the region that it goes to. */
  protected override get region() {
    return (this.isTruck && this.HQtrunkData.region) || undefined;
  }

  /** Parts cost the same everywhere, and are those of all goods. */
  protected override readonly arePartsOfHalf = false;
  protected override get partConditions() {
    return '';
  }

  protected override priceColumns = () => scannedPrices;

  protected override partColumns = () => [{ title: '入库价格', label: 'price' }, outPrice];

  private isPriced = (row: ScanGroup) => Number(this.parseContent(row)?.transferPrice) > 0;

  protected override problem() {
    // Parts go out alone only where their goods did so before.
    if (!this.successData.length) return !this.parts.booking && '暂无可提交的数据';
    if (this.isPandian()) return '暂不支持盘点，请反馈！';
    const problem = selectionProblem(this.typeData);
    if (problem) return problem;
    return this.successData.every(this.isPriced) ? super.problem() : '请输入商品的出库单价！';
  }

  protected override queryScans(row: ScanGroup, barcodes: string[], booking: Booking) {
    return scanRow(row, this.parseContent(row) ?? {}, barcodes, booking);
  }

  protected override submissionOf(data: object[], booking: Booking): Submission {
    const { selection, effectiveType, truck } = booking;
    if (truck.operate_id) {
      const { address } = super.submissionOf(data, booking);
      return { address, body: trainBody(selection, effectiveType, data, truck) };
    }
    return {
      address: this.endpoints?.saveInOutRecordUrl,
      body: this.recordOf(selection, effectiveType, data),
    };
  }

  protected override partsOf(selection: StockTypeSelection, type: EffectiveType): Submission {
    const data = this.parts.data.map(({ found: _, pricedFor: _conditions, ...part }) => ({
      ...part,
      ...conditionsOf(selection),
      positionCode: selection.position_code || '',
    }));
    return { address: this.endpoints?.saveInOutManualUrl, body: this.recordOf(selection, type, data) };
  }

  private recordOf(selection: StockTypeSelection, type: EffectiveType, data: object[]) {
    const { operType: _, classType: _class, classId: _place, ...body } = recordBody(selection, type, data);
    return body;
  }

  protected override refusedBy(reply: SubmissionReply & BaseStoreSubmitReply) {
    return failGroups(reply).flatMap(({ data }) => data);
  }

  protected override toSubmitFailPage(reply: (SubmissionReply & BaseStoreSubmitReply) | null) {
    if (!reply || !refusedNum(reply)) return;
    this.tell('数据提交错误');
    this.push('BaseStoreSubmitFailData', {
      data: reply,
      letGo: this.letGo,
      callback: (_, groups) => this.inputAgainFailData([groups].flat().flatMap(({ data }) => data)),
    });
  }

  protected override accessoryOpen = () =>
    this.push('BaseStoreHandlInAndAddParts', { ...this.partsParams, isAddParts: true });

  /** What was submitted leaves no copy on the phone. */
  protected override toOperaRecord = async () =>
    this.push('BaseStoreOperateRecord', { typeData: this.params.saleTypeData });

  private toAreaPrices = () =>
    this.visit('BaseStoreAreaPricePage', { regionPrice: this.productInfo?.regionPrice as AreaPrice[] });

  protected override renderProTableOther() {
    const { productCode, regionPrice } = this.productInfo ?? {};
    return (
      <>
        <ShowItem label="本月入库单价:" value={`￥${this.getProVal('price')}`} fontColor={amountColor} />
        <ShowItem label="部门:" value={this.typeData.customer_name} />
        {Boolean(productCode && regionPrice) && (
          <Touch onPress={this.toAreaPrices} style={styles.areaPrices}>
            <Text style={[text.value, { color: colours.link }]}>基地总库区域调拨价</Text>
            <IconFont name="return-01" size={Size(12)} color={colours.blue} />
          </Touch>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  framed: {
    alignItems: 'center',
    marginHorizontal: 2,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colours.outline,
    backgroundColor: colours.white,
  },
  areaPrices: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40 },
});
