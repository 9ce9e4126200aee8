import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '../../colours';
import { IconFont } from '../../IconFont';
import { Touch } from '../../press/Touch';

interface EmptiableProps {
  title?: string;
  /** False while there is nothing to empty. */
  onEmpty: (() => void) | false;
  children: ReactNode;
}

/** A row that opens a choice, with a cross in the place of its arrow that takes the choice back. */
export const Emptiable = ({ title = '', onEmpty, children }: EmptiableProps) => (
  <View>
    {children}
    {onEmpty && (
      // Over the row and not in it, which is a button itself.
      <Touch onPress={onEmpty} aria-label={`清空${title}`} style={styles.cross}>
        <IconFont name="close-circle-fill" size={Size(16)} color={colours.faint} />
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  cross: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
