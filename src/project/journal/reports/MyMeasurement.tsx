import { StyleSheet, Text, TextInput, View } from 'react-native';
import { isIOS } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { requiredMark } from '@/ui/marks/requiredMark';
import { ASListRow } from '@/ui/rows/ASListRow';
import { text } from '@/ui/text';

interface MeasurementProps {
  startFloor?: string;
  endFloor?: string;
  onChangeStartFloor(text: string): void;
  onChangeEndFloor(text: string): void;
}

/** From which floor to which something was carried. Floors below the ground are negative. */
export const MyMeasurement = ({
  startFloor,
  endFloor,
  onChangeStartFloor,
  onChangeEndFloor,
}: MeasurementProps) => {
  const input = (hint: string, value = '', change: (text: string) => void) => (
    <TextInput
      value={value}
      onChangeText={(typed) => change(typed.trim())}
      placeholder={hint}
      placeholderTextColor={colours.hint}
      // The number pads have no minus.
      keyboardType={isIOS ? 'numbers-and-punctuation' : 'numeric'}
      maxLength={4}
      style={styles.input}
    />
  );
  return (
    <ASListRow title="起止楼层" subTitle={requiredMark}>
      <View style={styles.floors}>
        {input('起始楼层', startFloor, onChangeStartFloor)}
        <Text style={text.body}> - </Text>
        {input('终止楼层', endFloor, onChangeEndFloor)}
      </View>
    </ASListRow>
  );
};

const styles = StyleSheet.create({
  floors: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginRight: 10 },
  input: { ...text.input, width: 76, height: 44, paddingVertical: 0, textAlign: 'center' },
});
