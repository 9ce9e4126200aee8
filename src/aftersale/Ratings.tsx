import { StyleSheet, Text, View } from 'react-native';
import { StarRating } from '@/ui/marks/StarRating';
import { text } from '@/ui/text';

/** Stars, 0 to 5. Scores count twice as far. */
export interface RatingValues {
  service: number;
  quality: number;
  speed: number;
}

export const unrated: RatingValues = { service: 0, quality: 0, speed: 0 };

const ratings = [
  { title: '服务态度', field: 'service' },
  { title: '维修质量', field: 'quality' },
  { title: '维修速度', field: 'speed' },
] as const;

export function missingRating(values: RatingValues) {
  const missing = ratings.find(({ field }) => !values[field]);
  return missing && `请评价${missing.title}！`;
}

interface RatingsProps {
  values: RatingValues;
  change(rated: Partial<RatingValues>): void;
}

/** Lets who was served rate the service. */
export const Ratings = ({ values, change }: RatingsProps) =>
  ratings.map(({ title, field }) => (
    <View key={field} style={styles.rating}>
      <Text style={text.body}>{title}</Text>
      <StarRating
        noHalf
        starLevel={values[field]}
        selectBack={(level) => change({ [field]: level })}
        imageStyle={styles.star}
      />
      <Text style={[text.note, styles.score]}>({2 * values[field]}分)</Text>
    </View>
  ));

const styles = StyleSheet.create({
  rating: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 12, minHeight: 44 },
  star: { width: 24, height: 23 },
  score: { marginLeft: 'auto' },
});
