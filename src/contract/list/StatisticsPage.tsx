import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';

interface Partner {
  rankingNumber: number | string;
  partner: string;
}

interface Statistics {
  checkedOnMonth?: string | number | null;
  month?: string | number | null;
  partnerList?: Partner[];
}

/** How many contracts have passed their review, and with whom most are made. */
export class StatisticsPage extends ListScreen<Partner> {
  protected override backend = 'sale' as const;
  list = this.paged<{}, Statistics>({
    load: () => this.api.get('getStatistics'),
    rows: ({ partnerList }) => partnerList,
  });

  protected override renderHeader() {
    const { checkedOnMonth, month } = (!this.list.errorText && this.list.first) || {};
    return (
      <>
        <View style={[styles.banner, { backgroundColor: AppColor }]}>
          <View style={styles.sum}>
            <Text style={styles.count}>{checkedOnMonth ?? '0'}</Text>
            <StateTag text="份" color={colours.white} textColor={colours.ink} />
          </View>
          <Text style={styles.month}>{month ?? '-'}月·已审核合同</Text>
        </View>
        <View style={styles.row}>
          <Text style={[text.label, styles.place]}>排位</Text>
          <Text style={text.label}>合作方</Text>
        </View>
      </>
    );
  }

  override renderRow = ({ rankingNumber, partner }: Partner) => (
    <View style={styles.row}>
      <Text style={[text.heading, styles.place]}>{rankingNumber}</Text>
      <Text style={styles.partner}>{partner}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { ...basestyle.card, gap: 4, marginVertical: 10, padding: 16 },
  sum: { ...basestyle.horizontal, gap: 8 },
  count: { color: colours.white, fontSize: Size(32), fontWeight: 'bold' },
  month: { ...text.value, color: colours.white },
  row: {
    ...basestyle.horizontal,
    minHeight: 44,
    paddingHorizontal: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  place: { width: 60, textAlign: 'center' },
  partner: { ...text.body, flex: 1 },
});
