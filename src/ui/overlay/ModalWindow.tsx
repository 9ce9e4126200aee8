import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export interface ModalWindowProps {
  /** False while it only fades out. */
  open: boolean;
  onBack(): void;
  children: ReactNode;
}

/** A window of its own over the whole app. The phone gives it the back key and nobody else. */
export const ModalWindow = ({ onBack, children }: ModalWindowProps) => (
  <Modal
    transparent
    visible
    animationType="none"
    statusBarTranslucent
    navigationBarTranslucent
    onRequestClose={onBack}
    supportedOrientations={['portrait', 'landscape', 'landscape-left', 'landscape-right']}
  >
    {children}
  </Modal>
);
