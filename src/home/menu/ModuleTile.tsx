import { StyleSheet, View } from 'react-native';
import { labels } from '@/base/labels';
import type { MenuItem } from '@/base/records';
import { isNewYear } from '@/base/theme';
import { Tile, tileIcon, TileTitle } from '@/ui/menu/Tile';
import { ModuleIcon } from '@/ui/pictures/ModuleIcon';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { homeTab } from '../labels';

interface FaceProps {
  module: MenuItem;
  /** Users outside the company see other icons. */
  outside: boolean;
}

export function HomeMenuItemImg({ module: { label, pic, pic_out }, outside }: FaceProps) {
  if (!pic) {
    return <ModuleIcon code={labels[homeTab]?.[label]?.img ?? label} size={tileIcon} outside={outside} />;
  }
  const address = outside ? pic_out : pic;
  const missing = <ModuleIcon code={outside ? 'zx' : 'cpdq'} size={tileIcon} outside={outside} />;
  if (!address) return missing;
  return (
    <View style={styles.picture}>
      <RemotePicture uri={address} resizeMode="contain" placeholder={missing} style={styles.drawing} />
    </View>
  );
}

const HomeMenuItemTitle = ({ module: { name, font_color } }: Pick<FaceProps, 'module'>) => (
  <TileTitle color={isNewYear ? '#843C3C' : [font_color].flat()[0] || '#323C4D'}>{name}</TileTitle>
);

interface ModuleTileProps extends FaceProps {
  counts?: number[];
  onPress?(): void;
}

/** A module of the home. */
export const ModuleTile = ({ module, outside, ...tile }: ModuleTileProps) => (
  <Tile
    {...tile}
    icon={<HomeMenuItemImg module={module} outside={outside} />}
    title={<HomeMenuItemTitle module={module} />}
  />
);

const styles = StyleSheet.create({
  picture: {
    width: tileIcon,
    height: tileIcon,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 0.3 * tileIcon,
    backgroundColor: '#EEF4FD',
  },
  drawing: { width: 23, height: 23, overflow: 'visible' },
});
