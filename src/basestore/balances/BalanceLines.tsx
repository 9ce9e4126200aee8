/*
 * Adapts the shared transfer lines to the goods of a balance, whose customer comes from the group
 * and cannot be changed. The posted lines carry that customer's text and the handler. A one-key
 * action takes the income types from the params into its selection, and `oneKeyBody` turns the
 * selection into the request body. `doSubmit` puts the type of the tab into the query.
 */
import type { CommonParams } from '@/base/nav/routes';
import { optionText } from '@/kit/options';
import {
  AcceptBar,
  type OneKeyKind,
  type PendingAcceptItem,
  type PendingAcceptLinesParams,
  type StockTypeSelection,
} from '@/stock/parts';
import { BaseTransferLines } from '../acceptance/BaseTransferLines';
import type { BalanceAcceptDetailParams } from './BalanceAcceptDetail';
import { balanceOf } from './incomeTypes';

type Params = PendingAcceptLinesParams & BalanceAcceptDetailParams & CommonParams;

/** Goods of one customer in the stock, with what they are worth. */
export class BalanceLines extends BaseTransferLines {
  override get params() {
    return super.params as Params;
  }

  protected override get isCustomerFixed() {
    return true;
  }

  protected override rowLook = () => ({});
  protected override headCells = () => ({});

  /** All that is known of them, also what the user has changed. */
  protected override getDiaoboPostDataItem(line: PendingAcceptItem): object {
    return { ...line, customerName: optionText(this.group.customer), handledBy: this.handler };
  }

  /**
   * Builds on the item above, so a save has the customer and handler as well. An empty position
   * code falls back to the position of the screen, while a code on the line wins.
   */
  protected override getSaveCustomerInfoPostDataItem(line: PendingAcceptItem): object {
    return { ...this.getDiaoboPostDataItem(line), positionCode: line.positionCode || this.position };
  }

  /**
   * The posted options are kept, but a query among them would be replaced, not merged.
   */
  protected override doSubmit(...[address, body, posted]: Parameters<BaseTransferLines['doSubmit']>) {
    const query = { type: this.params.checkProType };
    return super.doSubmit(address, body, { ...posted, options: { ...posted.options, query } });
  }

  protected override oneKey(kind: OneKeyKind, data: object[], preset: StockTypeSelection) {
    const { incomeTypeDatas } = this.params;
    super.oneKey(kind, data, { ...preset, incomeTypeDatas });
  }

  /**
   * The group's fields and `data` come last, so they win over a business field of the same name.
   */
  protected override oneKeyBody(kind: OneKeyKind, data: object[], selection: StockTypeSelection) {
    return { ...balanceOf(kind, selection), ...this.groupBody, data };
  }

  protected override renderActions() {
    return <AcceptBar choice={this.lines} rows={this.list.rows} onOneKey={this.toCheckOutSale} />;
  }
}
