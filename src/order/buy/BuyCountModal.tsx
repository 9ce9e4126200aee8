import { StyleSheet } from 'react-native';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { NumberStepper } from '@/ui/NumberStepper';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import type { Counted } from './quantities';

interface BuyCountModalProps<Row> {
  /** Gets the row with the quantity that was chosen; the row that was shown stays as it is. */
  onOk(row: Row): void;
}

/** Asks how many of a product are wanted. Only its buttons close it. */
export class BuyCountModal<Row extends Counted> extends OpenedByRef<BuyCountModalProps<Row>, Row> {
  show = (row: Row) => this.open({ ...row, amount: String(row.amount ?? '') });

  private count = (amount: number | string) =>
    this.setState(({ data }) => ({ data: data && { ...data, amount: String(amount) } }));

  // A point stays in sight, or what is typed behind it would join the count.
  private typed = (text: string) => this.count(Number(text) < 0 ? 1 : text.replace(/[^\d.]/g, ''));

  private confirm = () => {
    const { data } = this.state;
    if (/\.\d*[1-9]/.test(String(data!.amount))) return this.tell('数量请输入整数！');
    this.close();
    this.props.onOk({ ...data!, amount: String(wholeNumber(data!.amount)) });
  };

  override render() {
    const { isVisible, data } = this.state;
    const count = wholeNumber(data?.amount);
    return (
      <OverlayModal visible={isVisible} style={styles.layer}>
        <DialogBox
          title="修改购买数量"
          buttons={[
            { text: '取消' },
            { text: '确定', style: styles.ok, notClose: true, callback: this.confirm },
          ]}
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
  ok: { color: colours.red },
});
