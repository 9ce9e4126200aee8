import { StyleSheet } from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import { linkColor } from '@/ui/colours';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { AttrDetailTable } from '@/ui/ProductAttrViews';
import type { OrderHeaderColumn, ProjectOrderLine } from '../records';

interface OrderInfo {
  header: OrderHeaderColumn[];
  line: ProjectOrderLine;
  callback(): void;
}

/** The door as it will be ordered. Opened by reference. */
export class OrderInfoModal extends OpenedByRef<{}, OrderInfo> {
  showModal = (header: OrderHeaderColumn[], line: ProjectOrderLine, callback: () => void) =>
    this.open({ header, line, callback });

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.leave} style={styles.layer}>
        <DialogBox
          title="确认订单信息"
          buttons={[
            { text: '取消' },
            { text: '确认', style: { color: linkColor() }, callback: data?.callback },
          ]}
          onButton={this.answer}
          style={styles.box}
        >
          <AttrDetailTable
            header={data?.header}
            rowData={data?.line}
            label="field"
            titleLabel="headerName"
            height={Size(30)}
          />
        </DialogBox>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { flexGrow: 0, width: screenWidth - 20, maxHeight: 0.8 * screenHeight },
});
