import { Modal } from 'react-native';
import type { ModalWindowProps } from './ModalWindow';
import { useBackKey } from './useBackKey';

/** The browser's own modal only knows the Escape key, and would share it with the page below. */
export function ModalWindow({ open, onBack, children }: ModalWindowProps) {
  useBackKey(open, onBack);
  return (
    <Modal transparent visible animationType="none">
      {children}
    </Modal>
  );
}
