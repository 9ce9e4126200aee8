import { Children, use, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { basestyle } from './basestyle';
import { colours } from './colours';
import { StandsAlone } from './press/FootButton';

interface FootBarProps {
  /** A line of its own above the buttons, such as a note. */
  above?: ReactNode;
  /** Stands in front of the buttons and takes the room that they leave, such as a total. */
  lead?: ReactNode;
  /** The buttons, the main one last. Without a `lead` they share the whole width. */
  children?: ReactNode;
  /** Its buttons touch its edges, like tabs. */
  flush?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The bar at the foot of a screen. It stays clear of the phone's own keys. */
export const FootBar = ({ above, lead, children, flush, style }: FootBarProps) => {
  const inset = use(SafeAreaInsetsContext)?.bottom ?? basestyle.bottomPadding0.paddingBottom;
  const room = flush ? 0 : 8;
  const isAlone = lead === undefined && Children.toArray(children).length === 1;
  return (
    <View style={[styles.bar, !flush && styles.roomy, { paddingBottom: room + inset }, style]}>
      {above && <View style={styles.above}>{above}</View>}
      {lead === undefined ? (
        <StandsAlone value={isAlone}>{children}</StandsAlone>
      ) : (
        <>
          <View style={styles.lead}>{lead}</View>
          <View style={styles.buttons}>{children}</View>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // On a narrow phone the buttons move below what stands in front of them.
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colours.white,
    // A layer of its own: else the browser gives taps to a web page that lies scrolled away behind it.
    backfaceVisibility: 'hidden',
  },
  roomy: { gap: 10, paddingTop: 8, paddingHorizontal: 12 },
  above: { width: '100%' },
  lead: { flexGrow: 1, flexShrink: 1 },
  buttons: { flexDirection: 'row', flexShrink: 1, gap: 10, marginLeft: 'auto' },
});
