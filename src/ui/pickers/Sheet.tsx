import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '../basestyle';
import { colours, linkColor } from '../colours';
import { OverlayModal } from '../overlay/OverlayModal';
import { Touch, type TouchProps } from '../press/Touch';
import { text } from '../text';

interface SheetProps {
  visible: boolean;
  /** A tap beside the sheet, or the back key. */
  onClose(): void;
  /** Its part of the screen's height. */
  share: number;
  /** Lying on its side, a phone leaves a mere share of its height too little to choose from. */
  minHeight?: number;
  children: ReactNode;
}

/** A panel along the lower edge of the screen, however the phone is held. */
export const Sheet = ({ visible, onClose, share, minHeight = 240, children }: SheetProps) => {
  const { height } = useWindowDimensions();
  return (
    <OverlayModal visible={visible} onClose={onClose} animationType="slide" style={styles.layer}>
      <View style={[styles.sheet, basestyle.bottomPadding0, { height: Math.max(height * share, minHeight) }]}>
        {children}
      </View>
    </OverlayModal>
  );
};

interface SheetHeaderProps {
  title?: string;
  icon?: ReactNode;
  left?: ReactNode;
  right?: ReactNode;
  /** White on the colour of the theme. */
  themed?: boolean;
}

export const SheetHeader = ({ title, icon, left, right, themed }: SheetHeaderProps) => (
  <View style={[styles.header, themed && { backgroundColor: AppColor }]}>
    <View style={styles.side}>{left}</View>
    <View style={styles.middle}>
      <Text style={[styles.title, themed && styles.white]} numberOfLines={1}>
        {title}
      </Text>
      {icon}
    </View>
    <View style={[styles.side, styles.right]}>{right}</View>
  </View>
);

export const SheetButton = ({ text, themed, ...touch }: TouchProps & { text: string; themed?: boolean }) => (
  <Touch {...touch} style={styles.button}>
    <Text style={[styles.buttonText, { color: themed ? colours.white : linkColor() }]}>{text}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: colours.white,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  side: { width: 80, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  title: { ...text.heading, flexShrink: 1 },
  white: { color: colours.white },
  button: { height: 40, justifyContent: 'center', paddingHorizontal: 16 },
  buttonText: { fontSize: Size(15) },
});
