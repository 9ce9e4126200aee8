import { Keyboard, StyleSheet, Text, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { checkPrice } from '@/base/tools/checks';
import { colours } from '@/ui/colours';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { text } from '@/ui/text';
import type { PlanLine } from '../records';
import { firstValid } from './lines';

type Price = number | string;

interface PriceEdit {
  price?: Price | null;
  /** What the user made of it. */
  typed?: string;
  remark: string;
  callback(price: Price, remark: string): void;
}

interface SettlementPriceEditModalProps {
  animationDuration?: number;
  /** Of the area with the inputs. */
  contentstyle?: StyleProp<ViewStyle>;
}

/** Lets the user change the settlement price of a line, and say why. Only its buttons close it. */
export class SettlementPriceEditModal extends OpenedByRef<SettlementPriceEditModalProps, PriceEdit> {
  show(price: PriceEdit['price'], remark: string | null | undefined, callback: PriceEdit['callback']) {
    this.open({ price, remark: remark ?? '', callback });
  }

  /** Without a price the line costs what it did before the user changed that. */
  showLine(
    { settlementPrice, settlementPriceRemark, originSettlementPrice }: PlanLine,
    callback: PriceEdit['callback'],
  ) {
    this.show(settlementPrice, settlementPriceRemark, (price, remark) =>
      callback(firstValid(price, originSettlementPrice) ?? '', remark),
    );
  }

  closeModal = () => this.close();

  private change(changes: Partial<PriceEdit>) {
    this.open({ ...this.state.data!, ...changes });
  }

  private confirm = () => {
    const { price, typed, remark, callback } = this.state.data!;
    // The input lets "12." pass, for what may still follow.
    callback(typed?.replace(/\.$/, '') ?? price ?? '', remark);
  };

  override render() {
    const { isVisible, data } = this.state;
    const { animationDuration, contentstyle } = this.props;
    const shown = data?.typed ?? (Number(data?.price) ? String(data?.price) : '');
    return (
      <OverlayModal visible={isVisible} animationDuration={animationDuration} style={styles.layer}>
        <DialogBox
          buttons={[
            { text: '取消' },
            { text: '确定', style: { color: colours.red }, callback: this.confirm },
          ]}
          onButton={this.answer}
          style={styles.box}
        >
          <Text style={styles.title} onPress={() => Keyboard.dismiss()}>
            修改结算价
          </Text>
          <View style={contentstyle}>
            <View style={styles.line}>
              <Text style={text.body}>
                结算价：<Text style={styles.currency}>￥</Text>
              </Text>
              <TextInput
                value={shown}
                onChangeText={(typed) => this.change({ typed: checkPrice(typed, shown) })}
                keyboardType="decimal-pad"
                placeholder="请输入结算价"
                placeholderTextColor={colours.hint}
                style={styles.price}
              />
            </View>
            <Text style={styles.label}>{'备    注：  '}</Text>
            <TextInput
              value={data?.remark}
              onChangeText={(remark) => this.change({ remark })}
              multiline
              maxLength={100}
              placeholder="请输入结算价备注信息(最多100字)"
              placeholderTextColor={colours.hint}
              style={styles.remark}
            />
          </View>
        </DialogBox>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.85 * screenWidth, maxHeight: '80%' },
  title: { ...text.title, marginBottom: 8, textAlign: 'center' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.outline,
  },
  currency: { color: colours.red },
  price: { ...text.input, flex: 1, minWidth: 0, height: 44, padding: 0 },
  label: { ...text.body, marginTop: 12 },
  remark: {
    ...text.input,
    height: 76,
    marginTop: 6,
    padding: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colours.outline,
    textAlignVertical: 'top',
  },
});
