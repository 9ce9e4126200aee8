import { StyleSheet } from 'react-native';
import { NumberStepper } from '@/ui/NumberStepper';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { wholeNumber, type Counted } from './quantities';

interface BuyCountModalProps<Row> {
  /** Gets the row with the quantity that was chosen; the row that was shown stays as it is. */
  onOk(row: Row): void;
}

/** Asks how many of a product are wanted. Only its buttons close it. */
export class BuyCountModal<Row extends Counted> extends OpenedByRef<BuyCountModalProps<Row>, Row> {
  show = (row: Row) => this.open({ ...row, amount: String(row.amount ?? '') });

  private count = (amount: number | string) =>
    this.setState(({ data }) => ({ data: data && { ...data, amount: String(amount) } }));

  private typed = (text: string) => this.count(Number(text) < 0 ? 1 : text.replace(/\D/g, ''));

  private confirm = () => this.props.onOk({ ...this.state.data!, amount: this.state.data!.amount || '0' });

  override render() {
    const { isVisible, data } = this.state;
    const count = wholeNumber(data?.amount);
    return (
      <OverlayModal visible={isVisible} style={styles.layer}>
        <DialogBox
          title="修改购买数量"
          buttons={[{ text: '取消' }, { text: '确定', style: styles.ok, callback: this.confirm }]}
          onButton={this.answer}
          style={styles.box}
        >
          <NumberStepper
            width={160}
            height={40}
            cishu={data?.amount}
            minValue={0}
            plus={() => this.count(count + 1)}
            minus={() => this.count(count - 1)}
            changedText={this.typed}
            style={styles.stepper}
          />
        </DialogBox>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { flexGrow: 0, width: '80%' },
  stepper: { alignSelf: 'center', marginVertical: 10 },
  ok: { color: '#FF3B30' },
});
