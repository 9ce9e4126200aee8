import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { VerticalDash } from '@/ui/marks/VerticalDash';
import { text } from '@/ui/text';
import { getVlaue } from '@/workflow/parts';

interface PaymentCardProps {
  payer: unknown;
  date?: string;
  /** What kind of money it is. */
  nature?: string;
  account: unknown;
  amount?: string | number | null;
  style?: StyleProp<ViewStyle>;
}

/** A payment, from who paid to where it went. */
export const PaymentCard = ({ payer, date, nature, account, amount, style }: PaymentCardProps) => (
  <View style={[styles.card, style]}>
    <View style={styles.way}>
      <Badge word="付" color={colours.orange} />
      <VerticalDash />
      <Badge word="收" color={colours.blue} />
    </View>
    <Fields
      fields={[
        ['付款单位', getVlaue(payer)],
        [
          '打款日期',
          <Text style={text.value}>
            {date || '-'}
            {nature ? <Text style={styles.nature}>{`  ${nature}`}</Text> : null}
          </Text>,
        ],
        ['收款账户', getVlaue(account)],
        ['收款金额', `${isDataValid(amount) ? amount : '-'}元`],
      ]}
      style={styles.fields}
    />
  </View>
);

const Badge = ({ word, color }: { word: string; color: string }) => (
  <Text style={[styles.badge, { backgroundColor: color }]}>{word}</Text>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 10, padding: 10, borderRadius: 6, backgroundColor: colours.tint },
  way: { alignItems: 'center', justifyContent: 'center', gap: 4 },
  badge: {
    ...text.tag,
    width: 22,
    lineHeight: 22,
    borderRadius: 11,
    textAlign: 'center',
    overflow: 'hidden',
  },
  nature: { color: colours.link },
  fields: { flex: 1 },
});
