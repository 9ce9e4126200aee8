import { useEffect, useEffectEvent } from 'react';
import { onBackKey } from '@/base/platform/backKey';

/** Takes the back key for as long as `active` holds. What took it last is asked first. */
export function useBackKey(active: boolean, pressed: () => void) {
  const press = useEffectEvent(pressed);
  useEffect(() => {
    if (!active) return;
    return onBackKey(() => {
      press();
      return true;
    });
  }, [active]);
}
