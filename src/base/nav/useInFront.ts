import { useCallback, useContext, useSyncExternalStore } from 'react';
import { LinkContext } from './link';
import { isOpen } from './nav';

/** Whether the screen that a component stands in, and its page there, is the one that the user looks at. */
export function useInFront() {
  const link = useContext(LinkContext);
  const follow = useCallback(
    (changed: () => void) => {
      const endings = [link.on('focus', changed), link.on('blur', changed)];
      return () => endings.forEach((end) => end());
    },
    [link],
  );
  return useSyncExternalStore(follow, link.isFocused);
}

/** Whether the login lies over the screen that a component stands in: a dialog there would cover it. */
export const useUnderLogin = () => !useInFront() && isOpen('login');
