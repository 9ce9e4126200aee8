import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LinkContext } from '@/base/nav/link';
import { isAdmitted } from '@/base/nav/loginGuard';
import { colours, linkColor } from './colours';
import { EvenText } from './EvenText';
import { Picture } from './pictures/Picture';
import { FootButton } from './press/FootButton';
import { Touch } from './press/Touch';
import { text } from './text';

interface RetryViewProps {
  text?: string;
  /** What it gives tells when the try is over. */
  onRetry(): unknown;
}

/** A login that has ended would fail every try: the user gets a new one first. */
function useRetry(onRetry: () => unknown) {
  const link = useContext(LinkContext);
  const retry = () => void onRetry();
  return async () => {
    if (!(await isAdmitted(link, retry))) return;
    await onRetry();
    await isAdmitted(link, retry);
  };
}

/** A failed load: what went wrong, and a way to try again. */
export const RetryView = ({ text = '数据获取失败', onRetry }: RetryViewProps) => (
  <View style={styles.area}>
    <Picture name="nodata" size={100} style={styles.picture} />
    <EvenText style={styles.text}>{text}</EvenText>
    <FootButton text="点击刷新" onPress={useRetry(onRetry)} style={styles.button} />
  </View>
);

/** The same above what is still shown. */
export const RetryBar = ({ text, onRetry }: RetryViewProps) => (
  <Touch onPress={useRetry(onRetry)} style={styles.bar}>
    <Text numberOfLines={2} style={styles.reason}>
      {text}
    </Text>
    <Text style={[styles.again, { color: linkColor() }]}>点击刷新</Text>
  </Touch>
);

const styles = StyleSheet.create({
  area: { flex: 1, gap: 16, alignItems: 'center', justifyContent: 'center', padding: 24 },
  // Gives way where there is little room, such as on a card.
  picture: { flexShrink: 1, minHeight: 0 },
  text: { ...text.body, color: '#999', textAlign: 'center' },
  button: { flexGrow: 0, minWidth: 140 },
  again: text.body,
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minHeight: 40,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: colours.white,
  },
  reason: { ...text.label, flexShrink: 1 },
});
