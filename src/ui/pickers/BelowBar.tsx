import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { isIOS, navheight, navTop } from '@/base/constStr';
import { OverlayModal } from '../overlay/OverlayModal';

interface BelowBarProps {
  visible: boolean;
  /** The back key. */
  onClose(): void;
  /** A tap beside the content. */
  onTapBeside?(): void;
  /** How dark the page below becomes, from 0 to 1. */
  dim: number;
  /** Places the layer, and may give it another colour. */
  style?: StyleProp<ViewStyle>;
  overlayStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A layer over a page that leaves its top bar free: the button there opens and closes it. */
export function BelowBar({
  visible,
  onClose,
  onTapBeside,
  dim,
  style,
  overlayStyle,
  children,
}: BelowBarProps) {
  const { width, height } = useWindowDimensions();
  const top = isIOS && width > height ? navheight - navTop : navheight;
  // The place stays when nothing shows, the colour must not.
  const { backgroundColor = `rgba(0,0,0,${dim})`, ...place } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={[styles.layer, { top }, place]}>
      <OverlayModal
        coverScreen={false}
        visible={visible}
        onClose={onTapBeside}
        onRequestClose={onClose}
        overlayStyle={[{ backgroundColor }, overlayStyle]}
      >
        {children}
      </OverlayModal>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', right: 0, bottom: 0, left: 0, zIndex: 1, pointerEvents: 'box-none' },
});
