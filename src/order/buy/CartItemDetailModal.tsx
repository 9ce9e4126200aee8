import { createRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { navheight, screenHeight, screenWidth } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import type { AttributeClass } from '../config/records';
import type { ProductRow } from '../records';
import { DoorAttrDetailTable } from '../views/DoorAttrDetailTable';
import { BuyCountModal } from './BuyCountModal';
import { CardButton } from './ProductCard';
import { isWanted, noQuantity } from './quantities';
import { QuantityStepper, type QuantityActions } from './QuantityStepper';

interface Shown {
  row: ProductRow;
  title: string;
  classes: AttributeClass[];
}

interface CartItemDetailModalProps {
  /** Told of the row, which may have another quantity now, whenever the modal closes. */
  change?(row: ProductRow): void;
  buyOne?(row: ProductRow): void;
  add?(row: ProductRow): void;
  /** Shows the product only. */
  disabled?: boolean;
}

/** All attributes of a configured door, and the ways to buy it. Opened by reference. */
export class CartItemDetailModal extends OpenedByRef<CartItemDetailModalProps, Shown> {
  private readonly countModal = createRef<BuyCountModal<ProductRow>>();

  showModal = (row: ProductRow, title: string, classes: AttributeClass[]) =>
    this.open({ row, title, classes });

  private take = (row: ProductRow) => this.setState(({ data }) => ({ data: data && { ...data, row } }));

  private readonly on: QuantityActions = {
    count: (row, amount) => this.take({ ...row, amount: String(amount) }),
    askCount: (row) => this.countModal.current?.show(row),
  };

  protected override leave = () => {
    this.props.change?.(this.state.data!.row);
    this.close();
  };

  private leaveFor = (action?: (row: ProductRow) => void) => () => {
    const { row } = this.state.data!;
    if (!isWanted(row)) return Toast.show(noQuantity);
    this.leave();
    action?.(row);
  };

  private renderFoot(row: ProductRow) {
    return (
      <View style={styles.foot}>
        <QuantityStepper row={row} on={this.on} />
        <View style={styles.space} />
        <CardButton text="下单" onPress={this.leaveFor(this.props.buyOne)} />
        <CardButton filled text="添加购物车" onPress={this.leaveFor(this.props.add)} />
      </View>
    );
  }

  override render() {
    const { isVisible, data } = this.state;
    return (
      <>
        <OverlayModal visible={isVisible} onClose={this.leave} style={styles.layer}>
          {data && (
            <View style={styles.box}>
              <Text style={[styles.title, { backgroundColor: AppColor }]}>{data.title}</Text>
              <ScrollView contentContainerStyle={styles.content}>
                <DoorAttrDetailTable
                  header={data.classes}
                  rowData={data.row}
                  width={screenWidth - 20}
                  height={27}
                  numberOfLines={2}
                />
              </ScrollView>
              {!this.props.disabled && this.renderFoot(data.row)}
            </View>
          )}
        </OverlayModal>
        <BuyCountModal<ProductRow> ref={this.countModal} onOk={this.take} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'center', paddingTop: navheight },
  box: { maxHeight: 0.8 * (screenHeight - navheight), backgroundColor: colours.white },
  title: {
    ...text.body,
    paddingHorizontal: 12,
    paddingVertical: 10,
    color: colours.white,
    textAlign: 'center',
  },
  content: { padding: 10 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  space: { flex: 1 },
});
