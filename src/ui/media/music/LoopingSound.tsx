import { useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useEffectEvent } from 'react';
import type { LoopingSoundProps } from './LoopingSound.types';

/** A sound without an end. The phone's player falls silent by itself while the app is in the background. */
export function LoopingSound({ address, playing, onFailure }: LoopingSoundProps) {
  const player = useAudioPlayer(address);
  const { error } = useAudioPlayerStatus(player);
  const failed = useEffectEvent(onFailure);
  useEffect(() => void (player.loop = true), [player]);
  useEffect(() => (playing ? player.play() : player.pause()), [player, playing]);
  useEffect(() => void (error && failed()), [error]);
  return null;
}
