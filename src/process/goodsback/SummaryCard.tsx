import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { across } from '@/ui/gradients';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';
import { getVlaue } from '@/workflow/parts';
import type { GoodsReturn } from './goodsReturn';
import { summaryLook } from './statusLooks';

interface SummaryCardProps {
  form: GoodsReturn;
  statusName?: string;
}

/** Who returns goods, where to and how, and what has become of it. */
export const SummaryCard = ({ form, statusName }: SummaryCardProps) => {
  const look = summaryLook(form.status);
  const caption = [text.note, { color: look.titleColor }];
  const value = [text.value, styles.value, { color: look.valueColor }];
  const depts = [
    ['一级部门', form.wfFirstLevelDept],
    ['部门/片区', form.wfSecondLevelDept],
    ['科室/经营部', form.wfOffice],
  ] as const;
  const ways = [
    ['退回库房', form.wfReturnWarehouse],
    ['退回方式', form.wfReturnMethod],
  ] as const;
  return (
    <>
      <View style={styles.head}>
        <Text style={[text.title, styles.white]}>{statusName}</Text>
        <Text style={[text.note, styles.white]}>审批编号：{form.billNo}</Text>
      </View>
      <LinearGradient colors={look.blockLinearbg} locations={[0, 0.5]} style={styles.card}>
        <View style={styles.applicant}>
          <IconFont name="touxiang" size={45} color={look.titleColor} />
          <View style={styles.person}>
            <View style={styles.name}>
              <LinearGradient {...across} colors={['#5D738D', '#1C2838']} style={styles.tag}>
                <Text style={text.tag}>申请人</Text>
              </LinearGradient>
              <Text style={[text.heading, styles.shrinks, { color: look.color }]}>
                {getVlaue(form.wfApplyUserName)}
                <Text style={[text.note, styles.phone]}>/{form.wfApplyUserPhone}</Text>
              </Text>
            </View>
            <Text style={[text.note, { color: look.returnDateColor }]}>退回日期：{form.wfReturnDate}</Text>
          </View>
        </View>
        <View style={styles.columns}>
          {depts.map(([title, dept], index) => (
            <View key={title} style={[styles.column, index > 0 && styles.ruled]}>
              <Text style={caption}>{title}</Text>
              <Text style={value}>{getVlaue(dept) || '-'}</Text>
            </View>
          ))}
        </View>
        <View style={styles.columns}>
          {ways.map(([title, chosen]) => (
            <LinearGradient key={title} {...across} colors={look.subBlockLinearbg} style={styles.box}>
              <Text style={caption}>{title}</Text>
              <Text style={[value, styles.bold]}>{getVlaue(chosen)}</Text>
            </LinearGradient>
          ))}
        </View>
      </LinearGradient>
    </>
  );
};

const styles = StyleSheet.create({
  head: { gap: 4, paddingHorizontal: 20, paddingBottom: 12 },
  white: { color: colours.white },
  card: { ...basestyle.card, gap: 14, marginBottom: 10, padding: 14 },
  applicant: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  person: { flex: 1, gap: 4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tag: { paddingHorizontal: 5, paddingVertical: 1, borderRadius: 3 },
  shrinks: { flexShrink: 1 },
  phone: { fontWeight: 'normal' },
  columns: { flexDirection: 'row', gap: 10 },
  column: { flex: 1, gap: 4, alignItems: 'center' },
  ruled: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: colours.outline },
  value: { textAlign: 'center' },
  box: { flex: 1, gap: 4, alignItems: 'center', padding: 10, borderRadius: 6 },
  bold: { fontWeight: 'bold' },
});
