import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';

interface PlusMinusProps {
  /** Whether scanned codes are added to the list or taken out of it. */
  adds: boolean;
  onChange(adds: boolean): void;
}

/** Says what scanning does. A tap on either side changes it: with gloves nobody hits the smaller one. */
export const PlusMinus = ({ adds, onChange }: PlusMinusProps) => (
  <Touch
    role="switch"
    aria-label="录入"
    aria-checked={adds}
    onPress={() => onChange(!adds)}
    style={styles.switch}
  >
    {['+', '-'].map((sign, index) => {
      const isChosen = adds === (index === 0);
      return (
        <View key={sign} style={[styles.side, isChosen && styles.chosen]}>
          <Text style={[styles.sign, isChosen && styles.chosenSign]}>{sign}</Text>
        </View>
      );
    })}
  </Touch>
);

const styles = StyleSheet.create({
  switch: {
    flexDirection: 'row',
    height: 36,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colours.blue,
    overflow: 'hidden',
  },
  side: { width: 32, alignItems: 'center', justifyContent: 'center', backgroundColor: colours.white },
  chosen: { backgroundColor: colours.blue },
  sign: { color: colours.blue, fontSize: Size(18), fontWeight: 'bold' },
  chosenSign: { color: colours.white },
});
