import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { RingChart } from '@/ui/marks/RingChart';
import { SideDrawer } from '@/ui/overlay/SideDrawer';
import { AttrDetailTable } from '@/ui/ProductAttrViews';
import { Example, Press } from '../Example';

const header = [
  { title: '花色', label: 'huase' },
  { title: '表面方式', label: 'biaomcl' },
  { title: '备注', label: 'remark' },
  { title: '图纸', label: 'drawing_path' },
];
const door = { huase: '云境', biaomcl: '真铜仿铜处理配哑光透明保护漆，门框同色' };

const Drawer = () => {
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.page}>
      <Press text="open" onPress={() => setOpen(true)} />
      <SideDrawer open={open} onClose={() => setOpen(false)}>
        <TextInput placeholder="stays while the drawer is closed" style={styles.input} />
        <Press text="close" onPress={() => setOpen(false)} />
      </SideDrawer>
    </View>
  );
};

export default function ProductSection() {
  return (
    <>
      <Example title="RingChart: nothing, two values, more than the whole">
        <View style={styles.rings}>
          {[[0], [12, 5], [30]].map((series) => (
            <RingChart
              key={series.join()}
              series={series}
              count={24}
              colors={['#58A0FF', '#FFA74A']}
              radius={40}
              width={8}
              renderChild={() => <Text>{series.join('+')}/24</Text>}
            />
          ))}
        </View>
      </Example>
      <Example title="AttrDetailTable: with and without lines">
        <View style={styles.tables}>
          <AttrDetailTable header={header} rowData={door} excludes={['drawing_path']} />
          <AttrDetailTable header={header} rowData={door} noBorder firstLight numberOfLines={1} />
        </View>
      </Example>
      <Example title="SideDrawer">
        <Drawer />
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  rings: { flexDirection: 'row', gap: 20, paddingHorizontal: 12 },
  tables: { gap: 12, paddingHorizontal: 12 },
  page: { height: 200, overflow: 'hidden' },
  input: { padding: 12 },
});
