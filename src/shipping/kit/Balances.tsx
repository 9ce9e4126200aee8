import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

type Amount = number | string | null | undefined;

const shown = (amount: Amount) => `￥${isDataValid(amount) ? amount : 0}`;

interface BalancesProps {
  account: Amount;
  effective: Amount;
  /** Stands beside them. */
  children?: ReactNode;
}

/** What the dealer has on his account, and how much of it is free. */
export const Balances = ({ account, effective, children }: BalancesProps) => (
  <View style={styles.band}>
    <Text style={text.label}>
      账户余额 <Text style={styles.amount}>{shown(account)}</Text>
    </Text>
    <Text style={text.label}>
      有效余额 <Text style={styles.amount}>{shown(effective)}</Text>
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    columnGap: 12,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: colours.white,
  },
  amount: { color: colours.red, fontWeight: 'bold' },
});
