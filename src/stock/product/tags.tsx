import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** The grade of a product, at the end of its line. */
export const GradeTag = ({ grade }: { grade: unknown }) =>
  isDataValid(grade) && <Text style={styles.grade}>{String(grade)}</Text>;

interface SplitButtonProps {
  /** The quantity is split among several customers already. */
  isSplit: boolean;
  onPress(): void;
}

export const SplitButton = ({ isSplit, onPress }: SplitButtonProps) => (
  <Touch
    onPress={onPress}
    hitSlop={10}
    style={[styles.split, { backgroundColor: isSplit ? '#00C2C4' : colours.blue }]}
  >
    <Text style={text.tag}>{isSplit ? '已拆分' : '拆分'}</Text>
    <IconFont name="return-01" size={Size(10)} color={colours.white} />
  </Touch>
);

const styles = StyleSheet.create({
  grade: { ...basestyle.dynamicText, alignSelf: 'center', marginLeft: 'auto' },
  split: { ...basestyle.horizontal, gap: 2, paddingHorizontal: 6, paddingVertical: 2, borderRadius: 3 },
});
