import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Loadable } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { orRetry, untilLoaded } from '@/ui/form/orRetry';
import type { RowForm } from '@/ui/form/RowForm';
import type { Row } from '@/ui/form/rows';
import { BgmPlayer } from '@/ui/media/BgmPlayer';
import type { BgmTrack } from './records';

interface MusicFields {
  music?: BgmTrack;
}

interface MusicRows {
  tracks: Loadable<BgmTrack[]>;
  chosen?: BgmTrack;
  /** Who opens something with music of its own pauses this one. */
  player: RefObject<BgmPlayer | null>;
  required?: boolean;
}

export type TracksReply = { list?: BgmTrack[] | null } | null;

/** What a reply offers. Music that is no longer among it is chosen no more; an empty reply tells nothing of it. */
export function offeredTracks(reply: TracksReply, form: RowForm<MusicFields>) {
  const tracks = listOf(reply?.list);
  const { music } = form.values;
  const isGone = tracks.length > 0 && !tracks.some(({ url }) => url === music?.url);
  if (isGone) form.set({}, { music: undefined });
  return tracks;
}

/** The background music and, once there is one, "试听". */
export const musicRows = ({ tracks, chosen, player, required = false }: MusicRows): Row<MusicFields>[] => [
  orRetry<MusicFields>(tracks, {
    kind: 'choice',
    title: '背景音乐',
    field: 'music',
    options: tracks.data,
    label: 'file_name',
    // It stays where the list fails to load.
    text: chosen?.file_name,
    hint: '请选择背景音乐',
    required,
    locked: untilLoaded(tracks),
  }),
  {
    kind: 'own',
    shown: Boolean(chosen),
    render: () => (
      <View style={styles.player}>
        <BgmPlayer ref={player} videoUri={chosen?.url} />
      </View>
    ),
  },
];

const styles = StyleSheet.create({
  player: { alignItems: 'flex-end', marginBottom: 1, paddingHorizontal: 10, backgroundColor: colours.white },
});
