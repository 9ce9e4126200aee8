import type { ReactNode } from 'react';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';

let bottom = initialWindowMetrics?.insets.bottom ?? 0;

/** What the phone keeps at the foot of its upright screen for its own gestures and keys. */
export const bottomInset = () => bottom;

/** Draws its children as soon as the phone has laid out the window: the script may be quicker. */
export const WindowInsets = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <Known>{children}</Known>
  </SafeAreaProvider>
);

function Known({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const { width, height } = useSafeAreaFrame();
  if (height >= width) bottom = insets.bottom;
  return children;
}
