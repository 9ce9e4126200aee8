import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

export interface Waybill {
  code: string;
  receiver: string;
  doors: number;
  state: string;
  loadDate: string;
}

export const WaybillRow = ({ waybill, onPress }: { waybill: Waybill; onPress(): void }) => (
  <Touch style={styles.row} onPress={onPress}>
    <View style={basestyle.item_space_between_row}>
      <Text style={styles.code}>{waybill.code}</Text>
      <Text style={styles.state}>{waybill.state}</Text>
    </View>
    <Text style={styles.text}>
      {waybill.receiver}　{waybill.doors}樘　{waybill.loadDate}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  row: { ...basestyle.card, gap: 6, marginBottom: 10, padding: 12 },
  code: text.heading,
  state: { ...text.value, color: colours.blue },
  text: text.label,
});
