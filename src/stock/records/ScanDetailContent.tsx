import { Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { Page } from '@/kit/PagedList';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { ListScreen } from '@/ui/screen/ListScreen';
import { tokenInQuery } from '@/kit/Api';
import { BarcodeLine } from '../product/BarcodeLines';
import { columns } from '../product/columns';
import { DepartmentLine } from '../product/DepartmentLine';
import { amountColor, conditions, fittings } from '../product/submitted';
import { SubmittedCard, type SubmittedGoods } from './SubmittedCard';

export interface ScanDetailContentParams {
  /** The address of the barcodes. */
  requrl: string;
  stateType: 'success' | 'fail';
}

interface RefusedBarcode {
  barcode: string;
  errdetail?: string;
}

interface BarcodePage {
  total?: number;
  total_ok?: SubmittedGoods[];
  barlist?: RefusedBarcode[];
}

const header = columns(
  'dealer',
  { title: '门框', style: { width: '100%' } },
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
const remark = columns('dealer', { title: '备注', style: { width: '100%' } });

/** One half of the barcodes of a submission. */
export class ScanDetailContent extends ListScreen<SubmittedGoods | RefusedBarcode, ScanDetailContentParams> {
  list = this.paged({
    size: 20,
    load: (page) => this.getHttpData(page),
    rows: ({ total_ok, barlist }) => (this.isSuccess ? total_ok : barlist),
  });

  protected get isSuccess() {
    return this.params.stateType === 'success';
  }

  protected getHttpData({ page, pagesize }: Page) {
    const state = this.isSuccess ? '1' : '2';
    return this.api.get<BarcodePage>(this.params.requrl, { state, page, pageSize: pagesize }, tokenInQuery);
  }

  protected renderDetail = ({ product, allot_fee, qc_price }: SubmittedGoods) => (
    <>
      <DepartmentLine product={product ?? {}} />
      <ProductAttr
        header={isDataValid(product?.finance_remark) ? [...header, ...remark] : header}
        rowData={{ ...product, allot_fee, qc_price }}
      />
    </>
  );

  protected renderErrBarcode = ({ barcode, errdetail }: RefusedBarcode) => (
    <BarcodeLine barcode={barcode} color={colours.orange}>
      {isDataValid(errdetail) && <Text style={basestyle.dynamicText}>{errdetail}</Text>}
    </BarcodeLine>
  );

  override renderRow = (row: SubmittedGoods | RefusedBarcode) =>
    'barcode' in row ? (
      this.renderErrBarcode(row)
    ) : (
      <SubmittedCard goods={row} renderDetail={this.renderDetail} />
    );
}
