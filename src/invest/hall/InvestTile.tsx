import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { PictureTile } from '@/ui/menu/PictureTile';
import type { InvestModule } from './modules';

interface InvestTileProps {
  module: InvestModule;
  onPress(): void;
}

const margin = 5;

export const InvestTile = ({ module, onPress }: InvestTileProps) => {
  const { label, title, bgImage } = module;
  const width = module.width ?? module.localWidth ?? '50%';
  return (
    <View style={styles.place}>
      <PictureTile
        title={title}
        uri={bgImage}
        name={`invest_${(label ?? '').toLowerCase()}`}
        // The page has the same margin around all of them.
        width={(parseFloat(width) / 100) * (screenWidth - 2 * margin) - 2 * margin}
        height={150}
        onPress={onPress}
      />
    </View>
  );
};

const styles = StyleSheet.create({ place: { padding: margin } });
