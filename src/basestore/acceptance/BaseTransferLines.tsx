import { underlineToHump } from '@/base/tools/keyCase';
import {
  AcceptBar,
  getEditFiledData,
  TransferLines,
  type OneKeyKind,
  type PendingAcceptItem,
  type StockTypeSelection,
} from '@/stock/parts';
import { deliveryOf } from './bodies';
import { ownOf } from './groups';
import { ofBaseStore } from './ofBaseStore';

/** Goods that were transferred to the base general store. */
export class BaseTransferLines extends ofBaseStore(TransferLines) {
  protected override getDiaoboPostDataItem(line: PendingAcceptItem): object {
    const { quantitySplit, dataId, dataIdSplit } = line;
    return {
      ...getEditFiledData(line, this.family),
      ...underlineToHump<object>(this.groupFields(line)),
      quantitySplit,
      dataId,
      dataIdSplit,
    };
  }

  protected override getSaveCustomerInfoPostDataItem(line: PendingAcceptItem): object {
    const { quantitySplit, dataId } = line;
    return { ...super.getSaveCustomerInfoPostDataItem(line), quantitySplit, dataId };
  }

  protected override submitDiaobo(data: object[]) {
    const { oneClickAcceptanceUrl } = this.params.subUrls ?? {};
    return this.submitPicked('提交', oneClickAcceptanceUrl, { data, pageType: 'detail' });
  }

  protected get groupBody() {
    const { invoiceNumber = '', sourceDept } = ownOf(this.params.itemData);
    return { invoiceNumber, sourceDept, pageType: 'detail' };
  }

  protected override oneKeyBody(_: OneKeyKind, data: object[], selection: StockTypeSelection): object {
    const { isInvoice: salesMethod, customerName: _name, ...delivery } = deliveryOf(selection);
    return { ...delivery, ...this.groupBody, data, salesMethod };
  }

  protected override renderActions() {
    return (
      <AcceptBar
        choice={this.lines}
        rows={this.list.rows}
        kinds={[0]}
        onOneKey={this.toCheckOutSale}
        onAccept={this.submitData}
      />
    );
  }
}
