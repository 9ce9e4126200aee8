/*
 * Shows the ring chart at the limits of its input and the side drawer with an input inside. The
 * charts are fed constants; the drawer is the one part with state, held in a component of its own,
 * so opening it does not render the charts again.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { colours } from '@/ui/colours';
import { RingChart } from '@/ui/marks/RingChart';
import { SideDrawer } from '@/ui/overlay/SideDrawer';
import { Example, Press } from '../Example';

/**
 * The input has no value prop, so typed text lives in the mounted input alone. It outlasts closing
 * just as long as SideDrawer keeps its children mounted.
 */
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
  // With a count of 24, the series 12 and 5 fill 17 parts and leave 7, while 30 exceeds the whole
  // by 6. In the second group 12, 5 and 3 fill 20, 24 fills the ring exactly, and the last series
  // has no values. The joined series is the key, so two equal series in one group would clash.
  return (
    <>
      <Example title="RingChart: nothing, two values, more than the whole">
        <View style={styles.rings}>
          {[[0], [12, 5], [30]].map((series) => (
            <RingChart
              key={series.join()}
              series={series}
              count={24}
              colors={[colours.blue, colours.orange]}
              radius={40}
              width={8}
              renderChild={() => <Text>{series.join('+')}/24</Text>}
            />
          ))}
        </View>
      </Example>
      <Example title="RingChart: open at its foot, with round ends">
        <View style={styles.rings}>
          {[[12, 5, 3], [24], []].map((series) => (
            <RingChart
              key={series.join()}
              series={series}
              count={24}
              colors={['#58a0ff', '#10dbdd', '#ffa74a']}
              radius={41}
              innerRadius={37}
              cropDegree={70}
              strokeCap="circule"
              backgroundColor="#e8e8e8"
            />
          ))}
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
  page: { height: 200, overflow: 'hidden' },
  input: { padding: 12 },
});
