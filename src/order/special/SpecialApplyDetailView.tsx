import {
  ScrollView,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { ListRow } from '@/ui/rows/ListRow';
import { text } from '@/ui/text';
import { givenFields, orderFields, quantityFields } from './fields';
import { ReasonFilesView } from './ReasonFilesView';
import type { ApplicationParams, SpecialStartLogEntry, SpecialStartOrderLine } from './records';
import { SpecialApplyProgressView } from './SpecialApplyProgressView';
import { specialStart } from './specialStart';

interface SpecialApplyDetailViewProps extends ApplicationParams {
  /** It scrolls by itself. */
  containScrollView?: boolean;
  /** The headings of the orders, where there are several. */
  indexTitleStyle?: StyleProp<ViewStyle>;
  indexTextStyle?: StyleProp<TextStyle>;
}

/** Everything known of an application, read-only. */
export class SpecialApplyDetailView extends Holder<SpecialApplyDetailViewProps> {
  protected override backend = specialStart;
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
        {listOf(rowData.orderInfo).map(this.renderOrder)}
        <View style={[styles.block, styles.padded]}>
          <Text style={styles.title}>申请开工原因:</Text>
          <Text style={styles.reason}>{rowData.orderInfo?.[0]?.applyReason}</Text>
        </View>
        <SpecialApplyProgressView log={this.log} />
      </Frame>
    );
  }
}

const styles = StyleSheet.create({
  block: { marginTop: 8, backgroundColor: colours.white },
  heading: { paddingHorizontal: 10, paddingTop: 10, paddingBottom: 4 },
  headingText: text.heading,
  row: { minHeight: 34, marginBottom: 0 },
  padded: { gap: 4, padding: 10 },
  title: { ...text.body, color: colours.label },
  reason: text.body,
});
