import { useEffect, useEffectEvent, useImperativeHandle, useRef, type CSSProperties } from 'react';
import type { VideoSurfaceProps } from './VideoSurface.types';

/** The phone's player has a browser half that lets every refused or interrupted start fail uncaught. */
export default function VideoSurface({ ref, address, playing, start, ...on }: VideoSurfaceProps) {
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({ seek: (seconds) => void (video.current!.currentTime = seconds) }), []);
  const loaded = () => {
    video.current!.currentTime = start;
    on.onLoad(video.current!.duration);
  };
  const catchUp = useEffectEvent(() => {
    if (video.current!.error) on.onError();
    else if (video.current!.readyState > 0) loaded();
  });
  // It may have loaded before it was drawn, and nothing hears that.
  useEffect(() => catchUp(), []);
  useEffect(() => {
    if (playing) video.current!.play().catch(() => undefined);
    else video.current!.pause();
  }, [playing]);
  return (
    <video
      ref={video}
      src={address}
      playsInline
      style={style}
      onLoadedMetadata={loaded}
      onTimeUpdate={() => on.onProgress(video.current!.currentTime)}
      onEnded={on.onEnd}
      onError={on.onError}
    />
  );
}

const style: CSSProperties = { position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' };
