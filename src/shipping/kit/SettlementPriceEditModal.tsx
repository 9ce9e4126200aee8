import { Holder } from '@/ui/Holder';
import type { PlanLine } from '../records';
import { firstValid } from './lines';

type Price = number | string;
type OnPrice = (price: Price, remark: string) => void;

/** Lets the user change the settlement price of a line, and say why. */
export class SettlementPriceEditModal extends Holder {
  async show(price: Price | null | undefined, remark: string | null | undefined, callback: OnPrice) {
    const shown = Number(price) ? String(price) : '';
    const answer = await this.askForm({
      title: '修改结算价',
      start: { price: shown, remark: remark ?? '' },
      rows: () => [
        { kind: 'number', title: '结算价', field: 'price', decimals: 2, unit: '元', required: false },
        {
          kind: 'text',
          title: '备注',
          field: 'remark',
          multiline: true,
          maxLength: 100,
          hint: '请输入结算价备注信息(最多100字)',
          required: false,
        },
      ],
    });
    if (answer) callback(answer.price === shown ? (price ?? '') : answer.price, answer.remark);
  }

  /** Without a price the line costs what it did before the user changed that. */
  showLine({ settlementPrice, settlementPriceRemark, originSettlementPrice }: PlanLine, callback: OnPrice) {
    void this.show(settlementPrice, settlementPriceRemark, (price, remark) =>
      callback(firstValid(price, originSettlementPrice) ?? '', remark),
    );
  }

  override render() {
    return null;
  }
}
