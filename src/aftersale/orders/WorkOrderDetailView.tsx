import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Touch } from '@/ui/press/Touch';
import { AttrDetailTable } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import type { WorkOrderEntry } from './orderLine';
import { usualColumns, type WorkOrderColumn } from './workOrderColumns';

interface Shown {
  columns: WorkOrderColumn[];
  workOrder: WorkOrderEntry;
}

/** Everything that is known of a work order. */
export class WorkOrderDetailView extends OpenedByRef<{}, Shown> {
  show = (columns?: WorkOrderColumn[] | null, workOrder?: WorkOrderEntry | null) =>
    this.open({ columns: columns?.length ? columns : usualColumns, workOrder: workOrder ?? {} });

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} onClose={this.close} style={styles.layer}>
        <View style={styles.box}>
          <Text style={[text.heading, styles.title]}>工单详情</Text>
          <ScrollView>
            <AttrDetailTable
              header={data?.columns}
              rowData={data?.workOrder}
              label="field"
              titleLabel="headerName"
              height={Size(30)}
              width={screenWidth - 30}
            />
          </ScrollView>
          <Touch onPress={this.close} aria-label="关闭" style={styles.close}>
            <IconFont name="circle" size={18} color={colours.label} />
          </Touch>
        </View>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: {
    width: screenWidth - 20,
    maxHeight: 0.8 * screenHeight,
    padding: 5,
    borderRadius: 10,
    backgroundColor: colours.white,
  },
  title: { marginVertical: 10, textAlign: 'center' },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
