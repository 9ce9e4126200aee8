import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToastView } from '../Toast';

/**
 * One layer of the app: the root's, or a modal's own. What lies over its content (toasts, anchored pop-ups) is
 * drawn here, because a modal covers everything that is drawn below it.
 */
export const LayerHost = ({ children }: { children: ReactNode }) => (
  <View style={styles.fill}>
    {children}
    <ToastView />
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
