import { useState, useSyncExternalStore } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { useInFront } from '@/base/nav/useInFront';
import { success } from '@/base/outcome';
import { linkColor } from '../colours';
import { LoadingOverlay } from '../LoadingOverlay';
import { DialogBox } from '../overlay/DialogBox';
import { OverlayModal } from '../overlay/OverlayModal';
import { useModel } from '../useModel';
import type { Asker, FormDialogProps, FormQuestion } from './askForm';
import { FormRows } from './FormRows';
import { RowForm } from './RowForm';
import { sendingRows } from './sendingRows';

const keyOf = ({ title, of }: FormQuestion<any>) => of && `${title} ${of}`;

/** Begins with what the user gave when he was asked the same before. */
function begin(question: FormQuestion<object>, unsent: Asker['unsent']) {
  const form = new RowForm(question.start, question.rows);
  const given = unsent.get(keyOf(question) ?? '');
  if (given) form.set(given);
  return form;
}

/** The dialog of `askForm`. It steps aside while another screen covers its own, such as one to pick from. */
export function FormDialog({ question, asker, answer }: FormDialogProps) {
  const { title, ok = '确定', cancel = '取消', send } = question;
  const { busy, unsent, api, tell, pickDate } = asker;
  const key = keyOf(question);
  const form = useModel(() => begin(question, unsent));
  const [isOpen, setIsOpen] = useState(true);
  const isInFront = useInFront();
  const isWaiting = useSyncExternalStore(
    (changed) => busy.subscribe(changed),
    () => busy.loadingWait,
  );

  const close = (values?: object) => {
    Keyboard.dismiss();
    setIsOpen(false);
    answer(values);
  };

  const leave = () => {
    // A second tap may still arrive while the dialog fades out.
    if (!isOpen || !asker.mayLeave()) return;
    if (key) unsent.set(key, form.givenValues);
    close();
  };

  const submit = () => {
    if (!isOpen) return;
    Keyboard.dismiss();
    form.tidy();
    const steps = sendingRows(
      form,
      {
        ...question,
        reads: question.reads ?? !send,
        send: send ?? (async () => success(null)),
        then: (_, values) => {
          if (key) unsent.delete(key);
          close(values);
        },
      },
      (problem) => form.tells(problem),
    );
    void asker.run(steps, form.sent);
  };

  return (
    <OverlayModal visible={isOpen && isInFront} onRequestClose={leave} style={styles.layer}>
      <DialogBox
        title={title}
        buttons={[
          { text: cancel, callback: leave },
          { text: ok, style: { color: linkColor() }, callback: submit },
        ]}
        onButton={({ callback }) => callback?.()}
        onCloseMark={leave}
        style={styles.box}
      >
        <View style={styles.rows}>
          <FormRows {...{ form, api, tell, pickDate }} />
        </View>
      </DialogBox>
      <LoadingOverlay loading={isWaiting} text={busy.loadingWaitText} />
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  // They have margins of their own.
  rows: { marginHorizontal: -12 },
  box: { width: 0.86 * screenWidth, maxHeight: '80%' },
});
