/*
 * Draws a picture, a fixed sentence and the code on a line of its own, all within one touch area
 * that calls `onRetry`; an empty code leaves that line blank.
 */
import { StyleSheet, Text } from 'react-native';
import { screenHeight } from '@/base/constStr';
import { ErrImage } from '@/ui/LoadingViews';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** Stands in place of a page that did not load. A tap anywhere tries again. */
export const LoadFailure = ({ code, onRetry }: { code: string; onRetry(): void }) => (
  <Touch onPress={onRetry} style={styles.area}>
    <ErrImage />
    <Text style={styles.text}>{`加载失败,网络或服务器错误!\n${code}`}</Text>
    <Text style={styles.hint}>点击页面重试</Text>
  </Touch>
);

/**
 * `minHeight` keeps the area large where the parent gives `flex: 1` no height: 600 on a screen 800
 * high.
 */
const styles = StyleSheet.create({
  area: {
    flex: 1,
    minHeight: 0.75 * screenHeight,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
  },
  text: { ...text.label, marginTop: 12, fontWeight: 'bold', textAlign: 'center' },
  hint: { ...text.note, marginTop: 8 },
});
