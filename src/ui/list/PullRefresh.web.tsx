import { cloneElement, useEffect, useRef, useState, type ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '../colours';
import { followPull } from './followPull';
import type { PullRefreshProps } from './PullRefresh';

/** How far the sign comes down, and the pull from which letting go counts. */
const rest = 64;
const size = 36;

/** The browser has no control of its own for this. The scroll view hands itself in as the child. */
export function PullRefresh({ refreshing, onRefresh, style, children }: PullRefreshProps) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const latest = useRef({ refreshing, onRefresh });
  useEffect(() => {
    latest.current = { refreshing, onRefresh };
  });
  useEffect(
    () =>
      followPull(frame.current as unknown as HTMLElement, {
        canStart: () => !latest.current.refreshing,
        moved: (distance) => setPulled(Math.min(distance / 2, 1.25 * rest)),
        ended: (distance) => {
          setPulled(0);
          if (distance / 2 >= rest) latest.current.onRefresh?.();
        },
      }),
    [],
  );
  const lowered = refreshing ? rest : pulled;
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {cloneElement(children as ReactElement<{ style: StyleProp<ViewStyle> }>, {
        style: [style, styles.within],
      })}
      <View
        aria-hidden={!lowered}
        style={[
          styles.sign,
          !pulled && styles.gliding,
          { opacity: Math.min(1, lowered / rest), transform: [{ translateY: lowered - size }] },
        ]}
      >
        <ActivityIndicator
          size="small"
          color={AppColor}
          animating={lowered >= rest}
          hidesWhenStopped={false}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', padding: 0 },
  // What places the scroll view already places the frame around it.
  within: {
    position: 'relative',
    inset: 'auto',
    margin: 0,
    borderWidth: 0,
    overscrollBehavior: 'contain',
  } as ViewStyle,
  sign: {
    position: 'absolute',
    top: -8,
    alignSelf: 'center',
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: colours.white,
    boxShadow: '0 1px 6px rgba(40, 49, 78, 0.3)',
    pointerEvents: 'none',
  },
  gliding: { transitionProperty: 'transform, opacity', transitionDuration: '200ms' } as unknown as ViewStyle,
});
