import { StyleSheet, Text } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { failure, pending, success, type Pending } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { decimal } from '@/kit/money';
import { colours } from '@/ui/colours';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import type { PlanLine } from '../records';
import { shipping } from '../shipping';
import { ModalTable } from './ModalTable';

/** A line whose price lies under its limit. */
interface CheapLine {
  oebLot?: string;
  price?: number | string;
  limitPrice?: number | string;
  orderNo?: string;
  orderItem?: number | string;
}

interface Refusal {
  data?: { list?: CheapLine[] | null };
  message?: string;
}

const columns = [
  { headerName: '工单号', field: 'oebLot' },
  { headerName: '结算价', field: 'price' },
  { headerName: '限定价', field: 'limitPrice' },
  { headerName: '订单号', field: 'orderNo' },
  { headerName: '项次', field: 'orderItem' },
];

const widths = { oebLot: 100, price: 70, limitPrice: 70, orderNo: 110, orderItem: 50 };

const isChanged = ({ settlementPrice, originSettlementPrice }: PlanLine) =>
  isDataValid(originSettlementPrice) && !decimal(originSettlementPrice).eq(decimal(settlementPrice));

/** Tests the prices that the user changed against their limits, and lists those that lie under them. */
export class CheckOrderPriceTipsModal extends OpenedByRef<{ url?: string }, Refusal> {
  protected override backend = shipping;

  /** Fails with an empty text: the user has been told why. Without a changed price nothing is asked. */
  validatePrice = (lines: PlanLine[]): Pending<true> =>
    pending(async () => {
      const changed = lines
        .filter(isChanged)
        .map(({ settlementPrice, oebLot, proid }) => ({ settlementPrice, oebLot, proid }));
      if (!changed.length) return success(true);
      const reply = await this.api.post(this.props.url ?? '', changed);
      if (reply.ok) return success(true);
      if (reply.data) this.open({ data: reply.data, message: reply.text });
      else Toast.show(`价格校验接口调用失败！${reply.text}`);
      return failure('');
    });

  override render() {
    const { isVisible, data: refusal } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.close} style={styles.layer}>
        <DialogBox
          title="价格校验提示"
          buttons={[{ text: '返回修改', style: { color: colours.link } }]}
          onButton={this.answer}
          onCloseMark={this.close}
          style={styles.box}
        >
          <Text style={styles.message}>
            {refusal?.message || '以下工单修改的结算价低于限定价，请重新修改！'}
          </Text>
          <ModalTable header={columns} data={listOf(refusal?.data?.list)} labelWidth={widths} />
        </DialogBox>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.92 * screenWidth, maxHeight: '80%' },
  message: { ...text.value, marginBottom: 10, textAlign: 'center' },
});
