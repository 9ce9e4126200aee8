import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { ReceiptAddress } from '../records';

/** An address that was just picked has its house number apart. */
const wholeText = ({ address_detail = '', detail }: ReceiptAddress) =>
  detail && !address_detail.includes(detail) ? address_detail + detail : address_detail;

interface ReceiptAddressRowProps {
  address: ReceiptAddress;
  onPress(): void;
}

/** Where the doors go. A press chooses another address. */
export const ReceiptAddressRow = ({ address, onPress }: ReceiptAddressRowProps) => (
  <Touch onPress={onPress} style={styles.row}>
    <IconFont name="receipt-address" size={Size(26)} color={colours.blue} />
    {address.address_detail ? (
      <View style={styles.texts}>
        <Text style={styles.person}>
          {address.linkman} <Text style={styles.phone}>{address.telphone}</Text>
        </Text>
        <Text style={styles.address}>{wholeText(address)}</Text>
      </View>
    ) : (
      <Text style={[styles.texts, styles.none]}>请选择收货地址</Text>
    )}
    <IconFont name="return-01" size={Size(14)} color={colours.faint} />
  </Touch>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 64,
    padding: 10,
    backgroundColor: colours.white,
  },
  texts: { flex: 1 },
  person: text.heading,
  phone: { color: colours.label, fontWeight: 'normal' },
  address: text.label,
  none: { ...text.body, color: colours.warning },
});
