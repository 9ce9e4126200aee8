import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { GradeTag } from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import { text } from '@/ui/text';
import type { JiyaFeeProduct } from './fees';

/** For how long a product has been in stock, and its grade. */
export const AgeLine = ({ age, dangci }: JiyaFeeProduct) => (
  <View style={basestyle.horizontal}>
    {isDataValid(age) && (
      <>
        <Text style={text.label}>类别：</Text>
        <Text style={[text.value, styles.age]}>{age}</Text>
      </>
    )}
    <GradeTag grade={dangci} />
  </View>
);

const styles = StyleSheet.create({ age: { flexShrink: 1 } });
