import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Runs the newest `action` once, `delay` ms after `start`. A second start meanwhile changes nothing, and nothing
 * runs once the component is gone.
 */
export function useDelayed(action: () => void, delay: number) {
  const [waiting, setWaiting] = useState(false);
  const act = useEffectEvent(action);
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => {
      setWaiting(false);
      act();
    }, delay);
    return () => clearTimeout(timer);
  }, [waiting, delay]);
  const start = () => (delay > 0 ? setWaiting(true) : action());
  return { waiting, start };
}
