import type { ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

export interface ModalWindowProps {
  /** False while it only fades out. */
  open: boolean;
  onBack(): void;
  children: ReactNode;
}

/**
 * A window of its own over the whole app. The phone gives it the back key and nobody else. Gestures work only below a
 * root view of the same window.
 */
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
    <GestureHandlerRootView style={styles.fill}>{children}</GestureHandlerRootView>
  </Modal>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
