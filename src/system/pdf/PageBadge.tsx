import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

/** Says which page is in view, for a moment after each change. */
export function PageBadge({ page, numberOfPages }: { page: number; numberOfPages: number }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 500, useNativeDriver: true });
    const showing = Animated.sequence([fade(1), Animated.delay(1500), fade(0)]);
    showing.start();
    return () => showing.stop();
  }, [page, opacity]);
  return (
    <Animated.View style={[styles.badge, { opacity }]}>
      <Text style={styles.text}>{`${page}/${numberOfPages}`}</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 10,
    left: 10,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.5)',
    pointerEvents: 'none',
  },
  text: { ...text.note, color: colours.white },
});
