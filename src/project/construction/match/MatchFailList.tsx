import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { RowList } from '@/ui/list/RowList';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';

export interface MatchFailure {
  barcode: string;
  /** Why. */
  err_detail?: string | null;
}

export interface MatchFailListParams {
  failData: MatchFailure[];
  /** The name of the building. */
  floor: string;
}

/** The barcodes that the server did not recognise. */
export class MatchFailList extends Screen<MatchFailListParams> {
  override title = '匹配失败';
  protected override backTitle = this.params.floor;

  protected override renderContent() {
    return (
      <RowList
        rows={this.params.failData}
        drawRow={({ barcode, err_detail }) => (
          <View style={styles.row}>
            <Text style={[text.value, styles.text]}>{barcode}</Text>
            <IconFont name="warning-circle" size={16} color={colours.orange} />
            <Text style={[text.label, styles.text]}>{err_detail}</Text>
          </View>
        )}
      />
    );
  }
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    marginBottom: 1,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: colours.white,
  },
  text: { flex: 1, minWidth: 0 },
});
