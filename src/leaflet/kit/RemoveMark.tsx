import { StyleSheet, View } from 'react-native';
import { Size } from '@/base/constStr';
import { spendTap } from '@/base/taps';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

/** Stands in the corner of what it takes out. */
export const RemoveMark = ({ onPress }: { onPress(): void }) => (
  <View style={styles.corner}>
    <Touch
      onPress={() => {
        // The next one moves under the finger.
        spendTap();
        onPress();
      }}
      hitSlop={10}
      aria-label="移除"
    >
      <IconFont name="minus-circle" size={Size(20)} color={colours.red} />
    </Touch>
  </View>
);

const styles = StyleSheet.create({ corner: { position: 'absolute', top: 2, right: 2 } });
