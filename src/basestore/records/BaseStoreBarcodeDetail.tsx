import { listOf } from '@/kit/listOf';
import {
  getHeader,
  ScanDetailContent,
  ScanDetailPage,
  type ScanDetailContentParams,
  type StockProduct,
  type SubmittedGoods,
} from '@/stock/parts';

interface Refused {
  barcode: string;
  errDetail?: string;
}

interface Entry {
  product?: (StockProduct & Record<string, string | undefined>) | null;
  /** What was refused may be a single barcode. */
  barcodeList?: Refused[] | Refused | null;
}

const { headerAll } = getHeader('operate', true);

class BarcodeContent extends ScanDetailContent {
  protected override rowsOf({ list }: { total?: number; list?: Entry[] }) {
    return listOf(list).map(({ product, barcodeList }): SubmittedGoods => {
      const barcodes = [barcodeList || []].flat().filter(({ barcode }) => barcode);
      if (!this.isSuccess) {
        return barcodes.map(({ barcode, errDetail }) => ({ barcode, errdetail: errDetail }));
      }
      return {
        product,
        amount: product?.amount,
        barlist: barcodes,
        handled_by: product?.handledBy,
        operate_name: product?.operateName,
        customer_name: product?.customerName,
        is_invoice: product?.salesMethod,
        income_expend_customer: product?.incomeExpendCustomer,
      };
    });
  }

  protected override headerOf() {
    return headerAll;
  }
}

/** The barcodes of one submission to the base general store. */
export class BaseStoreBarcodeDetail extends ScanDetailPage {
  protected override renderPage(page: ScanDetailContentParams) {
    return this.renderPart(BarcodeContent, page);
  }
}
