import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { pictureSize, type Finding, type FindingType } from './findings';

const tags: Record<FindingType, { text: string; color: string; backgroundColor: string }> = {
  module: { text: '模块', color: '#58A0FF', backgroundColor: '#E9F3FF' },
  customer: { text: '客户', color: '#32BDCA', backgroundColor: '#D5F9FC' },
  product: { text: '产品', color: '#9388FF', backgroundColor: '#EEECFF' },
  news: { text: '资讯', color: '#FD5C8A', backgroundColor: '#FFEEF3' },
};

interface MarkedTextProps {
  text: string;
  /** Stands out where it occurs first. */
  word: string;
  numberOfLines: number;
  style: StyleProp<TextStyle>;
}

const MarkedText = ({ text, word, ...look }: MarkedTextProps) => {
  const [before, ...after] = text.split(word);
  return (
    <Text {...look}>
      {before}
      {after.length > 0 && <Text style={styles.marked}>{word}</Text>}
      {after.join(word)}
    </Text>
  );
};

interface FoundRowProps {
  finding: Finding;
  /** What was searched for. */
  word: string;
  /** The first of its kind. */
  isFirst: boolean;
}

export const FoundRow = ({ finding, word, isFirst }: FoundRowProps) => {
  const { name, subName, picture, open } = finding;
  const { text, ...tag } = tags[finding.type];
  return (
    <Touch onPress={open} style={[styles.row, isFirst && styles.first]}>
      <View style={styles.picture}>{picture}</View>
      <View style={styles.texts}>
        <MarkedText text={name} word={word} numberOfLines={2} style={styles.name} />
        {subName ? <MarkedText text={subName} word={word} numberOfLines={1} style={styles.subName} /> : null}
      </View>
      <Text style={[styles.tag, tag]}>{text}</Text>
    </Touch>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    marginTop: 1,
    paddingHorizontal: 14,
    paddingVertical: 9,
    backgroundColor: colours.white,
  },
  first: { marginTop: 5 },
  picture: { width: pictureSize, alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  name: { ...text.body, color: '#666' },
  subName: { ...text.tag, color: '#bbbbbb' },
  marked: { color: colours.blue },
  tag: {
    ...text.tag,
    paddingHorizontal: 7,
    borderRadius: 3,
    overflow: 'hidden',
  },
});
