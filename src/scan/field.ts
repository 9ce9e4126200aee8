import { TextInput, type TextInputProps } from 'react-native';
import { isIOS } from '@/base/constStr';

/**
 * How long a phone may hold on to text that the app has taken out of a field, in milliseconds: it does not change a
 * field while newer characters are on their way from it.
 */
export const holdingOn = 100;

/** The text field that has the focus, of the whole app. */
export const focusedField = (): unknown => TextInput.State.currentlyFocusedInput();

export const focusField = (field: TextInput) => field.focus();

/** Nothing but another field takes the focus from one on a phone. */
export const keepFocus = (_isFocused: () => boolean) => () => {};

/** Runs once a dialog that has just opened had the time to give the focus to a field of its own. */
export const afterOpening = (act: () => void) => void setTimeout(act, 100);

/**
 * The screen's keyboard shows only to who wants to type. Until then the field passes for a password's: a Chinese
 * keyboard would make words of what a scanner types.
 */
export const keyboardFor = (byHand: boolean): TextInputProps => ({
  showSoftInputOnFocus: byHand,
  keyboardType: isIOS ? 'ascii-capable' : byHand ? 'default' : 'visible-password',
});
