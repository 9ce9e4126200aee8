import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { FoldCard } from '@/ui/FoldCard';
import { MyFlatList } from '@/ui/MyFlatList';
import { RowButton } from '@/ui/press/RowButton';
import { AttrDetailTable, ProAttrTable, ProductAttr, type AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { Example } from '../Example';

const door = {
  grade: 'A级',
  doorFrame: '10公分工程框（含门槛，配防水底条）',
  suit: '云境',
  openTo: '左外',
  specification: '2050*960',
  thickness: 0.8,
  surfaceWay: '真铜仿铜处理配哑光透明保护漆，门框同色',
  madeAt: '2024-03-05 14:20:00',
  unitPrice: 1286.4,
};

const Grade = ({ children }: { children: string }) => (
  <View style={styles.grade}>
    <Text style={[text.tag, styles.tag]}>{children}</Text>
  </View>
);

const short: AttrColumn<typeof door>[] = [
  { title: '制造部门', label: 'department', isflex: true },
  {
    title: '门框',
    label: 'doorFrame',
    style: { width: '75%' },
    renderOther: ({ rowData, onSplitNum }) => <RowButton text="拆分" onPress={() => onSplitNum?.(rowData)} />,
  },
  { title: '档次', label: 'grade', render: (grade) => <Grade>{grade}</Grade> },
  { title: '花色', label: 'suit' },
  { title: '开向', label: 'openTo' },
  { title: '规格', label: 'specification' },
];
const all: AttrColumn<typeof door>[] = [
  ...short,
  { title: '板厚', label: 'thickness' },
  { title: '表面方式', label: 'surfaceWay' },
  { title: '入库时间', label: 'madeAt', format: (time) => time.split(' ')[0] },
  { title: '本月单价', label: 'unitPrice', color: colours.blue },
];
const named = all.map(({ title, label, format, color }) => ({
  headerName: title,
  field: label,
  format,
  color,
}));

const rows = Array.from({ length: 40 }, (_, index) => ({ ...door, suit: `云境${index + 1}号` }));

export default function AttributesSection() {
  const split = ({ suit }: typeof door) => Toast.show(`拆分${suit}`);
  return (
    <>
      <Example title="ProductAttr">
        <ProductAttr header={all} rowData={door} onSplitNum={split} style={styles.card} />
      </Example>
      <Example title="ProAttrTable: two in a row, five, with the first row white">
        <View style={styles.tables}>
          <ProAttrTable header={named} rowData={door} />
          <ProAttrTable header={named} rowData={door} column={5} numberOfLines={2} firstWhite />
        </View>
      </Example>
      <Example title="AttrDetailTable: with and without lines">
        <View style={styles.tables}>
          <AttrDetailTable header={named.slice(3)} rowData={door} excludes={['unitPrice']} />
          <AttrDetailTable header={named.slice(5)} rowData={door} noBorder firstLight numberOfLines={1} />
        </View>
      </Example>
      <Example title="FoldCard: a row that scrolls away comes back as it was">
        <View style={styles.list}>
          <MyFlatList
            data={rows}
            renderRow={(row) => (
              <FoldCard buttons={<RowButton text="编辑" onPress={() => Toast.show(row.suit)} />}>
                {(isOpen) => <ProductAttr header={isOpen ? all : short} rowData={row} onSplitNum={split} />}
              </FoldCard>
            )}
          />
        </View>
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12, backgroundColor: colours.white },
  grade: { width: '25%', alignItems: 'flex-end', justifyContent: 'center' },
  tag: { paddingHorizontal: 6, borderRadius: 3, backgroundColor: colours.orange },
  tables: { gap: 12, paddingHorizontal: 12 },
  list: { height: 520 },
});
