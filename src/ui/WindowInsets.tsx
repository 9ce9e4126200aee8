import { createContext, useMemo, type ReactNode } from 'react';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';

let bottom = initialWindowMetrics?.insets.bottom ?? 0;

/** What the phone keeps at the foot of its upright screen for its own gestures and keys. */
export const bottomInset = () => bottom;

/** What keeps a view clear of the phone's keys, and of its camera, while the screen lies on its side. */
export const SideInsets = createContext({ paddingLeft: 0, paddingRight: 0 });

/** Draws its children as soon as the phone has laid out the window: the script may be quicker. */
export const WindowInsets = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <Known>{children}</Known>
  </SafeAreaProvider>
);

function Known({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const { width, height } = useSafeAreaFrame();
  const isUpright = height >= width;
  if (isUpright) bottom = insets.bottom;
  const [paddingLeft, paddingRight] = isUpright ? [0, 0] : [insets.left, insets.right];
  const sides = useMemo(() => ({ paddingLeft, paddingRight }), [paddingLeft, paddingRight]);
  return <SideInsets value={sides}>{children}</SideInsets>;
}
