import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { colours } from '../colours';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { DialogBox, type DialogButton } from './DialogBox';

interface PromptBoxProps<Button extends DialogButton> {
  title?: string;
  content?: string;
  btns?: Button[];
  onButton(button: Button): void;
  /** Without it there is no close mark. */
  onClose?(): void;
  /** Stands between the text and the buttons. */
  children?: ReactNode;
}

/** The box of a prompt: a text, and any number of coloured buttons below it. */
export const PromptBox = <Button extends DialogButton>({
  title = '提示',
  content,
  btns = [],
  onButton,
  onClose,
  children,
}: PromptBoxProps<Button>) => (
  <DialogBox title={title} titleStyle={styles.title} onCloseMark={onClose} style={styles.box}>
    {content ? <Text style={styles.text}>{content}</Text> : null}
    {children}
    {btns.length > 0 && (
      <View style={styles.buttons}>
        {btns.map((button, index) => (
          <Touch
            key={index}
            delayPressOut={200}
            onPress={() => onButton(button)}
            style={[styles.button, button.bgstyle]}
          >
            <Text numberOfLines={1} style={[styles.buttonText, button.style]}>
              {button.text}
            </Text>
          </Touch>
        ))}
      </View>
    )}
  </DialogBox>
);

const styles = StyleSheet.create({
  box: { width: 0.75 * screenWidth, maxHeight: '80%' },
  title: { fontSize: Size(15) },
  text: { ...text.body, color: colours.label, textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 15, marginTop: 18 },
  button: {
    width: 90,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#2078FE',
  },
  buttonText: { color: '#949FB3', fontSize: Size(15) },
});
