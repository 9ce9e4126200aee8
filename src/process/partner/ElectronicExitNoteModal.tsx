import { StyleSheet } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { ProAttrTable } from '@/ui/ProductAttrViews';

export interface ExitSlipRecord {
  exitSlipNo?: string;
  exitSlipDate?: string;
  driver?: string;
  plateNumber?: string;
  goodsDetail?: { lbLbGoodsName?: string; lbLbGoodsQuality?: string }[] | string | null;
  consignor?: string;
  remark?: string;
}

const transport = [
  { headerName: '编号', field: 'exitSlipNo' },
  { headerName: '时间', field: 'exitSlipDate' },
  { headerName: '承运方', field: 'driver' },
  { headerName: '车牌', field: 'plateNumber' },
];
const sender = [
  { headerName: '发货人', field: 'consignor' },
  { headerName: '备注', field: 'remark' },
];

/** The goods with their quantities as a table, or what is said of them instead. */
function goodsTable(goods: ExitSlipRecord['goodsDetail']) {
  const lines = Array.isArray(goods)
    ? [
        ['货物名称', '数量'],
        ...goods.map(({ lbLbGoodsName, lbLbGoodsQuality }) => [lbLbGoodsName || '-', lbLbGoodsQuality]),
      ]
    : [['货物信息', goods]];
  return {
    header: lines.map(([headerName], index) => ({ headerName: headerName!, field: String(index) })),
    rowData: Object.fromEntries(lines.map(([, value], index) => [String(index), value])),
  };
}

/** With this note the goods pass the gate. Opened by reference. */
export class ElectronicExitNoteModal extends OpenedByRef<{}, ExitSlipRecord> {
  show = (note: ExitSlipRecord) => this.open(note);

  override render() {
    const { isVisible, data = {} } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.leave} style={styles.layer}>
        <DialogBox title="电子出门条" titleStyle={styles.title} onCloseMark={this.leave} style={styles.box}>
          <ProAttrTable header={transport} rowData={data} defaultValue="-" />
          <ProAttrTable {...goodsTable(data.goodsDetail)} column={1} defaultValue="-" />
          <ProAttrTable header={sender} rowData={data} defaultValue="-" />
        </DialogBox>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { flexGrow: 0, width: screenWidth - 20, maxHeight: 0.5 * screenHeight },
  title: { color: colours.red },
});
