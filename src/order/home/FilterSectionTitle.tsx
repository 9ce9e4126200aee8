import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Role } from '../records';
import { DoorAttrIcon } from '../views/progress';

interface FilterSectionTitleProps {
  roleType: Role;
  title: string;
  /** What the section is about; it has a glyph for dealers. */
  label: string;
  subTitle?: string;
  showMore?: boolean;
  onMoreBtnPress?(): void;
}

export const FilterSectionTitle = ({
  roleType,
  title,
  label,
  subTitle,
  showMore,
  onMoreBtnPress,
}: FilterSectionTitleProps) => {
  const isStaff = roleType === 'in';
  return (
    <View style={styles.section}>
      <View style={[basestyle.horizontal, styles.line]}>
        {!isStaff && <IconFont name={DoorAttrIcon(label)} size={15} color={colours.blue} />}
        <Text style={styles.title}>
          {title}
          {isStaff && subTitle ? <Text style={styles.subTitle}>({subTitle})</Text> : null}
        </Text>
        {showMore && (
          <Touch
            hitSlop={12}
            style={[basestyle.horizontal, !isStaff && styles.pill]}
            onPress={onMoreBtnPress}
          >
            <Text style={styles.more}>更多</Text>
            <IconFont name={isStaff ? 'xiangyou' : 'return-01'} size={10} color={colours.faint} />
          </Touch>
        )}
      </View>
      {!isStaff && subTitle ? <Text style={styles.subTitle}>{subTitle}</Text> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { marginBottom: 8 },
  line: { gap: 6 },
  title: { ...text.heading, flex: 1 },
  subTitle: { ...text.note, color: colours.link, fontWeight: 'normal' },
  more: { ...text.note, marginRight: 3 },
  pill: { paddingHorizontal: 8, borderRadius: 10, backgroundColor: colours.tint },
});
