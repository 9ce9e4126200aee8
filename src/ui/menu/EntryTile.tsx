import { StyleSheet, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import type { MenuEntry } from './MenuEntry';
import { Tile, tileIcon, TileTitle } from './Tile';

interface EntryTileProps {
  entry: MenuEntry;
  count?: number;
  onPress?(): void;
}

export const EntryTile = ({ entry, count = 0, onPress }: EntryTileProps) => {
  const { title, icon, iconSize = 22, isBlockIcon, bgColor = AppColor } = entry;
  return (
    <Tile
      icon={
        <View style={[styles.box, !isBlockIcon && { backgroundColor: bgColor }]}>
          <IconFont
            name={icon}
            size={isBlockIcon ? 36 : iconSize}
            color={isBlockIcon ? bgColor : colours.white}
          />
        </View>
      }
      title={<TileTitle>{title}</TileTitle>}
      counts={[count]}
      onPress={onPress}
    />
  );
};

const styles = StyleSheet.create({
  box: {
    width: tileIcon,
    height: tileIcon,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 0.3 * tileIcon,
  },
});
