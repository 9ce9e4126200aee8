import {
  ScrollView,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Size } from '@/base/constStr';
import { Holder } from '@/ui/Holder';
import { ListRow } from '@/ui/rows/ListRow';
import { givenFields, orderFields, quantityFields } from './fields';
import { ReasonFilesView } from './ReasonFilesView';
import type { ApplicationParams, SpecialStartLogEntry, SpecialStartOrderLine } from './records';
import { SpecialApplyProgressView } from './SpecialApplyProgressView';

interface SpecialApplyDetailViewProps extends ApplicationParams {
  /** It scrolls by itself. */
  containScrollView?: boolean;
  /** The headings of the orders, where there are several. */
  indexTitleStyle?: StyleProp<ViewStyle>;
  indexTextStyle?: StyleProp<TextStyle>;
}

/** Everything known of an application, read-only. */
export class SpecialApplyDetailView extends Holder<SpecialApplyDetailViewProps> {
  protected override backend = 'specialStart' as const;
  private readonly log = this.loads<SpecialStartLogEntry[] | null>(() =>
    this.api.get('getLogListUrl', { batchNumber: this.props.rowData.batchNumber }),
  );

  private renderOrder = (line: SpecialStartOrderLine, index: number, { length }: unknown[]) => (
    <View key={line.orderNumber} style={styles.block}>
      {length > 1 && (
        <View style={[styles.heading, this.props.indexTitleStyle]}>
          <Text style={[styles.headingText, this.props.indexTextStyle]}>{`订单${index + 1}`}</Text>
        </View>
      )}
      {[...orderFields, ...givenFields, ...quantityFields].map(({ title, name }) => (
        <ListRow key={name} title={`${title}:`} content={line[name]} style={styles.row} />
      ))}
      <ReasonFilesView files={line.fileList} />
    </View>
  );

  override render() {
    const { rowData, containScrollView } = this.props;
    const Frame = containScrollView ? ScrollView : View;
    return (
      <Frame>
        <ListRow title="流水号:" content={rowData.batchNumber} />
        {rowData.orderInfo.map(this.renderOrder)}
        <View style={[styles.block, styles.padded]}>
          <Text style={styles.title}>申请开工原因:</Text>
          <Text style={styles.reason}>{rowData.orderInfo[0]?.applyReason}</Text>
        </View>
        <SpecialApplyProgressView log={this.log} />
      </Frame>
    );
  }
}

const styles = StyleSheet.create({
  block: { marginTop: 8, backgroundColor: '#fff' },
  heading: { paddingHorizontal: 10, paddingTop: 10 },
  headingText: { color: '#293A54', fontSize: Size(15), lineHeight: Size(21), fontWeight: 'bold' },
  row: { minHeight: 34, marginBottom: 0 },
  padded: { gap: 4, padding: 10 },
  title: { color: '#666', fontSize: Size(14), lineHeight: Size(21) },
  reason: { color: '#1C2838', fontSize: Size(14), lineHeight: Size(22) },
});
