import { useState } from 'react';
import type { TextInputProps } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { Toast } from '@/ui/Toast';
import { codesIn } from './codes';
import { pauseInCode } from './ScannerText';

/** Nobody types so many letters and digits in one go. */
const shortest = 10;

const notHere = '这里不能扫码，请先回到扫码页面';

/** For what is scanned in a window or on a page that takes no codes. */
export function refuseCodes() {
  PluginList.speak(notHere);
  Toast.show(notHere);
}

/** What `next` has more than `before`, wherever it was typed; undefined where it is no longer text. */
function addedTo(before: string, next: string) {
  let start = 0;
  while (start < before.length && before[start] === next[start]) start += 1;
  const isLonger = next.length > before.length && next.endsWith(before.slice(start));
  return isLonger ? next.slice(start, next.length - before.length + start) : undefined;
}

/** The characters that came in one go, and what stood in the field before them. */
class QuickRun {
  before = '';
  typed = '';
  private heard = '';
  private at = 0;

  /** `value` is what the owner of the field has made of its last text: he may not take every character. */
  add(next: string, value: string) {
    const now = Date.now();
    if (now - this.at > pauseInCode) {
      this.before = this.heard = value;
      this.typed = '';
    }
    this.at = now;
    // What was selected gives way to the first character, and one that was not taken leaves the field empty.
    this.typed += addedTo(this.heard, next) ?? addedTo(value, next) ?? next;
    this.heard = next;
  }

  /** Gives the code that an Enter right behind it has ended, if it was one, and begins anew. */
  end(takes: (text: string) => boolean) {
    const isInTime = Date.now() - this.at <= pauseInCode;
    // Behind the Enter of a scan comes nothing; a pasted text may begin with a code.
    const [code = '', ...more] = isInTime ? codesIn(this.typed) : [];
    const isScan = !more.length && /^[a-z\d]+$/i.test(code);
    const isCode = isScan && (code.length >= shortest || !takes(this.before + code));
    this.at = 0;
    this.typed = '';
    return isCode ? code : undefined;
  }
}

interface GuardedField {
  value: string;
  /** Gives the field its text back. */
  restore(text: string): void;
  /** Gets the code; without it the user is told to go back to where codes are taken. */
  onCode?(code: string): void;
  /** An Enter that ended no code. */
  onEnter?(): void;
  /** Whether a text may stand there. What no user could mean is a code, however short it is. */
  takes?(text: string): boolean;
}

const takesAll = () => true;

/**
 * For a field beside a scanner, which types into whatever has the focus: what was scanned is taken out of the field
 * again, and handed on as a code.
 *
 *     <TextInput value={note} onChangeText={setNote} {...useCodeGuard({ value: note, restore: setNote })} />
 */
export function useCodeGuard(field: GuardedField): Pick<TextInputProps, 'onChange' | 'onSubmitEditing'> {
  const { value, restore, onCode = refuseCodes, onEnter, takes = takesAll } = field;
  const [run] = useState(() => new QuickRun());
  const end = () => {
    const { before } = run;
    const code = run.end(takes);
    if (!code) return onEnter?.();
    // The owner is still to hear of the text with the code in it.
    queueMicrotask(() => restore(before));
    onCode(code);
  };
  return {
    onChange: ({ nativeEvent }) => {
      run.add(nativeEvent.text, value);
      // Where a field has several lines, an Enter is a character of its text.
      if (run.typed.includes('\n')) end();
    },
    onSubmitEditing: end,
  };
}
