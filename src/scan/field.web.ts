import type { TextInput, TextInputProps } from 'react-native';

export const holdingOn = 0;

export const focusedField = (): unknown => {
  const active = document.activeElement;
  return active?.matches('input:not([type=checkbox]), textarea, iframe') ? active : null;
};

export function focusField(field: TextInput) {
  const node = field as unknown as HTMLTextAreaElement;
  // The browser must not scroll to a page that is still coming in.
  node.focus({ preventScroll: true });
  // A browser puts the caret before what is there already.
  node.setSelectionRange(node.value.length, node.value.length);
}

/** A button that is clicked takes the focus in a browser, and a scanner's next Enter would press it again. */
export function keepFocus(isFocused: () => boolean) {
  const clicked = (event: MouseEvent) => {
    const isField = (event.target as Element).closest('input, textarea, select');
    if (isFocused() && !isField) event.preventDefault();
  };
  document.addEventListener('mousedown', clicked, true);
  return () => document.removeEventListener('mousedown', clicked, true);
}

export const afterOpening = (act: () => void) => act();

export const keyboardFor = (byHand: boolean): TextInputProps => ({ inputMode: byHand ? 'text' : 'none' });
