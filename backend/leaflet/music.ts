import type { BgmTrack } from '../../src/leaflet/kit/records.ts';
import { filesOf } from '../system/files.ts';
import type { World } from '../world.ts';

/** Background music for albums and leaflets. The last piece doesn't load. */
export const tracksOf = (world: World): BgmTrack[] => [
  { file_name: '轻音乐', url: filesOf(world).sample('music').url },
  { file_name: '晨光', url: filesOf(world).sample('morning').url },
  { file_name: '山间小路', url: world.at('/file/api/file/view?fileId=missing') },
];
