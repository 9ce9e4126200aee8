import type { RefObject } from 'react';
import type { Loadable } from '@/kit/Content';
import { orRetry, untilLoaded } from '@/ui/form/orRetry';
import type { Row } from '@/ui/form/rows';
import { BgmPlayer } from '@/ui/media/BgmPlayer';
import type { BgmTrack } from './records';

interface MusicFields {
  music?: BgmTrack;
}

interface MusicRows {
  tracks: Loadable & { data?: BgmTrack[] };
  chosen?: BgmTrack;
  /** Who opens something with music of its own pauses this one. */
  player: RefObject<BgmPlayer | null>;
  required?: boolean;
}

/** The background music and, once there is one, "试听". */
export const musicRows = ({ tracks, chosen, player, required = false }: MusicRows): Row<MusicFields>[] => [
  orRetry<MusicFields>(
    tracks,
    {
      kind: 'choice',
      title: '背景音乐',
      field: 'music',
      options: tracks.data,
      label: 'file_name',
      hint: '请选择背景音乐',
      required,
      locked: untilLoaded(tracks),
    },
    () => tracks.reload(),
  ),
  {
    kind: 'own',
    shown: Boolean(chosen),
    render: () => <BgmPlayer ref={player} videoUri={chosen?.url} />,
  },
];
