import type { Ref } from 'react';
import { StyleSheet, Text, TextInput } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface CommentBarProps {
  /** The input, which keeps its text until it is cleared. */
  ref?: Ref<TextInput>;
  onChangeText(comment: string): void;
  onSend(): void;
}

/** The bar at the foot of a detail in which the user comments on it. */
export const CommentBar = ({ ref, onChangeText, onSend }: CommentBarProps) => (
  <FootBar style={styles.bar}>
    <TextInput
      ref={ref}
      multiline
      onChangeText={onChangeText}
      placeholder="输入评论内容.."
      placeholderTextColor={colours.hint}
      underlineColorAndroid="transparent"
      style={[text.body, styles.input]}
    />
    <Touch onPressOut={onSend} delayPressOut={500} style={[styles.button, { backgroundColor: AppColor }]}>
      <IconFont name="news" size={Size(16)} color={colours.white} />
      <Text style={[text.body, styles.text]}>评论</Text>
    </Touch>
  </FootBar>
);

const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end' },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    maxHeight: 80,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 6,
    backgroundColor: colours.tint,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 40,
    paddingHorizontal: 14,
    borderRadius: 6,
  },
  text: { color: colours.white },
});
