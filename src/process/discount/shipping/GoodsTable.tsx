import { Text, View } from 'react-native';
import { ScrollTable, type ScrollTableProps } from '@/ui/table/ScrollTable';
import { text } from '@/ui/text';

/** The goods of an application on a card, as high as they are. */
export const GoodsTable = ({ labelWidth, ...table }: ScrollTableProps) => (
  <View style={styles.goods}>
    <Text style={[text.heading, styles.title]}>折价报废明细</Text>
    <ScrollTable
      hideOrientation
      hideToastNoData
      scrollEnabled={false}
      // The margins of the card, and what it keeps free inside.
      parentMarginWidth={44}
      // How many stays in sight however wide the table is.
      fixedHeader={table.header?.find(({ field }) => field === 'lbScrapQuantity')}
      labelWidth={{ lbItemNo: 60, lbScrapQuantity: 70, ...labelWidth }}
      {...table}
    />
  </View>
);

const styles = { goods: { paddingBottom: 12 }, title: { paddingVertical: 10 } };
