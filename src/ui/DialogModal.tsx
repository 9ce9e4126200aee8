import { Component } from 'react';
interface DialogButton {
  text: string;
  callback?(): void;
}
export class DialogModal extends Component<{ isOverlayClickClose?: boolean }> {
  confirm(_: { title?: string; content?: string; cancel: DialogButton; ok: DialogButton }) {}
  override render() {
    return null;
  }
}
