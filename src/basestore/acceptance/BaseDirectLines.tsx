import { DirectLines, type PendingAcceptItem } from '@/stock/parts';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { ofBaseStore } from './ofBaseStore';

/** Goods that came to the base general store straight from the factory. */
export class BaseDirectLines extends ofBaseStore(DirectLines) {
  /** Nobody sells them here. */
  protected override problemOf() {
    return false as const;
  }

  protected override directBody(data: PendingAcceptItem[]) {
    return { data, pageType: 'detail' };
  }

  protected override directAccept = () =>
    this.submitDirect('提交', this.params.subUrls?.oneClickAcceptanceUrl, '确认是否验收？');

  protected override renderActions() {
    return (
      <CusBottomButton text="一键入库" delayPressOut={1000} onPressOut={() => void this.directAccept()} />
    );
  }
}
