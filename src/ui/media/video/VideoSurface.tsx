import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoPlayerStatus } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoSurfaceProps } from './VideoSurface.types';

export default function VideoSurface({ ref, address, playing, start, ...on }: VideoSurfaceProps) {
  const player = useVideoPlayer(address, (created) => {
    created.timeUpdateEventInterval = 1;
    created.currentTime = start;
  });
  useImperativeHandle(ref, () => ({ seek: (seconds) => void (player.currentTime = seconds) }), [player]);
  useEffect(() => (playing ? player.play() : player.pause()), [player, playing]);
  const tell = (status: VideoPlayerStatus) => {
    if (status === 'readyToPlay') on.onLoad(player.duration);
    if (status === 'error') on.onError();
  };
  const catchUp = useEffectEvent(() => tell(player.status));
  // It may have loaded before it was drawn, and nothing hears that.
  useEffect(() => catchUp(), [player]);
  useEventListener(player, 'statusChange', ({ status }) => tell(status));
  useEventListener(player, 'timeUpdate', ({ currentTime }) => on.onProgress(currentTime));
  useEventListener(player, 'playToEnd', on.onEnd);
  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="contain"
      // The other kind moves apart from the page that it stands in.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}
