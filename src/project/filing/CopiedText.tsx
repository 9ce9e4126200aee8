import * as Clipboard from 'expo-clipboard';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { PressText } from '@/ui/press/PressText';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';

const copy = async (value: string) => {
  // A browser gives the clipboard only to those whom its user trusts.
  const isCopied = await Clipboard.setStringAsync(value).catch(() => false);
  Toast.show(isCopied ? '复制成功!' : '复制失败');
};

/** A value that the user needs elsewhere. */
const CopiedText = ({ value }: { value: string }) => (
  <View style={styles.line}>
    <Text style={[text.value, styles.value]}>{value}</Text>
    <PressText style={styles.copy} onPress={() => void copy(value)}>
      复制
    </PressText>
  </View>
);

/** The value with its button, or nothing. */
export const copiedOr = (value?: string) => (value ? <CopiedText value={value} /> : '');

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexShrink: 1, gap: 6 },
  value: { flexShrink: 1 },
  copy: { ...text.value, color: colours.link },
});
