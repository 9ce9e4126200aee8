import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  Keyboard,
  Platform,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type DimensionValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { StatusBarHeight } from '@/base/constStr';
import { takeTap } from '@/base/taps';
import { colours } from '../colours';
import { SideInsets } from '../WindowInsets';
import { InLayer } from './InLayer';
import { placeBeside, type Rect } from './place';
import { useBackKey } from './useBackKey';
import { usePresence } from './usePresence';

interface AnchoredPopupProps {
  /** What the pop-up opens beside, in the window. Without it the pop-up is closed. */
  anchor?: Rect;
  /** How high it may become. */
  height: number;
  /**
   * Its look and its width. It opens at the left edge of the anchor, moved by `marginLeft`; `left`, `right` and
   * `top` count from the edges of the room for it instead.
   */
  style?: StyleProp<ViewStyle>;
  onClose(): void;
  children?: ReactNode;
}

/** Closes the pop-up that a component is drawn in. */
export const ClosePopupContext = createContext(() => {});

/** A panel beside what opened it, in the same layer. A tap beside it and the back key close it. */
export function AnchoredPopup({ anchor, children, ...popup }: AnchoredPopupProps) {
  const { present, shown, content } = usePresence(Boolean(anchor), 120, { anchor, children });
  if (!present || !content.anchor) return null;
  return (
    <Panel {...popup} open={Boolean(anchor)} shown={shown} anchor={content.anchor}>
      {content.children}
    </Panel>
  );
}

interface PanelProps extends AnchoredPopupProps {
  anchor: Rect;
  open: boolean;
  shown: Animated.Value;
}

function Panel({ anchor, open, shown, height, style, onClose, children }: PanelProps) {
  useBackKey(open, onClose);
  const { place, look } = placeOf(anchor, useRoom(), height, style);
  return (
    <InLayer close={onClose}>
      <ClosePopupContext value={onClose}>
        <Animated.View style={[styles.layer, !open && styles.leaving, { opacity: shown }]}>
          <Pressable
            style={StyleSheet.absoluteFill}
            onPress={(event) => takeTap(event.nativeEvent) && onClose()}
            aria-label="关闭"
          />
          <View style={[styles.place, place]}>
            <View style={[styles.panel, look]}>{children}</View>
          </View>
        </Animated.View>
      </ClosePopupContext>
    </InLayer>
  );
}

/** The part of the window that neither the status bar nor the keyboard nor the phone's keys cover. */
function useRoom(): Rect {
  const { width, height } = useWindowDimensions();
  const { paddingLeft: left, paddingRight } = useContext(SideInsets);
  const [keyboardTop, setKeyboardTop] = useState(Infinity);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', (event) => setKeyboardTop(event.endCoordinates.screenY)),
      Keyboard.addListener('keyboardDidHide', () => setKeyboardTop(Infinity)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return {
    left,
    top: StatusBarHeight,
    width: width - left - paddingRight,
    height: Math.min(height, keyboardTop) - StatusBarHeight,
  };
}

const units = (value: DimensionValue | undefined, whole: number) =>
  typeof value === 'string' ? (parseFloat(value) / 100) * whole : (value as number | undefined);

function placeOf(anchor: Rect, room: Rect, height: number, style: StyleProp<ViewStyle>) {
  const {
    left,
    right,
    top,
    marginLeft,
    marginTop: _,
    width: wanted,
    ...look
  } = StyleSheet.flatten(style) ?? {};
  const [fromLeft, fromRight] = [units(left, room.width), units(right, room.width)];
  const width =
    units(wanted, room.width) ??
    (fromLeft !== undefined && fromRight !== undefined ? room.width - fromLeft - fromRight : 200);
  const place = placeBeside(anchor, room, {
    width,
    height,
    left:
      fromLeft !== undefined
        ? room.left + fromLeft
        : fromRight !== undefined
          ? room.left + room.width - fromRight - width
          : anchor.left + (units(marginLeft, room.width) ?? 0),
    top: units(top, room.height),
  });
  return { place, look };
}

const bordered = { borderWidth: StyleSheet.hairlineWidth, borderColor: colours.outline };

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1 },
  leaving: { pointerEvents: 'none' },
  place: { position: 'absolute', pointerEvents: 'box-none' },
  panel: {
    flexShrink: 1,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colours.white,
    boxShadow: '0 2px 14px rgba(40, 49, 78, 0.22)',
    // Android 8 draws no such shadows.
    ...(Platform.OS === 'android' && Number(Platform.Version) < 28 && bordered),
  },
});
