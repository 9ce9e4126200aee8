import { useRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { colours, linkColor } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface CommentBoxProps {
  value: string;
  onChangeText(comment: string): void;
  onSend(): void;
  onClose(): void;
}

/** Takes the place of a bar while the user writes a comment. It closes when he turns to something else. */
export function CommentBox({ onSend, onClose, ...input }: CommentBoxProps) {
  /** The finger is on a button: the input loses the focus to it, and the tap is still to come. */
  const isPressed = useRef(false);
  const press = {
    onPressIn: () => void (isPressed.current = true),
    onPressOut: () => void (isPressed.current = false),
  };
  return (
    <FootBar
      above={
        <View style={styles.head}>
          <Touch {...press} hitSlop={10} onPress={onClose}>
            <Text style={text.label}>取消</Text>
          </Touch>
          <Text style={text.heading}>写评论</Text>
          <Touch {...press} hitSlop={10} onPress={onSend}>
            <Text style={[text.body, { color: linkColor() }]}>发送</Text>
          </Touch>
        </View>
      }
    >
      <TextInput
        {...input}
        autoFocus
        multiline
        maxLength={250}
        onBlur={() => !isPressed.current && onClose()}
        placeholder="请输入您的评论"
        placeholderTextColor={colours.hint}
        underlineColorAndroid="transparent"
        style={styles.input}
      />
    </FootBar>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  input: {
    ...text.input,
    flex: 1,
    minWidth: 0,
    height: 90,
    padding: 10,
    borderRadius: 6,
    backgroundColor: colours.tint,
    textAlignVertical: 'top',
  },
});
