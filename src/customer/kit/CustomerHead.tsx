import { StyleSheet, Text, View } from 'react-native';
import { navTop, screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { BarButton } from '@/ui/NavBarButton';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { text } from '@/ui/text';

export interface CustomerFace {
  name?: string;
  /** Stands beside the name. */
  mark?: string;
  /** The address of his picture. */
  avatar?: string;
  address: (string | undefined)[];
  /** What kind of customer he is. */
  kinds: (string | undefined)[];
  level?: string;
}

/** The picture on top of a customer's page: who he is, and where. */
export const CustomerHead = ({
  name,
  mark,
  avatar,
  address,
  kinds,
  level,
  goBack,
}: CustomerFace & { goBack(): void }) => (
  <View style={styles.head}>
    <View style={styles.ground}>
      {/* As wide as the window, and as high as a long name makes it. */}
      <Picture name={TesmarImages.customer_xq} width={screenWidth} height={groundHeight} />
    </View>
    <View style={styles.back}>
      <BarButton iconName="return" onButtonPress={goBack} />
    </View>
    <RemotePicture
      uri={avatar}
      placeholder={<IconFont name="touxiang" size={screenWidth / 8} color={colours.white} />}
      style={styles.avatar}
    />
    <View style={styles.line}>
      <Text style={styles.name}>{name}</Text>
      {Boolean(mark) && <Text style={styles.mark}>{mark}</Text>}
    </View>
    <Text style={styles.address}>{address.filter(Boolean).join('')}</Text>
    <View style={styles.line}>
      {kinds.filter(Boolean).map((kind, index) => (
        <Text key={index} style={styles.kind}>
          {kind}
        </Text>
      ))}
      {Boolean(level) && (
        <View style={styles.level}>
          <IconFont name="huangguan" size={12} color="#FFD666" />
          <Text style={text.tag}>{level}</Text>
        </View>
      )}
    </View>
  </View>
);

/** How far the first card reaches into the head. */
export const headOverlap = 70;
const groundHeight = navTop + 420;
const avatarSize = screenWidth / 5;

const pill = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 4,
  paddingHorizontal: 10,
  paddingVertical: 3,
  borderRadius: 11,
  overflow: 'hidden',
  backgroundColor: 'rgba(255,255,255,0.2)',
} as const;

const styles = StyleSheet.create({
  head: {
    alignItems: 'center',
    gap: 8,
    paddingTop: navTop + 16,
    paddingHorizontal: 40,
    paddingBottom: headOverlap + 16,
    overflow: 'hidden',
  },
  ground: { position: 'absolute', top: 0, left: 0 },
  back: { position: 'absolute', top: navTop, left: 0 },
  avatar: { width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 8 },
  name: { ...text.title, color: colours.white, textAlign: 'center' },
  mark: {
    ...text.tag,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: colours.white,
  },
  address: { ...text.value, color: colours.white, textAlign: 'center' },
  kind: { ...text.tag, ...pill },
  level: pill,
});
