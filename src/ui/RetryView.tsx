import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LinkContext } from '@/base/nav/link';
import { afterLogin, isAdmitted } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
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
  /** The way on lies beside it, such as a line for the next code: it leads nowhere else. */
  stays?: boolean;
}

/** Without a login, or once it has ended, every try would fail: the user gets one first. */
function useRetry(onRetry: () => unknown, reason = '') {
  const link = useContext(LinkContext);
  const retry = () => void onRetry();
  return async () => {
    if (reason.includes('登录')) return afterLogin(retry);
    if (!(await isAdmitted(link, retry))) return;
    await onRetry();
    await isAdmitted(link, retry);
  };
}

/** No other try would find it. */
const isGone = (reason: string) => /不存在|已被?删除/.test(reason);

/** A failed load: what went wrong, and a way to try again, or back. */
export function RetryView({ text = '数据获取失败', onRetry, stays }: RetryViewProps) {
  const link = useContext(LinkContext);
  const retry = useRetry(onRetry, text);
  const leave = () => {
    if (!link.pressBack()) nav.back();
  };
  return (
    <View style={styles.area}>
      <Picture name="nodata" size={100} style={styles.picture} />
      <EvenText style={styles.text}>{text}</EvenText>
      <FootButton
        {...(isGone(text) && !stays
          ? { text: '返回', onPress: leave }
          : { text: '点击刷新', onPress: retry })}
        style={styles.button}
      />
    </View>
  );
}

/** The same above what is still shown. */
export const RetryBar = ({ text, onRetry }: Omit<RetryViewProps, 'stays'>) => (
  <Touch onPress={useRetry(onRetry, text)} style={styles.bar}>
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
