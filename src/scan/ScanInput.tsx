import { createRef } from 'react';
import { Keyboard, StyleSheet, type StyleProp, type TextInput, type TextStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { InTopLayer } from '@/ui/overlay/InTopLayer';
import { afterOpening, focusedField, focusField, keepFocus } from './field';
import { ScanField } from './ScanField';
import { ScannerText } from './ScannerText';

export interface ScanInputProps {
  style?: StyleProp<TextStyle>;
  placeholder?: string;
  /** What has been typed of a code that is not complete yet. */
  onChangeText?(text: string): void;
  /** One or more codes, each with a line break behind it. The line has emptied itself. */
  onEnterPress?(codes: string): void;
}

/** How soon the line asks again, while the user types elsewhere. */
const patience = 500;

/**
 * The line that takes codes from a hardware scanner, which types them, and from whoever types or pastes them. While its
 * page is in front the focus is here, unless the user types elsewhere; what is scanned while a dialog is open arrives
 * too. The screen's keyboard opens only when the user touches the line.
 */
export class ScanInput extends Holder<ScanInputProps, { byHand: boolean }> {
  override state = { byHand: false };
  private readonly typed = new ScannerText();
  private readonly line = createRef<TextInput>();
  /** A dialog gets the keys that are pressed while it is open: there this field stands in for the line. */
  private overDialog: TextInput | null = null;
  private wanted = true;
  private asking?: ReturnType<typeof setTimeout>;

  protected override opened() {
    this.endsWith(this.link.on('focus', this.moved));
    this.endsWith(this.link.on('blur', this.moved));
    const keyboard = Keyboard.addListener('keyboardDidHide', this.typedEnough);
    this.endsWith(() => keyboard.remove());
    this.endsWith(keepFocus(this.isFocused));
    this.endsWith(() => clearTimeout(this.asking));
    this.askForFocus();
  }

  /** Takes the focus, and keeps it from now on. */
  focus = () => {
    this.wanted = true;
    if (this.link.isFocused() && this.field && !this.isFocused()) focusField(this.field);
  };

  /** The same, but whoever types elsewhere may finish first. */
  getFocus = () => {
    this.wanted = true;
    this.askForFocus();
  };

  /** Gives the focus up until it is asked for again. */
  blur = () => {
    this.wanted = false;
    this.release();
  };

  isFocused = () => Boolean(this.field) && focusedField() === this.field;

  setText = (text: string) => this.show(() => this.typed.set(text));

  clear = () => this.show(() => this.typed.clear());

  /** Takes a code that came another way, or what has been typed so far, as if a scanner had ended it. */
  enter = (code = this.typed.text) => {
    if (code === this.typed.text) this.clear();
    if (code) this.props.onEnterPress?.(`${code}\n`);
  };

  private get field() {
    return this.overDialog ?? this.line.current;
  }

  private askForFocus = () => {
    clearTimeout(this.asking);
    if (!this.wanted || !this.link.isFocused()) return;
    const typedIn = focusedField();
    const isElsewhere = typedIn && typedIn !== this.line.current && typedIn !== this.overDialog;
    if (isElsewhere) this.askLater(patience);
    else this.focus();
  };

  private askLater(delay = 0) {
    clearTimeout(this.asking);
    this.asking = setTimeout(this.askForFocus, delay);
  }

  private release() {
    clearTimeout(this.asking);
    this.typed.cut();
    this.overDialog?.blur();
    this.line.current?.blur();
  }

  /** The page came to the front or was covered. */
  private moved = () => {
    this.redraw();
    if (this.link.isFocused()) this.askForFocus();
    else this.release();
  };

  /** The user closed the keyboard, whichever field he typed in. */
  private typedEnough = () => {
    this.setState({ byHand: false });
    if (this.wanted) this.focus();
  };

  private coveredBy = (field: TextInput | null) => {
    this.overDialog = field;
    if (field) afterOpening(this.askForFocus);
    else this.askLater();
  };

  private lostFocus = () => {
    this.setState({ byHand: false });
    this.askLater();
  };

  private typedIn = (whole: string) => {
    let codes = '';
    this.show(() => (codes = this.typed.type(whole)));
    if (codes) this.props.onEnterPress?.(codes);
  };

  private show(change: () => void) {
    const { text } = this.typed;
    change();
    if (this.typed.text !== text) this.props.onChangeText?.(this.typed.text);
  }

  override render() {
    const { style, placeholder = '请扫描条码...' } = this.props;
    const field = { typed: this.typed, onChangeText: this.typedIn, onBlur: this.lostFocus };
    return (
      <>
        <ScanField
          {...field}
          ref={this.line}
          byHand={this.state.byHand}
          onTouchStart={() => this.setState({ byHand: true })}
          placeholder={placeholder}
          placeholderTextColor={colours.hint}
          style={[styles.line, style]}
        />
        {this.link.isFocused() && (
          <InTopLayer>
            <ScanField {...field} ref={this.coveredBy} aria-hidden caretHidden style={styles.unseen} />
          </InTopLayer>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  line: {
    flex: 1,
    minWidth: 0,
    height: 40,
    paddingVertical: 10,
    paddingHorizontal: 0,
    color: colours.ink,
    fontSize: Size(14),
    lineHeight: 20,
    textAlignVertical: 'top',
  },
  unseen: { position: 'absolute', top: 0, left: 0, width: 1, height: 1, padding: 0, opacity: 0 },
});
