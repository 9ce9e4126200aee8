import { useEffect, useRef } from 'react';
import type { LoopingSoundProps } from './LoopingSound.types';

/** The phone's player has a browser half that goes on in the background and lets a refused start fail uncaught. */
export function LoopingSound({ address, playing, onFailure }: LoopingSoundProps) {
  const sound = useRef<HTMLAudioElement>(null);
  useEffect(() => {
    const element = sound.current!;
    const obey = () => {
      if (playing && !document.hidden) element.play().catch(() => undefined);
      else element.pause();
    };
    obey();
    document.addEventListener('visibilitychange', obey);
    return () => document.removeEventListener('visibilitychange', obey);
  }, [playing, address]);
  return <audio ref={sound} src={address} loop onError={onFailure} />;
}
