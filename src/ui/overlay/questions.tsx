import { useState } from 'react';
import type { ButtonWords, Question } from '@/kit/Actions';
import { linkColor } from '../colours';
import { MessageDialog, type MessageButton } from './MessageDialog';
import { openOnTop } from './openOnTop';
import { latePart } from '../latePart';
import type { DateSettings } from '../pickers/DatePickerModal';

function button(words: ButtonWords, callback: () => void, usualColor?: string): MessageButton {
  const { text, color = usualColor, backgroundColor } = typeof words === 'string' ? { text: words } : words;
  return { text, callback, style: color ? { color } : undefined, bgstyle: { backgroundColor } };
}

/** The answer that goes on. */
const goesOn = (words: ButtonWords, callback: () => void) => button(words, callback, linkColor());

interface QuestionDialogProps {
  title?: string;
  text: string;
  buttons: MessageButton[];
  /** The back key, and a tap beside the question unless it `isFirm`. Without it the user must press a button. */
  onLeave?(): void;
  isFirm?: boolean;
}

function QuestionDialog({ title = '温馨提示', text, buttons, onLeave, isFirm }: QuestionDialogProps) {
  const [visible, setVisible] = useState(true);
  const end = (answer?: () => void) => {
    // A second tap may still arrive while the dialog fades out.
    if (visible) answer?.();
    setVisible(false);
  };
  return (
    <MessageDialog
      visible={visible}
      message={{ title, content: text, buttons }}
      onButton={({ callback }) => end(callback)}
      onClose={onLeave && (() => end(onLeave))}
      closesByKey
      closesBeside={!isFirm}
    />
  );
}

/** Asks the user yes or no. No is also the back key, and a tap beside the question unless it `isFirm`. */
export const askUser = ({ ok = '确定', cancel = '取消', losesOnNo, ...question }: Question, isFirm = false) =>
  openOnTop<boolean>((answer) => {
    const refuse = () => answer(false);
    return (
      <QuestionDialog
        {...question}
        buttons={[button(cancel, refuse), goesOn(ok, () => answer(true))]}
        onLeave={losesOnNo ? undefined : refuse}
        isFirm={isFirm}
      />
    );
  });

/** Tells the user something that he must read. */
export const informUser = ({ ok = '确定', ...message }: Question) =>
  openOnTop<true>((answer) => <QuestionDialog {...message} buttons={[goesOn(ok, () => answer(true))]} />);

const DatePickerModal = latePart('DatePickerModal');

/** Lets the user pick a date, beginning at `now`. The answer is a text, as the picker writes it. */
export const askDate = (now?: Date | string | null, settings?: DateSettings) =>
  openOnTop<string>((answer) => (
    <DatePickerModal ref={(picker) => picker?.open(now, answer, settings, () => answer())} />
  ));
