import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

interface ClearableRowProps {
  title: string;
  /** Missing while there is nothing to clear. */
  onClear?: false | (() => void);
  children: ReactNode;
}

/** A row with a mark behind it that empties it. */
export const ClearableRow = ({ title, onClear, children }: ClearableRowProps) => (
  <View style={styles.line}>
    <View style={styles.row}>{children}</View>
    {onClear && (
      <Touch aria-label={`清除${title}`} onPress={onClear} style={styles.mark}>
        <IconFont name="close-circle-fill" size={Size(18)} color={colours.faint} />
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', marginBottom: 1, backgroundColor: colours.white },
  row: { flex: 1, minWidth: 0 },
  mark: { width: 44, alignItems: 'center', justifyContent: 'center' },
});
