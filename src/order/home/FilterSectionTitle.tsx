import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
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
        {!isStaff && <IconFont name={DoorAttrIcon(label)} size={15} color="#58A0FF" />}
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
            <IconFont name={isStaff ? 'xiangyou' : 'return-01'} size={10} color="#798AA5" />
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
  title: { flex: 1, color: '#333', fontSize: Size(14), lineHeight: Size(20), fontWeight: 'bold' },
  subTitle: { color: '#58A0FF', fontSize: Size(12), lineHeight: Size(18), fontWeight: 'normal' },
  more: { marginRight: 3, color: '#798AA5', fontSize: Size(12), lineHeight: Size(18) },
  pill: { paddingHorizontal: 8, borderRadius: 10, backgroundColor: '#F4F6F9' },
});
