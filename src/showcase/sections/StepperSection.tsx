/*
 * Shows NumberStepper with its two ways of counting: by itself within limits, or through callbacks
 * with which its owner works out the next count. Both demo components keep the count in state and
 * hand it back as cishu, so what is shown follows the state. The last example has fixed counts and
 * no callbacks.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Toast } from '@/ui/Toast';
import { NumberStepper } from '@/ui/NumberStepper';
import { Example } from '../Example';

/**
 * Passes no plus or minus, so the count reaches the state through changedText alone, and the Text
 * beside it shows when that happens.
 */
const Bounded = ({ onBlurChangeText }: { onBlurChangeText?: boolean }) => {
  const [count, setCount] = useState(3);
  return (
    <View style={styles.row}>
      <NumberStepper
        cishu={count}
        minValue={1}
        maxValue={12}
        onBlurChangeText={onBlurChangeText}
        changedText={setCount}
      />
      <Text>{count}</Text>
    </View>
  );
};

const OwnerCounts = ({ disable }: { disable?: boolean }) => {
  // Held as text because changedText stores into the same state. Number is needed before adding:
  // '2' becomes '3', where joining text would give '21'. Minus stops at 0, so '0' stays '0'; plus
  // has no upper limit.
  const [count, setCount] = useState('2');
  return (
    <View style={styles.row}>
      <NumberStepper
        cishu={count}
        plus={() => setCount(String(Number(count) + 1))}
        minus={() => setCount(String(Math.max(0, Number(count) - 1)))}
        changedText={setCount}
        disable={disable}
        onPress={() => Toast.show('修改购买数量')}
        width={160}
        height={40}
      />
    </View>
  );
};

export default function StepperSection() {
  return (
    <>
      <Example title="Counts itself, from 1 to 12">
        <Bounded />
      </Example>
      <Example title="Takes a typed count when the input is left">
        <Bounded onBlurChangeText />
      </Example>
      <Example title="Its owner counts; typed into, or tapped">
        <OwnerCounts />
        <OwnerCounts disable />
      </Example>
      <Example title="Small, coloured, at rest">
        <View style={styles.row}>
          <NumberStepper
            cishu={1288}
            width={75}
            height={23}
            borderColor={colours.blue}
            butBackColor="#EEF5FF"
            butTextColor={colours.blue}
          />
          <NumberStepper cishu={1} width={85} height={25} disable touchDisable />
        </View>
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: 12, marginVertical: 4 },
});
