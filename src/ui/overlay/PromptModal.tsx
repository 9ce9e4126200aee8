import { StyleSheet } from 'react-native';
import type { DialogButton } from './DialogBox';
import { OpenedByRef } from './OpenedByRef';
import { OverlayModal } from './OverlayModal';
import { PromptBox } from './PromptBox';

export type PromptButton = DialogButton;

interface Prompt {
  title?: string;
  content?: string;
  btns?: PromptButton[];
}

/** A prompt with any number of buttons. A tap beside the box does not end it, its close mark and the back key do. */
export class PromptModal extends OpenedByRef<{}, Prompt> {
  show = (options: Prompt = {}) => this.open(options);
  closeModal = () => this.close();

  override render() {
    return (
      <OverlayModal visible={this.state.isVisible} onRequestClose={this.close} style={styles.layer}>
        <PromptBox {...this.state.data} onButton={this.answer} onClose={this.close} />
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
});
