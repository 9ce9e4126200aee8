import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

interface SalesNoticeStripProps {
  title: string;
  onPress?(): void;
}

/** The newest notice that everybody who sells must read. */
export const SalesNoticeStrip = ({ title, onPress }: SalesNoticeStripProps) => (
  <Touch onPress={onPress} hitSlop={{ top: 4, bottom: 4 }}>
    <LinearGradient colors={['#FFE3DF', '#FFF6F4']} start={[0, 0]} end={[1, 0]} style={styles.strip}>
      <Text style={styles.label}>销售必看</Text>
      <IconFont name="alert" size={15} color="#FF1B00" />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <IconFont name="right" size={14} color="#FF1B00" />
    </LinearGradient>
  </Touch>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 32,
    marginTop: 8,
    marginHorizontal: 8,
    paddingRight: 8,
    borderRadius: 6,
    overflow: 'hidden',
  },
  label: {
    height: 32,
    paddingHorizontal: 10,
    backgroundColor: '#FF5A43',
    color: colours.white,
    fontSize: 11,
    fontStyle: 'italic',
    fontWeight: 'bold',
    lineHeight: 32,
  },
  title: { flex: 1, color: '#FF1B00', fontSize: 12 },
});
