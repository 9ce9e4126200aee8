import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import type { Leaflet } from '../requests';

interface LeafletRowProps {
  leaflets: Leaflet[];
  onPress(): void;
}

const width = 160;
const height = 90;

/** The newest leaflets, as cards in a row. */
export const LeafletRow = ({ leaflets, onPress }: LeafletRowProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.cards}
  >
    {leaflets.map(({ imgList, typeName, name, createTime }, index) => (
      <Touch key={index} onPress={onPress} style={styles.card}>
        <RemotePicture
          uri={imgList?.[0]}
          placeholder={<Picture name="load_bg" width={width} height={height} />}
          style={StyleSheet.absoluteFill}
        />
        <LinearGradient colors={['rgba(0,0,0,0.05)', 'rgba(0,0,0,0.65)']} style={styles.shade}>
          <View style={styles.top}>
            {Boolean(typeName) && (
              <Text numberOfLines={1} style={styles.type}>
                {typeName}
              </Text>
            )}
          </View>
          {Boolean(name) && (
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          )}
          {Boolean(createTime) && (
            <Text numberOfLines={1} style={styles.time}>
              {createTime}
            </Text>
          )}
        </LinearGradient>
      </Touch>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginTop: 10 },
  cards: { gap: 8, paddingHorizontal: 10 },
  card: { width, height, borderRadius: 8, overflow: 'hidden' },
  shade: { flex: 1, padding: 8 },
  top: { flex: 1, alignItems: 'flex-start' },
  type: {
    maxWidth: '100%',
    paddingHorizontal: 5,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.35)',
    color: colours.white,
    fontSize: 10,
    lineHeight: 16,
  },
  name: { color: colours.white, fontSize: 14, lineHeight: 20 },
  time: { color: colours.white, fontSize: 10, lineHeight: 14, opacity: 0.85 },
});
