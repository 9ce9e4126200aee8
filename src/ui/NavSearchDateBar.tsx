import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from './basestyle';
import { colours } from './colours';
import type { GlyphName } from './icons/glyphs';
import { BarButton } from './NavBarButton';
import { Touch } from './press/Touch';
import { text } from './text';

interface NavSearchDateBarProps {
  goback?(): void;
  leftTitle?: string;
  startDate?: string | null;
  endDate?: string | null;
  changeDate(which: 'startDate' | 'endDate'): void;
  rightIcon?: GlyphName;
  rightTitle?: string;
  onRightPress?(): void;
}

/** A top bar with the two ends of a period. */
export const NavSearchDateBar = ({
  goback,
  leftTitle,
  startDate,
  endDate,
  changeDate,
  rightIcon,
  rightTitle,
  onRightPress,
}: NavSearchDateBarProps) => (
  <View style={[basestyle.navbarView, { backgroundColor: AppColor }]}>
    <BarButton iconName="return" iconSize={Size(20)} onButtonPress={goback} />
    {leftTitle ? (
      <Text numberOfLines={2} style={styles.leftTitle}>
        {leftTitle}
      </Text>
    ) : null}
    <View style={styles.dates}>
      <Touch style={styles.date} onPress={() => changeDate('startDate')}>
        <Text style={styles.text}>{startDate || '开始日期'}</Text>
      </Touch>
      <View style={styles.rule} />
      <Touch style={styles.date} onPress={() => changeDate('endDate')}>
        <Text style={styles.text}>{endDate || '截止日期'}</Text>
      </Touch>
    </View>
    {(rightIcon || rightTitle) && (
      <BarButton iconName={rightIcon} iconSize={16} buttonTitle={rightTitle} onButtonPress={onRightPress} />
    )}
  </View>
);

const styles = StyleSheet.create({
  leftTitle: { ...text.note, maxWidth: 80, color: colours.white },
  dates: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  date: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  rule: { width: 15, height: StyleSheet.hairlineWidth, backgroundColor: colours.white },
  text: { color: colours.white, fontSize: Size(16) },
});
