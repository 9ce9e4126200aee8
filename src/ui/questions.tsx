import { useState } from 'react';
import { AppColor } from '@/base/theme';
import type { ButtonWords, Question } from '@/kit/Actions';
import { MessageDialog, type MessageButton } from './overlay/MessageDialog';
import { openOnTop } from './overlay/openOnTop';
import { DatePickerModal, type DateSettings } from './pickers/DatePickerModal';

function button(words: ButtonWords, callback: () => void, usualColor?: string): MessageButton {
  const { text, color = usualColor, backgroundColor } = typeof words === 'string' ? { text: words } : words;
  return { text, callback, style: color ? { color } : undefined, bgstyle: { backgroundColor } };
}

/** The answer that goes on. */
const goesOn = (words: ButtonWords, callback: () => void) => button(words, callback, AppColor);

interface QuestionDialogProps {
  title?: string;
  text: string;
  buttons: MessageButton[];
}

/** The user must answer with a button. */
function QuestionDialog({ title = '温馨提示', text, buttons }: QuestionDialogProps) {
  const [visible, setVisible] = useState(true);
  const press = ({ callback }: MessageButton) => {
    // A second tap may still arrive while the dialog fades out.
    if (visible) callback?.();
    setVisible(false);
  };
  return <MessageDialog visible={visible} message={{ title, content: text, buttons }} onButton={press} />;
}

/** Asks the user yes or no. */
export const askUser = ({ ok = '确定', cancel = '取消', ...question }: Question) =>
  openOnTop<boolean>((answer) => (
    <QuestionDialog
      {...question}
      buttons={[button(cancel, () => answer(false)), goesOn(ok, () => answer(true))]}
    />
  ));

/** Tells the user something that he must read. */
export const informUser = ({ ok = '确定', ...message }: Question) =>
  openOnTop<true>((answer) => <QuestionDialog {...message} buttons={[goesOn(ok, () => answer(true))]} />);

/** Lets the user pick a date, beginning at `now`. The answer is a text, as the picker writes it. */
export const askDate = (now?: Date | string | null, settings?: DateSettings) =>
  openOnTop<string>((answer) => (
    <DatePickerModal ref={(picker) => picker?.open(now, answer, settings, () => answer())} />
  ));
