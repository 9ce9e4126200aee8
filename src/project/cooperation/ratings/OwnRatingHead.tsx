import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { navTop, screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { BarButton } from '@/ui/NavBarButton';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { SubcontractorRating } from './rating';

const quarters = ['上季度统计', '本季度统计'];

interface OwnRatingHeadProps {
  rating: SubcontractorRating;
  goBack(): void;
}

/** What the user himself was rated, in the last or in this quarter. */
export function OwnRatingHead({ rating, goBack }: OwnRatingHeadProps) {
  const [quarter, setQuarter] = useState(quarters[1]);
  const isLast = quarter === quarters[0];
  const level = isLast ? rating.lastLevel : rating.thisLevel;
  const mark = isLast ? rating.lastMark : rating.thisMark;
  return (
    <View style={styles.head}>
      <View style={styles.ground}>
        <Picture name={TesmarImages.customer_xq} width={screenWidth} height={height} />
      </View>
      <View style={styles.back}>
        <BarButton iconName="return" onButtonPress={goBack} />
      </View>
      <RemotePicture
        uri={rating.fbsHeadImg}
        placeholder={<IconFont name="touxiang" size={64} color={colours.white} />}
        style={styles.portrait}
      />
      <Text numberOfLines={1} style={styles.name}>
        {rating.fbsName}
      </Text>
      <View style={styles.line}>
        {quarters.map((one) => (
          <Touch
            key={one}
            role="radio"
            aria-checked={one === quarter}
            hitSlop={8}
            onPress={() => setQuarter(one)}
          >
            <Text style={[styles.quarter, one === quarter && styles.chosen]}>{one}</Text>
          </Touch>
        ))}
      </View>
      <View style={styles.line}>
        <View style={styles.pill}>
          <IconFont name="huangguan" size={14} color="#FFD666" />
          <Text style={styles.pillText}>{level || '0'}</Text>
        </View>
        <View style={styles.pill}>
          <Text style={styles.pillText}>{isDataValid(mark) ? mark : ''}分</Text>
        </View>
      </View>
    </View>
  );
}

const height = navTop + 240;

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 8, height, paddingTop: navTop + 8 },
  ground: { position: 'absolute', top: 0 },
  back: { position: 'absolute', top: navTop, left: 0 },
  portrait: { width: 64, height: 64, borderRadius: 32 },
  name: { ...text.title, maxWidth: '80%', color: colours.white, fontSize: 20, lineHeight: 28 },
  line: { flexDirection: 'row', gap: 24 },
  quarter: { ...text.body, color: '#BFD9FF' },
  chosen: { color: colours.white, fontWeight: 'bold' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minWidth: 84,
    height: 30,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  pillText: { ...text.body, color: colours.white },
});
