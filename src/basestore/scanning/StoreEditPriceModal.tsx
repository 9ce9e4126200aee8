import { StyleSheet, Text } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { checkPrice } from '@/base/tools/checks';
import { sum } from '@/kit/money';
import { useCodeGuard } from '@/scan';
import { attributeOf, ScanPriceEditor } from '@/stock/parts';
import { colours } from '@/ui/colours';
import { NumberStepper } from '@/ui/NumberStepper';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { text } from '@/ui/text';

interface PriceStepperProps {
  price: string;
  onMove(step: 1 | -1): void;
  onChange(price: string): void;
}

const PriceStepper = ({ price, onMove, onChange }: PriceStepperProps) => (
  <NumberStepper
    width={180}
    height={40}
    cishu={price}
    plus={() => onMove(1)}
    minus={() => onMove(-1)}
    changedText={(typed: string) => onChange(checkPrice(typed, price))}
    focusprops={{
      keyboardType: 'numeric',
      placeholder: '输入',
      'aria-label': '出库单价',
      maxLength: undefined,
      ...useCodeGuard({ value: price, restore: onChange, takes: (text) => checkPrice(text) }),
    }}
    style={styles.price}
  />
);

/** Edits the price for which a product leaves the base general store. */
export class StoreEditPriceModal extends ScanPriceEditor {
  private get price() {
    const { transferPrice } = this.rowData;
    return isDataValid(transferPrice) ? String(transferPrice) : '';
  }

  private setPrice = (price: string) => this.onChangeValue('transferPrice', price);

  private move = (step: 1 | -1) => {
    const moved = sum([this.price, step]);
    if (moved >= 0) this.setPrice(String(moved));
  };

  /** "12." is a price that nobody has finished. */
  protected override editedRow() {
    return { ...this.rowData, transferPrice: this.price && String(Number(this.price)) };
  }

  protected override renderContent() {
    const confirm = {
      text: '确定',
      callback: () => this.onConfirm(),
      style: styles.confirm,
      bgstyle: { backgroundColor: AppColor },
    };
    return (
      <DialogBox
        title="出库单价"
        buttons={[{ text: '取消', callback: this.close }, confirm]}
        buttonDelay={1000}
        onButton={({ callback }) => callback()}
        onCloseMark={this.close}
        style={styles.box}
      >
        <Text style={styles.question}>是否确定修改该产品出库单价</Text>
        <Text style={styles.product}>{attributeOf(this.rowData, 'baseStore')}</Text>
        <PriceStepper price={this.price} onMove={this.move} onChange={this.setPrice} />
      </DialogBox>
    );
  }
}

const styles = StyleSheet.create({
  box: { width: 0.8 * screenWidth },
  question: { ...text.body, textAlign: 'center' },
  product: { ...text.label, marginVertical: 8, textAlign: 'center' },
  price: { alignSelf: 'center' },
  confirm: { color: colours.white },
});
