import { createContext, useContext, useRef, type ReactNode } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useInFront, useUnderLogin } from '@/base/nav/useInFront';
import { takeTap } from '@/base/taps';
import { SideInsets } from '../WindowInsets';
import { LayerHost } from './LayerHost';
import { ModalWindow } from './ModalWindow';
import { useBackKey } from './useBackKey';
import { usePresence } from './usePresence';

export interface OverlayModalProps {
  visible: boolean;
  /** How the children come and go; the backdrop fades. */
  animationType?: 'fade' | 'slide' | 'none';
  animationDuration?: number;
  /** False keeps the overlay inside the area that it is drawn in, below other windows. */
  coverScreen?: boolean;
  /** A tap on the backdrop, and the back key where `onRequestClose` is not given. */
  onClose?(): void;
  onRequestClose?(): void;
  /** Places the children in the layer. */
  style?: StyleProp<ViewStyle>;
  overlayStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What the back key does in the window that a component stands in. */
export const WindowLeave = createContext<(() => void) | undefined>(undefined);

/** A layer over the whole app with a dimmed backdrop, on which panels and dialogs are built. */
export function OverlayModal({
  visible: isWanted,
  coverScreen = true,
  animationType = 'fade',
  animationDuration = 250,
  onClose,
  onRequestClose = onClose,
  children,
  ...look
}: OverlayModalProps) {
  const visible = !useUnderLogin() && isWanted;
  const sides = useContext(SideInsets);
  const duration = animationType === 'none' ? 0 : animationDuration;
  const { present, shown, content } = usePresence(visible, duration, children);
  if (!present) return null;
  const Window = coverScreen ? OwnWindow : SameWindow;
  return (
    <Window open={visible} onBack={() => onRequestClose?.()}>
      <Layer
        {...look}
        open={visible}
        shown={shown}
        slides={animationType === 'slide'}
        // Its screen keeps clear of the phone's keys by itself.
        sides={coverScreen && sides}
        onClose={onClose}
      >
        <WindowLeave value={onRequestClose}>{content}</WindowLeave>
      </Layer>
    </Window>
  );
}

interface WindowProps {
  open: boolean;
  onBack(): void;
  children: ReactNode;
}

function OwnWindow({ open, onBack, children }: WindowProps) {
  const layer = useRef<LayerHost>(null);
  return (
    <ModalWindow open={open} onBack={() => layer.current?.closePopup() || onBack()}>
      <LayerHost ref={layer} open={open}>
        {children}
      </LayerHost>
    </ModalWindow>
  );
}

function SameWindow({ open, onBack, children }: WindowProps) {
  // A screen opened from here lies above, and the key is its own.
  const isInFront = useInFront();
  useBackKey(open && isInFront, onBack);
  return <View style={styles.inside}>{children}</View>;
}

interface LayerProps extends Pick<OverlayModalProps, 'onClose' | 'style' | 'overlayStyle' | 'children'> {
  open: boolean;
  shown: Animated.Value;
  slides: boolean;
  sides: StyleProp<ViewStyle>;
}

function Layer({ open, shown, slides, sides, onClose, style, overlayStyle, children }: LayerProps) {
  const { height } = useWindowDimensions();
  const way = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <View style={[styles.fill, !open && styles.leaving]}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: shown }]}>
        <Pressable
          // A screen reader would stop there first, and has nothing to read.
          accessible={false}
          tabIndex={-1}
          style={[styles.fill, styles.backdrop, overlayStyle]}
          onPress={(event) => takeTap(event.nativeEvent) && onClose?.()}
        />
      </Animated.View>
      <Animated.View
        style={[styles.over, slides ? { transform: [{ translateY: way }] } : { opacity: shown }]}
      >
        <KeyboardAvoidingView behavior="padding" style={[styles.over, sides]}>
          <View style={[styles.over, style]}>{children}</View>
        </KeyboardAvoidingView>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  inside: { ...StyleSheet.absoluteFill, zIndex: 1 },
  leaving: { pointerEvents: 'none' },
  // A browser gives it the focus of a dialog that opens by itself, and would frame the whole window.
  backdrop: { outlineWidth: 0, outlineStyle: 'solid', backgroundColor: 'rgba(0,0,0,0.5)' },
  over: { flex: 1, pointerEvents: 'box-none' },
});
