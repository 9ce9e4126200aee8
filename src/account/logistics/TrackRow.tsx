import { StyleSheet, Text } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { TimelineStep } from '@/ui/Timeline';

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
  <TimelineStep
    color={isNewest ? AppColor : undefined}
    isLast={isOldest}
    style={[styles.row, isNewest && styles.first]}
  >
    <Text style={[styles.context, isNewest && styles.newest]}>{track.context}</Text>
    <Text style={styles.time}>{track.time}</Text>
  </TimelineStep>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, backgroundColor: colours.white },
  first: { paddingTop: 12 },
  context: { ...text.body, color: colours.label },
  newest: { color: colours.ink, fontWeight: 'bold' },
  time: text.note,
});
