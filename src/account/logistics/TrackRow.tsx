import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';

/** A station on the way of a shipment. */
export interface Track {
  time: string;
  context: string;
}

interface TrackRowProps {
  track: Track;
  isNewest: boolean;
  isOldest: boolean;
}

/** The stations hang on one line, the newest on top. */
export const TrackRow = ({ track, isNewest, isOldest }: TrackRowProps) => (
  <View style={styles.row}>
    <View style={styles.way}>
      <View style={[styles.line, styles.above, isNewest && styles.none]} />
      <View style={[styles.dot, isNewest && { backgroundColor: AppColor }]} />
      <View style={[styles.line, styles.below, isOldest && styles.none]} />
    </View>
    <View style={styles.texts}>
      <Text style={[styles.context, isNewest && styles.newest]}>{track.context}</Text>
      <Text style={styles.time}>{track.time}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingRight: 16, backgroundColor: '#fff' },
  way: { width: 40, alignItems: 'center' },
  line: { width: 1, backgroundColor: '#DDE2EA' },
  above: { height: 18 },
  below: { flex: 1 },
  none: { backgroundColor: 'transparent' },
  dot: { width: 9, height: 9, borderRadius: 4.5, backgroundColor: '#C4CCD8' },
  texts: { flex: 1, gap: 4, paddingVertical: 12 },
  context: { color: '#666', fontSize: Size(14), lineHeight: Size(20) },
  newest: { color: '#28314E', fontWeight: 'bold' },
  time: { color: '#A6ADC3', fontSize: Size(12) },
});
