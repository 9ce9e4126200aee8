import { PendingAcceptDetail, type AcceptPage } from '@/stock/parts';
import { BaseDirectLines } from './BaseDirectLines';
import { BaseTransferLines } from './BaseTransferLines';

/** The goods of one group that wait for acceptance into the base general store. */
export class BaseStoreSignDetails extends PendingAcceptDetail {
  protected override get store() {
    return 'basestore' as const;
  }

  protected override chooserUrls() {
    return this.params.searchUrls;
  }

  protected override linesOf(page: AcceptPage) {
    return page === 'direct' ? BaseDirectLines : BaseTransferLines;
  }
}
