import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether the screen that a component stands in is the one that the user looks at. */
export function useInFront() {
  const navigation = useContext(NavigationContext);
  const follow = useCallback(
    (changed: () => void) => {
      const endings = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)];
      return () => endings.forEach((end) => end?.());
    },
    [navigation],
  );
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true);
}
