import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { StateTag } from '@/ui/marks/StateTag';
import { text } from '@/ui/text';
import { noTracking } from './sample';

export const overdueColour = '#FF787E';

export const TrackingTag = ({ state }: { state?: string }) => (
  <StateTag text={state} color={state === noTracking ? '#15C6F1' : colours.orange} />
);

/** Nobody has said in time what became of it. */
export const OverdueMark = () => (
  <View style={[basestyle.horizontal, styles.mark]}>
    <IconFont name="warning-circle" size={Size(14)} color={overdueColour} />
    <Text style={styles.text}>超期未确认</Text>
  </View>
);

const styles = StyleSheet.create({
  mark: { flexShrink: 0, gap: 3 },
  text: { ...text.note, color: overdueColour },
});
