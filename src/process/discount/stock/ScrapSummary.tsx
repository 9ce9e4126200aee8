import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { across } from '@/ui/gradients';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';
import { getVlaue } from '@/workflow/parts';
import { statusStyle, topColor } from './statusStyles';
import type { StockScrap } from './stockScrap';

/** Who applies and who handles the goods, in which way, and what that brings and costs. */
export const ScrapSummary = ({ form }: { form: StockScrap }) => {
  const look = statusStyle(form.status);
  const people = [
    ['申请', form.applyUser, form.applierPhone],
    ['处理', form.handler, form.handlerPhone],
  ] as const;
  const values = [
    ['处理方式', getVlaue(form.handleWay)],
    ['处理收入', `￥${form.handlerInCome ?? '-'}`],
    ['处理损失', `￥${form.handlerLoss ?? '-'}`],
  ] as const;
  return (
    <LinearGradient colors={[topColor(form.status), colours.white]} style={styles.card}>
      <Text style={[text.title, { color: look.titleColor }]}>{look.statusName}</Text>
      {people.map(([role, name, phone]) => (
        <View key={role} style={styles.person}>
          <IconFont name="touxiang" size={32} color={look.blockTitleColor} />
          <LinearGradient {...across} colors={['#5D738D', '#1C2838']} style={styles.tag}>
            <Text style={text.tag}>{role}</Text>
          </LinearGradient>
          <Text style={[text.heading, styles.name, { color: look.titleColor }]}>
            {getVlaue(name)}
            <Text style={[text.note, { color: look.color }]}>
              {'　'}
              {phone}
            </Text>
          </Text>
        </View>
      ))}
      <View style={styles.values}>
        {values.map(([title, value]) => (
          <LinearGradient key={title} {...across} colors={look.blockColors} style={styles.value}>
            <Text style={[text.note, styles.bold, { color: look.blockTitleColor }]}>{title}</Text>
            <Text style={[text.value, styles.bold, { color: look.blockValueColor }]}>{value}</Text>
          </LinearGradient>
        ))}
      </View>
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 12, marginBottom: 10, padding: 14 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tag: { paddingHorizontal: 5, paddingVertical: 1, borderRadius: 3 },
  name: { flex: 1 },
  values: { flexDirection: 'row', gap: 8 },
  value: { flex: 1, gap: 4, padding: 10, borderRadius: 6 },
  bold: { fontWeight: 'bold' },
});
