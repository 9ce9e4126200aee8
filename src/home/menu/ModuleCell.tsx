import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { labels } from '@/base/labels';
import type { MenuItem } from '@/base/records';
import { isNewYear } from '@/base/theme';
import { ModuleIcon } from '@/ui/pictures/ModuleIcon';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { homeTab } from '../labels';

const tile = 38;
const lineHeight = Size(16);

/** The height of a cell: an icon, and a caption of two lines. */
export const MenuHeight = 10 + tile + 4 + 2 * lineHeight;

interface FaceProps {
  module: MenuItem;
  /** Users outside the company see other icons. */
  outside: boolean;
}

export function HomeMenuItemImg({ module: { label, pic, pic_out }, outside }: FaceProps) {
  if (!pic) {
    return <ModuleIcon code={labels[homeTab]?.[label]?.img ?? label} size={tile} outside={outside} />;
  }
  const address = outside ? pic_out : pic;
  const missing = <ModuleIcon code={outside ? 'zx' : 'cpdq'} size={tile} outside={outside} />;
  if (!address) return missing;
  return (
    <View style={styles.tile}>
      <RemotePicture uri={address} resizeMode="contain" placeholder={missing} style={styles.picture} />
    </View>
  );
}

const HomeMenuItemTitle = ({ module: { name, font_color } }: Pick<FaceProps, 'module'>) => {
  const color = isNewYear ? '#843C3C' : [font_color].flat()[0] || '#323C4D';
  return (
    <Text numberOfLines={2} style={[styles.title, { color }]}>
      {name}
    </Text>
  );
};

/** How much waits in the module. */
const Mark = ({ count }: { count: number }) => (
  <View style={[styles.mark, isNewYear && styles.festiveMark]}>
    <Text numberOfLines={1} style={styles.count}>
      {count > 99 ? '99+' : count}
    </Text>
  </View>
);

/** A module as it looks without counts. */
export const ModuleFace = (face: FaceProps) => (
  <View style={styles.cell}>
    <HomeMenuItemImg {...face} />
    <HomeMenuItemTitle module={face.module} />
  </View>
);

interface ModuleCellProps extends FaceProps {
  /** The counts at its corner. */
  marks: number[];
  onOpen(module: MenuItem): void;
}

export const ModuleCell = ({ module, outside, marks, onOpen }: ModuleCellProps) => (
  <Touch onPress={() => onOpen(module)} style={[styles.cell, styles.inPage]}>
    <HomeMenuItemImg module={module} outside={outside} />
    <View style={styles.marks}>
      {marks.map((count, index) => (
        <Mark key={index} count={count} />
      ))}
    </View>
    <HomeMenuItemTitle module={module} />
  </Touch>
);

const styles = StyleSheet.create({
  inPage: { width: '20%' },
  cell: { height: MenuHeight, alignItems: 'center', paddingTop: 10, paddingHorizontal: 2 },
  tile: {
    width: tile,
    height: tile,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 0.3 * tile,
    backgroundColor: '#EEF4FD',
  },
  picture: { width: 23, height: 23, overflow: 'visible' },
  title: { marginTop: 4, fontSize: Size(12), lineHeight, textAlign: 'center' },
  marks: {
    position: 'absolute',
    top: 4,
    left: '50%',
    flexDirection: 'row',
    marginLeft: tile / 2 - 9,
    pointerEvents: 'none',
  },
  mark: {
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: '#FF5E5E',
  },
  festiveMark: { borderWidth: 1, borderColor: '#fff' },
  count: { color: '#fff', fontSize: 10, lineHeight: 13 },
});
