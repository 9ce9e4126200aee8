import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { linkColor } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ExpandableText } from '@/ui/marks/ExpandableText';
import { Touch } from '@/ui/press/Touch';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import { ScrollTable } from '@/ui/table/ScrollTable';
import { text } from '@/ui/text';

const cellText = (value: unknown) => {
  if (Array.isArray(value)) return value.join();
  return typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? '');
};

/** The goods of an application as a table shows them: barcodes are a list. */
export const tableRows = (rows?: object[] | null): TableRow[] =>
  listOf(rows).map((row) =>
    Object.fromEntries(Object.entries(row).map(([field, value]) => [field, cellText(value)])),
  );

const long = ['other', 'barCode'];
const widths: Record<string, number> = { other: 90, quantity: 50, barCode: 150, date: 80 };

interface ScrapProductTableProps {
  header?: TableColumn[] | null;
  data?: object[] | null;
  /** Opens all attributes of the goods, across the screen. */
  toHorpageViewDetail(): void;
}

/** The goods of an application, as high as they are. */
export const ScrapProductTable = ({ header, data, toHorpageViewDetail }: ScrapProductTableProps) => (
  <View>
    <View style={styles.head}>
      <Text style={text.heading}>折价报废明细</Text>
      <Touch onPress={toHorpageViewDetail} style={styles.link}>
        <IconFont name="xuanzhuan" size={Size(14)} color={linkColor()} />
        <Text style={[text.value, { color: linkColor() }]}>横屏查看明细</Text>
      </Touch>
    </View>
    <ScrollTable
      hideOrientation
      hideToastNoData
      scrollEnabled={false}
      // The margins of the card, and what it keeps free inside.
      parentMarginWidth={52}
      header={listOf(header)
        .filter(({ field }) => field !== 'dataId')
        .map((column) => ({ ...column, noText: long.includes(column.field!) }))}
      data={tableRows(data)}
      // How many stays in sight however wide the table is.
      fixedHeader={listOf(header).find(({ field }) => field === 'quantity')}
      width={75}
      labelWidth={widths}
      itemChild={(row, { field }) => (
        <ExpandableText content={row[field!]} style={text.note}>
          {row[field!]}
        </ExpandableText>
      )}
    />
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
});
