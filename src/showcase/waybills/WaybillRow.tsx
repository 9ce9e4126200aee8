import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { Touch } from '@/ui/press/Touch';

export interface Waybill {
  code: string;
  receiver: string;
  doors: number;
  state: string;
}

export const WaybillRow = ({ waybill, onPress }: { waybill: Waybill; onPress(): void }) => (
  <Touch style={styles.row} onPress={onPress}>
    <View style={basestyle.item_space_between_row}>
      <Text style={styles.code}>{waybill.code}</Text>
      <Text style={styles.state}>{waybill.state}</Text>
    </View>
    <Text style={styles.text}>
      {waybill.receiver}　{waybill.doors}樘
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  row: { gap: 6, marginBottom: 8, padding: 14, backgroundColor: '#fff' },
  code: { color: '#333', fontSize: Size(15), fontWeight: 'bold' },
  state: { color: '#58A0FF', fontSize: Size(13) },
  text: { color: '#888', fontSize: Size(13), lineHeight: Size(19) },
});
