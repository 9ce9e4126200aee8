import type { TableColumn } from '@/ui/table/columns';
import type { AcceptPage, PendingAcceptGroup } from '../contract';
import { DirectLines } from './DirectLines';
import { OneKeyScreen, type OneKeyParams } from './OneKeyScreen';
import type { PendingAcceptLinesParams } from './PendingAcceptLines';
import type { OneKeyUrls } from './posting';
import { TransferLines } from './TransferLines';

export interface PendingAcceptDetailParams extends OneKeyParams {
  itemData: PendingAcceptGroup;
  currentPage: AcceptPage;
  /** The columns of the list that opened it. */
  header: TableColumn[];
  /** Of transfers. */
  subUrls?: OneKeyUrls & { saveCustomerUrl?: string };
  invoice_number?: string;
  pricingMethods?: string[];
  /** Called after every successful post. */
  callback?(): void;
}

/** The goods of one group that wait for acceptance. */
export class PendingAcceptDetail extends OneKeyScreen<PendingAcceptDetailParams> {
  override title = '待验收详情';

  protected override renderPages() {
    const Lines = this.params.currentPage === 'direct' ? DirectLines : TransferLines;
    return this.renderPart<PendingAcceptLinesParams, DirectLines | TransferLines>(
      Lines,
      { ...this.params, showType: this.showType },
      this.searched,
    );
  }
}
