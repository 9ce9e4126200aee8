import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import type { Page } from '@/kit/PagedList';
import { BarcodeLine } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { StockProduct } from '../cache/product';
import { columns } from '../product/columns';
import { amountColor, conditions, fittings } from '../product/submitted';
import { GradeTag } from '../product/tags';
import { SubmittedCard } from './SubmittedCard';

export interface ScanDetailContentParams {
  /** The address of the barcodes. */
  requrl: string;
  stateType: 'success' | 'fail';
}

export interface BookedGoods {
  product?: StockProduct | null;
  amount?: number | string;
  operate_name?: string;
  customer_name?: string;
  is_invoice?: string;
  income_expend_customer?: string;
  handled_by?: string;
  barlist?: { barcode: string }[];
  allot_fee?: number | string;
  qc_price?: number | string;
}

export interface RefusedBarcode {
  barcode: string;
  errdetail?: string;
}

interface BarcodePage {
  total?: number;
  total_ok?: BookedGoods[];
  barlist?: RefusedBarcode[];
}

const wide = { width: '100%' } as const;

const header = columns(
  'dealer',
  { title: '部门', style: wide, renderOther: ({ rowData }) => <GradeTag grade={rowData.dangci} /> },
  { title: '门框', style: wide },
  '花色',
  '开向',
  '规格',
  '表面方式',
  '底框材料',
  '前板厚',
  '后板厚',
  '框厚',
  ...fittings,
  { title: '仓储收入', color: amountColor },
  { title: '期初价', color: amountColor },
  ...conditions,
);
const remark = columns('dealer', { title: '备注', style: wide });

/** Goods of one product that were booked, or barcodes that were refused together. */
export type SubmittedGoods = BookedGoods | RefusedBarcode[];

/** One half of the barcodes of a submission. */
export class ScanDetailContent extends ListScreen<SubmittedGoods, ScanDetailContentParams> {
  list = this.paged({
    size: 20,
    load: (page) => this.getHttpData(page),
    rows: (page) => this.rowsOf(page),
  });

  protected get isSuccess() {
    return this.params.stateType === 'success';
  }

  protected getHttpData({ page, pagesize }: Page) {
    const state = this.isSuccess ? '1' : '2';
    return this.api.get<BarcodePage>(this.params.requrl, { state, page, pageSize: pagesize }, tokenInQuery);
  }

  protected rowsOf({ total_ok, barlist }: BarcodePage): SubmittedGoods[] | undefined {
    return this.isSuccess ? total_ok : listOf(barlist).map((refused) => [refused]);
  }

  /** What an open card shows of a product. */
  protected headerOf(product?: StockProduct | null) {
    return isDataValid(product?.finance_remark) ? [...header, ...remark] : header;
  }

  protected override listLook = () => ({ style: { marginTop: 10 } });

  protected renderErrBarcode = ({ barcode, errdetail }: RefusedBarcode) => (
    <View key={barcode} style={styles.refused}>
      <BarcodeLine barcode={barcode} color={colours.warning}>
        {isDataValid(errdetail) && <Text style={styles.reason}>{errdetail}</Text>}
      </BarcodeLine>
    </View>
  );

  protected renderGoods = ({ product, allot_fee, qc_price, ...goods }: BookedGoods) => (
    <SubmittedCard
      product={{ ...product, allot_fee, qc_price }}
      amount={goods.amount}
      facts={[goods.operate_name, goods.customer_name, goods.is_invoice, goods.income_expend_customer]}
      handler={goods.handled_by}
      barcodes={listOf(goods.barlist)
        .map(({ barcode }) => barcode)
        .filter(isDataValid)}
      header={this.headerOf(product)}
    />
  );

  override renderRow = (row: SubmittedGoods) =>
    Array.isArray(row) ? row.map(this.renderErrBarcode) : this.renderGoods(row);
}

const styles = StyleSheet.create({
  refused: { marginBottom: 1, paddingHorizontal: 12, paddingVertical: 6, backgroundColor: colours.white },
  reason: {
    ...basestyle.dynamicText,
    borderWidth: 1,
    borderColor: colours.warning,
    backgroundColor: colours.white,
    color: colours.warning,
  },
});
