import { ScrollView, StyleSheet } from 'react-native';
import { times, wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { AttrTable, type AttrColumn } from '@/ui/ProductAttrViews';
import type { HeaderEntry, PlanLine } from '../records';

interface ShownLine {
  row: PlanLine;
  header: HeaderEntry[];
  count: unknown;
}

/** What no field of the line holds. */
const workedOut: Record<string, (line: ShownLine) => number> = {
  发货数: ({ count }) => wholeNumber(count),
  货款: ({ count, row }) => times(wholeNumber(count), row.settlementPrice),
};

const columnsOf = (line: ShownLine): AttrColumn[] =>
  line.header.map(({ headerName = '', field }) => ({
    title: headerName,
    label: field ?? '',
    format: (value) => {
      if (!field && workedOut[headerName]) return String(workedOut[headerName](line));
      return field && line.row[field] ? value : '';
    },
  }));

/** Every attribute of a line. The back key and a tap beside the table close it. */
export class PlanLineDetailModal extends OpenedByRef<{}, ShownLine> {
  /** `count` is how many of the line are shipped, wherever the screen keeps that. */
  showModal(row: PlanLine, header: HeaderEntry[], count: unknown = row.num) {
    this.open({ row, header, count });
  }

  closeModal = () => this.close();

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} onClose={this.close} style={styles.layer}>
        {data && (
          <ScrollView style={styles.box}>
            <AttrTable
              header={columnsOf(data)}
              rowData={data.row}
              numberOfLines={2}
              noBorder
              titleColor={colours.label}
            />
          </ScrollView>
        )}
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'center' },
  box: { flexGrow: 0, maxHeight: '75%', backgroundColor: colours.white },
});
