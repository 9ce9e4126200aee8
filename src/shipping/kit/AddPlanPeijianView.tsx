import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { FittingResult } from '../records';

interface AddPlanPeijianViewProps {
  peijianInfo?: Partial<FittingResult>;
  onPress?(): void;
}

/** The fittings that travel with a plan, floating over the list. The user can push it out of the way. */
export const AddPlanPeijianView = ({ peijianInfo = {}, onPress }: AddPlanPeijianViewProps) => (
  <Floating>
    <Touch aria-label="配件" onPress={() => onPress?.()} style={styles.panel}>
      <Text style={styles.head}>配件</Text>
      <LinearGradient colors={['#FFDC9B', '#FFF1D8']} style={styles.body}>
        <Text style={text.note}>类别</Text>
        <Text style={styles.count}>{peijianInfo.totalClass || 0}</Text>
        <View style={styles.rule} />
        <Text style={text.note}>数量</Text>
        <Text style={styles.count}>{peijianInfo.totalNum || 0}</Text>
        <IconFont name="icontianjia01" size={20} color={brown} />
      </LinearGradient>
    </Touch>
  </Floating>
);

const between = (value: number, low: number, high: number) => Math.min(Math.max(value, low), high);

/** Stays where a finger leaves it, within the area that it floats over. */
function Floating({ children }: { children: ReactNode }) {
  const [{ shown, fingers, measured }] = useState(() => {
    const shown = new Animated.ValueXY();
    const area = { width: 0, height: 0 };
    const panel = { x: 0, y: 0, width: 0, height: 0 };
    let from = { x: 0, y: 0 };
    let at = from;
    const fingers = PanResponder.create({
      // A tap is for what floats.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > 5,
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.hypot(dx, dy) > 5,
      onPanResponderGrant: () => void (from = at),
      onPanResponderMove: (_, { dx, dy }) => {
        at = {
          x: between(from.x + dx, -panel.x, area.width - panel.width - panel.x),
          y: between(from.y + dy, -panel.y, area.height - panel.height - panel.y),
        };
        shown.setValue(at);
      },
    });
    return { shown, fingers, measured: { area, panel } };
  });
  return (
    <View
      style={styles.area}
      onLayout={({ nativeEvent }) => void Object.assign(measured.area, nativeEvent.layout)}
    >
      <Animated.View
        {...fingers.panHandlers}
        onLayout={({ nativeEvent }) => void Object.assign(measured.panel, nativeEvent.layout)}
        style={[styles.floating, { transform: shown.getTranslateTransform() }]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const brown = '#352300';

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  floating: {
    position: 'absolute',
    right: 0,
    bottom: 24,
    touchAction: 'none',
    userSelect: 'none',
  } as ViewStyle,
  panel: { width: 52, borderTopLeftRadius: 8, borderBottomLeftRadius: 8, overflow: 'hidden' },
  head: {
    ...text.note,
    paddingVertical: 4,
    color: '#FFDC9B',
    textAlign: 'center',
    backgroundColor: brown,
  },
  body: { alignItems: 'center', gap: 2, paddingVertical: 8 },
  count: { ...text.value, color: brown, fontWeight: 'bold' },
  rule: { width: 28, height: StyleSheet.hairlineWidth, marginVertical: 3, backgroundColor: brown },
});
