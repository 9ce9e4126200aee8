import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { ScoreSlider } from './ScoreSlider';
import { pointsLeft, rangeOf, shownScore, type ScoreSection } from './scoring';

interface SectionProps {
  section: ScoreSection;
  deducts: boolean;
}

export function SectionHead({ section, deducts }: SectionProps) {
  const left = pointsLeft(section);
  return (
    <View style={styles.head}>
      <Text style={styles.title}>
        {section.scoreType}【{section.scoreSum}分】
      </Text>
      {deducts && (
        <Text style={text.value}>
          得分:{left} / 剩余可扣:<Text style={styles.left}>{left}</Text>
        </Text>
      )}
    </View>
  );
}

interface ScoreItemsProps extends SectionProps {
  disabled: boolean;
  onScore(position: number, score: number): void;
}

const deducted = '#FFA776';

export const ScoreItems = ({ section, deducts, disabled, onScore }: ScoreItemsProps) => (
  <View style={styles.items}>
    {section.items?.map((item, position) => {
      const range = rangeOf(section, position, deducts);
      const score = shownScore(item);
      const sign = deducts ? '-' : '';
      const color = deducts && score > 0 ? deducted : colours.blue;
      return (
        <View key={position}>
          <Text style={text.heading}>{item.scoreItemName}</Text>
          {isDataValid(item.explanation) && <Text style={text.note}>{item.explanation}</Text>}
          <ScoreSlider
            {...{ range, disabled, color }}
            name={item.scoreItemName}
            value={score}
            face={`${sign}${score}分`}
            thumbColor={color}
            onValueChange={(chosen) => onScore(position, chosen)}
          />
          <View style={basestyle.item_space_between_row}>
            <Text style={text.note}>{range.min ? `${sign}${range.min}分` : ''}</Text>
            <Text style={text.note}>{`${sign}${range.max}分`}</Text>
          </View>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 10,
    paddingHorizontal: 12,
    paddingVertical: 10,
    backgroundColor: colours.lightBlue,
  },
  title: { ...text.heading, flexShrink: 1 },
  left: { color: colours.warning, fontWeight: 'bold' },
  items: { gap: 16, padding: 12, backgroundColor: colours.white },
});
