import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ColorValue } from 'react-native';
import { Size } from '@/base/constStr';
import { isNewYear } from '@/base/theme';
import { colours } from '../colours';
import { EvenText } from '../EvenText';
import { Touch } from '../press/Touch';

/** The side of the icon of a tile. */
export const tileIcon = 38;
const lineHeight = Size(16);
/** An icon, and a caption of one line. A longer one makes its row higher. */
export const tileHeight = 7 + tileIcon + 4 + lineHeight;

export const TileTitle = ({ color = colours.ink, children }: { color?: ColorValue; children: string }) => (
  <EvenText numberOfLines={2} style={[styles.title, { color }]}>
    {children}
  </EvenText>
);

interface TileProps {
  icon: ReactNode;
  title: ReactNode;
  /** How much waits there: the counts above 0 stand at its corner. */
  counts?: number[];
  onPress?(): void;
}

/** An entry of a menu: an icon over its caption. */
export function Tile({ icon, title, counts = [], onPress }: TileProps) {
  const face = (
    <>
      {icon}
      <View style={styles.counts}>
        {counts
          .filter((count) => count > 0)
          .map((count, index) => (
            <View key={index} style={[styles.count, isNewYear && styles.festive]}>
              <Text numberOfLines={1} style={styles.number}>
                {count > 99 ? '99+' : count}
              </Text>
            </View>
          ))}
      </View>
      {title}
    </>
  );
  if (!onPress) return <View style={styles.tile}>{face}</View>;
  return (
    <Touch onPress={onPress} style={styles.tile}>
      {face}
    </Touch>
  );
}

const styles = StyleSheet.create({
  tile: { minHeight: tileHeight, alignItems: 'center', paddingTop: 7 },
  // Six characters fit into a fifth of the screen.
  title: { marginTop: 4, fontSize: Size(11.5), lineHeight, textAlign: 'center' },
  // In the middle over the corner of the icon: at the edge of the screen there is room for no more.
  counts: {
    position: 'absolute',
    top: 1,
    left: '50%',
    flexDirection: 'row',
    marginLeft: tileIcon / 2,
    transform: [{ translateX: '-50%' }],
    pointerEvents: 'none',
  },
  count: {
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: colours.red,
  },
  festive: { borderWidth: 1, borderColor: colours.white },
  number: { color: colours.white, fontSize: 10, lineHeight: 13 },
});
