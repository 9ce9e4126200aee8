import type { ReactNode } from 'react';
import type { DialogButton } from './DialogBox';
import { MessageDialog, type Message, type MessageButton, type MessageLook } from './MessageDialog';
import { OpenedByRef } from './OpenedByRef';

interface DialogModalProps extends MessageLook {
  /** False where the user must answer with a button: neither a tap beside the box nor the back key closes it. */
  isOverlayClickClose?: boolean;
  backdropPressToClose?: boolean;
}

/** The general dialog: a question, a tip or a message. */
export class DialogModal extends OpenedByRef<DialogModalProps, Message> {
  confirm({
    cancel,
    ok,
    ...message
  }: Omit<Message, 'buttons'> & { cancel: MessageButton; ok: MessageButton }) {
    this.open({ ...message, buttons: [cancel, ok] });
  }

  tip({ btn = { text: '确定' }, ...message }: Omit<Message, 'buttons'> & { btn?: DialogButton }) {
    this.open({ ...message, buttons: [btn] });
  }

  alert(text: string) {
    this.tip({ content: text });
  }

  updateContentView(contentView: ReactNode) {
    this.setState(({ data }) => ({ data: data && { ...data, contentView } }));
  }

  override render() {
    const { isVisible, data } = this.state;
    const { isOverlayClickClose = true, backdropPressToClose, ...look } = this.props;
    return (
      <MessageDialog
        {...look}
        visible={isVisible}
        message={data}
        onButton={this.answer}
        onClose={this.leave}
        closesBeside={isOverlayClickClose || backdropPressToClose}
      />
    );
  }
}
