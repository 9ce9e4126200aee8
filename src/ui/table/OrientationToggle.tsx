import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { getOrientation, turnTo, type Orientation } from '@/base/platform/orientation';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { Touch } from '../press/Touch';
import { bottomInset } from '../WindowInsets';

export interface OrientationToggleProps {
  onOrienPress?(orientation: Orientation): void;
  /** Adds a button that saves what is shown as a picture. */
  showSavePic?: boolean;
  onSavePress?(): void;
  /** The caller's own button, above the one that turns the screen. */
  renderBottomMenuView?(style: StyleProp<ViewStyle>): ReactNode;
  OrientationIconStyle?: StyleProp<ViewStyle>;
}

/** The floating button that turns the screen, whatever way the phone is held. */
export function OrientationToggle({
  onOrienPress,
  showSavePic,
  onSavePress,
  renderBottomMenuView,
  OrientationIconStyle,
}: OrientationToggleProps) {
  const place = { bottom: 20 + bottomInset() };
  const turn = async () => {
    const next = (await getOrientation()) === 'PORTRAIT' ? 'LANDSCAPE' : 'PORTRAIT';
    await turnTo(next);
    onOrienPress?.(next);
  };
  const turnButton = (style: StyleProp<ViewStyle>) => (
    <Touch
      aria-label="旋转屏幕"
      hitSlop={{ left: 8, right: 8, bottom: 8 }}
      delayPressOut={500}
      onPressOut={() => void turn()}
      style={style}
    >
      <IconFont name="xuanzhuan" color={colours.white} size={18} />
    </Touch>
  );
  if (showSavePic) {
    return (
      <View style={[styles.place, place, styles.group]}>
        {turnButton(styles.button)}
        <View style={styles.divider} />
        <Touch
          aria-label="保存图片"
          hitSlop={{ left: 8, right: 8, bottom: 8 }}
          onPress={() => onSavePress?.()}
          style={styles.button}
        >
          <IconFont name="jietu" color={colours.white} size={18} />
        </Touch>
      </View>
    );
  }
  const look = [styles.button, styles.round, OrientationIconStyle];
  return (
    <View style={[styles.place, place]}>
      {renderBottomMenuView?.(look)}
      {turnButton(look)}
    </View>
  );
}

const blue = 'rgba(88,160,255,0.6)';

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: 20,
    alignItems: 'center',
    gap: 8,
  },
  group: { gap: 0, height: 65, borderRadius: 5, backgroundColor: blue },
  divider: { width: 26, height: 1, backgroundColor: '#e8e8e8' },
  button: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  round: { borderRadius: 15, backgroundColor: blue },
});
