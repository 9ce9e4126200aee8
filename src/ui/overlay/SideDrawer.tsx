import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '../colours';
import { useBackKey } from './useBackKey';
import { usePresence } from './usePresence';

interface SideDrawerProps {
  open: boolean;
  /** The back key. Nothing else closes the drawer by itself: its content has a button for that. */
  onClose(): void;
  width?: number;
  children: ReactNode;
}

/** A panel that slides in from the right over its screen. It keeps what was filled in while it is out of sight. */
export function SideDrawer({ open, onClose, width = 0.8 * screenWidth, children }: SideDrawerProps) {
  const { present, shown } = usePresence(open, 250, null);
  useBackKey(open, onClose);
  const translateX = shown.interpolate({ inputRange: [0, 1], outputRange: [width, 0] });
  return (
    <View style={[styles.layer, !open && styles.leaving, !present && styles.hidden]}>
      <Animated.View style={[styles.dimmed, { opacity: shown }]} />
      <Animated.View style={[styles.panel, { width, transform: [{ translateX }] }]}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1, alignItems: 'flex-end', overflow: 'hidden' },
  leaving: { pointerEvents: 'none' },
  hidden: { display: 'none' },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.2)' },
  panel: { flex: 1, backgroundColor: colours.white },
});
