/*
 * Lays out the box that dialogs share: an optional title, a body that scrolls, buttons and an
 * optional close mark. It holds no state and closes nothing itself. A tapped button is handed
 * whole to `onButton`, and the owner decides there whether to close and whether to run the
 * button's `callback`. The owner also provides the layer around the box and limits its size
 * through `style`.
 */
import type { ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  Text,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '../colours';
import { EvenText } from '../EvenText';
import { IconFont } from '../IconFont';
import { Touch } from '../press/Touch';
import { text } from '../text';

export interface DialogButton {
  text: string;
  /**
   * The box doesn't call this. It runs only if the owner's `onButton` does so, as in
   * `OrderNoInputModal`.
   */
  callback?(): void;
  /** The text. */
  style?: StyleProp<TextStyle>;
  /** The area of the button. */
  bgstyle?: StyleProp<ViewStyle>;
}

/**
 * The type parameter lets an owner put fields of its own on its buttons and get them back, typed,
 * in `onButton`.
 */
interface DialogBoxProps<Button extends DialogButton> {
  title?: string;
  titleLines?: number;
  titleStyle?: StyleProp<TextStyle>;
  /** Side by side; more than two stand below each other. */
  buttons?: Button[];
  /**
   * Applies to all buttons; a button's own `style` comes after it and wins, for example to colour
   * just the confirming one.
   */
  buttonTextStyle?: StyleProp<TextStyle>;
  buttonRowStyle?: StyleProp<ViewStyle>;
  /**
   * Colours the line above the buttons as well as those between them.
   */
  ruleColor?: ColorValue;
  onButton?(button: Button): void;
  /** How long a tapped button keeps its pressed look before it acts. */
  buttonDelay?: number;
  /** Shows a close mark in the corner. */
  onCloseMark?(): void;
  style?: StyleProp<ViewStyle>;
  /** Scrolls when the box can't grow any more. */
  children?: ReactNode;
}

/** The box of a dialog: a title, anything below it, a row of buttons. */
export const DialogBox = <Button extends DialogButton>({
  title,
  titleLines,
  titleStyle,
  buttons = [],
  buttonTextStyle,
  buttonRowStyle,
  ruleColor = '#ddd',
  onButton,
  buttonDelay,
  onCloseMark,
  style,
  children,
}: DialogBoxProps<Button>) => {
  // Two buttons share the width equally and have an upright line between them. From three on, each
  // takes a full row with a line above it. The first button gets no line of its own in either
  // case, because the row already has one on top.
  const column = buttons.length > 2;
  // The body keeps taps alive while the keyboard is open, so a button or mark inside it reacts to
  // the first tap instead of only hiding the keyboard. The close mark is drawn last and lies over
  // the title and the body.
  return (
    <View style={[styles.box, style]} role="alert">
      {title ? (
        <EvenText numberOfLines={titleLines} style={[styles.title, titleStyle]}>
          {title}
        </EvenText>
      ) : null}
      <ScrollView
        style={styles.body}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
      {buttons.length > 0 && (
        <View style={[styles.buttons, column && styles.column, { borderColor: ruleColor }, buttonRowStyle]}>
          {buttons.map((button, index) => (
            <Touch
              key={index}
              activeOpacity={0.5}
              delayPressOut={buttonDelay}
              onPressOut={() => onButton?.(button)}
              style={[
                styles.button,
                !column && styles.beside,
                index > 0 && (column ? styles.ruleAbove : styles.ruleBefore),
                { borderColor: ruleColor },
                button.bgstyle,
              ]}
            >
              <Text numberOfLines={1} style={[styles.buttonText, buttonTextStyle, button.style]}>
                {button.text}
              </Text>
            </Touch>
          ))}
        </View>
      )}
      {onCloseMark && (
        <Touch onPress={onCloseMark} style={styles.closeMark} aria-label="关闭">
          <IconFont name="guanbi" size={Size(20)} color="#C4CCD8" />
        </Touch>
      )}
    </View>
  );
};

/**
 * The thinnest line that the screen can draw, shared by all the rules so that they look alike.
 */
const hairline = StyleSheet.hairlineWidth;

/**
 * When the owner's height limit is reached, `body` is the part that gives way and scrolls, while
 * the title and the buttons keep their size. In a box with room to spare, `content` grows to fill
 * the body and centres what is in it. The box clips its children, so pressed buttons and their
 * backgrounds follow the round corners.
 */
const styles = StyleSheet.create({
  box: { flexShrink: 1, borderRadius: 12, overflow: 'hidden', backgroundColor: colours.white },
  title: {
    ...text.title,
    flexShrink: 0,
    minHeight: 20,
    marginTop: 18,
    paddingHorizontal: 40,
    color: '#28314E',
    textAlign: 'center',
  },
  body: { flexGrow: 1, flexShrink: 1 },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 14 },
  buttons: { flexDirection: 'row', borderTopWidth: hairline },
  column: { flexDirection: 'column' },
  button: { height: 45, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  beside: { flex: 1 },
  ruleAbove: { borderTopWidth: hairline },
  ruleBefore: { borderLeftWidth: hairline },
  buttonText: { color: colours.ink, fontSize: Size(15) },
  closeMark: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
