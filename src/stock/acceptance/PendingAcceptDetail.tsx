import type { ScreenProps } from '@/base/nav/routes';
import type { TableColumn } from '@/ui/table/columns';
import type { AcceptPage, PendingAcceptGroup } from '../types';
import { DirectLines } from './DirectLines';
import { OneKeyScreen, type OneKeyParams } from './OneKeyScreen';
import type { PendingAcceptLines, PendingAcceptLinesParams } from './PendingAcceptLines';
import type { OneKeyUrls } from './posting';
import { TransferLines } from './TransferLines';

export interface PendingAcceptDetailParams extends OneKeyParams {
  itemData: PendingAcceptGroup;
  currentPage: AcceptPage;
  /** The columns of the list that opened it. */
  header: TableColumn[];
  /** Of transfers. */
  subUrls?: OneKeyUrls & { saveCustomerUrl?: string; oneClickAcceptanceUrl?: string };
  invoice_number?: string;
  pricingMethods?: string[];
  /** Called after every successful post. */
  callback?(): void;
}

/** A page with the goods. */
export type LinesPage = new (props: ScreenProps<PendingAcceptLinesParams>) => PendingAcceptLines<any>;

/** The goods of one group that wait for acceptance. */
export class PendingAcceptDetail<
  Params extends PendingAcceptDetailParams = PendingAcceptDetailParams,
> extends OneKeyScreen<Params> {
  override title = '待验收详情';

  protected linesOf(page: AcceptPage): LinesPage {
    return page === 'direct' ? DirectLines : TransferLines;
  }

  protected override renderPages() {
    return this.renderPart(
      this.linesOf(this.params.currentPage),
      { ...this.params, showType: this.showType, endSearch: this.endSearch },
      this.searched,
    );
  }
}
