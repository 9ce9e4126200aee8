/*
 * A dialog in which the user types order numbers, one per row. A parent opens it through a ref and
 * passes a callback; the rows live in the state until 确定 finds them all filled in, closes the
 * dialog and hands them to that callback. Cancelling, the close mark and a close request from the
 * overlay drop out without calling it. Each opening starts again with a single blank row.
 */
import { Component } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { spendTap } from '@/base/taps';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { DialogBox } from '../overlay/DialogBox';
import { OverlayModal } from '../overlay/OverlayModal';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { Toast } from '../Toast';

export interface TypedOrder {
  orderId?: string;
}

interface ModalState {
  visible: boolean;
  orders: TypedOrder[];
}

/**
 * The limit is checked only when a row is added, and the message takes its number from here.
 */
const most = 5;

interface ModalProps {
  /** It is drawn by a row, and covers the whole screen nonetheless. */
  coverScreen?: boolean;
}

/** Takes the numbers of orders that no list offers. */
export class OrderNoInputModal extends Component<ModalProps, ModalState> {
  override state: ModalState = { visible: false, orders: [{}] };
  /** What the opener works on. */
  record: unknown;
  private callback?: (orders: TypedOrder[]) => void;

  /**
   * Resetting `orders` here, not in `close`, leaves the typed rows in place while the dialog
   * closes and still gives the next opening a blank one.
   */
  open = (record?: unknown, callback?: (orders: TypedOrder[]) => void) => {
    this.record = record;
    this.callback = callback;
    this.setState({ visible: true, orders: [{}] });
  };

  close = () => this.setState({ visible: false });

  /**
   * Closing changes only `visible`, so `orders` is still there for the callback. The numbers go
   * out as typed: ' A ' counts as filled in and arrives with its spaces, so the receiver has to
   * trim, as `OrderLines` does.
   */
  doSave = () => {
    if (!this.isComplete()) return;
    this.close();
    this.callback?.(this.state.orders);
  };

  /**
   * Has a side effect: it names the first blank row in a toast. For 'A', ' ' and a row never typed
   * in, the index is 1, so the message asks for number 2. Without a blank the index is -1 and the
   * result is true.
   */
  private isComplete() {
    const empty = this.state.orders.findIndex(({ orderId }) => !isDataValid(orderId?.trim()));
    if (empty >= 0) Toast.show(`请输入第${empty + 1}个订单号！`);
    return empty < 0;
  }

  private add = () => {
    // The limit comes before the check for blanks, so with five rows the user hears about the
    // limit even if one of them is still empty.
    if (this.state.orders.length >= most) return Toast.show(`最多输入${most}个订单号`);
    if (this.isComplete()) this.setState(({ orders }) => ({ orders: [...orders, {}] }));
  };

  /**
   * Reached only from rows after the first, whose mark adds instead. So at least one row remains,
   * and `orders` never becomes empty.
   */
  private remove = (index: number) => {
    // The next one moves under the finger.
    spendTap();
    this.setState(({ orders }) => ({ orders: orders.filter((_, other) => other !== index) }));
  };

  /**
   * Copies the edited row and keeps the other objects as they are. The update works on the latest
   * state, so quick changes in a row don't overwrite each other.
   */
  private type = (index: number, orderId: string) =>
    this.setState(({ orders }) => ({
      orders: orders.map((order, other) => (other === index ? { ...order, orderId } : order)),
    }));

  private renderOrder = ({ orderId = '' }: TypedOrder, index: number) => (
    <View key={index} style={styles.order}>
      <TextInput
        value={orderId}
        onChangeText={(text) => this.type(index, text)}
        placeholder="请输入订单号.."
        placeholderTextColor={colours.hint}
        underlineColorAndroid="transparent"
        style={[text.value, styles.input]}
      />
      <Touch
        onPress={() => (index === 0 ? this.add() : this.remove(index))}
        hitSlop={{ top: 4, bottom: 4 }}
        aria-label={index === 0 ? '添加' : '删除'}
        style={styles.mark}
      >
        <IconFont
          name={index === 0 ? 'plus-circle' : 'minus-circle'}
          size={20}
          color={index === 0 ? colours.blue : colours.orange}
        />
      </Touch>
    </View>
  );

  /**
   * Class fields are set from top to bottom, so this has to stay below `close` and `doSave`; above
   * them both callbacks would be undefined.
   */
  private buttons = [
    { text: '取消', callback: this.close },
    { text: '确定', style: { color: colours.link }, callback: this.doSave },
  ];

  override render() {
    const { visible, orders } = this.state;
    const { coverScreen = false } = this.props;
    return (
      <OverlayModal
        visible={visible}
        coverScreen={coverScreen}
        onRequestClose={this.close}
        style={styles.layer}
      >
        <DialogBox
          title="手动填写"
          buttons={this.buttons}
          onButton={({ callback }) => callback()}
          onCloseMark={this.close}
          style={[styles.box, { height: 200 + 36 * orders.length }]}
        >
          <Text style={[text.note, styles.note]}>填写系统中有效的订单号</Text>
          {orders.map(this.renderOrder)}
        </DialogBox>
      </OverlayModal>
    );
  }
}

/**
 * The height of `order` is the 36 that `render` adds to the box for each row: one row makes 236,
 * five make 380. Change both together.
 */
const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.8 * screenWidth, maxHeight: '90%' },
  note: { marginBottom: 6 },
  order: { flexDirection: 'row', alignItems: 'center', height: 36 },
  input: {
    flex: 1,
    minWidth: 0,
    height: 32,
    paddingHorizontal: 8,
    paddingVertical: 0,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
  mark: { width: 40, height: 36, alignItems: 'flex-end', justifyContent: 'center' },
});
