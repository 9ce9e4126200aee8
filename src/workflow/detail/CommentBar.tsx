import type { Ref } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

interface CommentBarProps {
  /** The input, which keeps its text until it is cleared. */
  ref?: Ref<TextInput>;
  onChangeText(comment: string): void;
  onSend(): void;
}

/** The bar at the foot of a detail in which the user comments on it. */
export const CommentBar = ({ ref, onChangeText, onSend }: CommentBarProps) => (
  <View style={[styles.bar, basestyle.bottomPadding]}>
    <TextInput
      ref={ref}
      multiline
      onChangeText={onChangeText}
      placeholder="输入评论内容.."
      placeholderTextColor="#A6ADC3"
      underlineColorAndroid="transparent"
      style={styles.input}
    />
    <Touch onPressOut={onSend} delayPressOut={500} style={[styles.button, { backgroundColor: AppColor }]}>
      <IconFont name="news" size={Size(16)} color="#fff" />
      <Text style={styles.text}>评论</Text>
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 10,
    paddingTop: 8,
    paddingHorizontal: 12,
    backgroundColor: '#fff',
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    maxHeight: 80,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 6,
    backgroundColor: '#F5F6FA',
    color: '#333',
    fontSize: Size(14),
    lineHeight: Size(19),
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 40,
    paddingHorizontal: 14,
    borderRadius: 6,
  },
  text: { color: '#fff', fontSize: Size(14) },
});
