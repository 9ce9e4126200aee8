import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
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
    <IconFont name="receipt-address" size={Size(26)} color="#58A0FF" />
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
    <IconFont name="return-01" size={Size(14)} color="#999" />
  </Touch>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 64,
    padding: 10,
    backgroundColor: '#fff',
  },
  texts: { flex: 1 },
  person: { color: '#28314E', fontSize: Size(15), lineHeight: Size(22), fontWeight: 'bold' },
  phone: { color: '#5A6984', fontWeight: 'normal' },
  address: { color: '#5A6984', fontSize: Size(13), lineHeight: Size(19) },
  none: { color: '#F99970', fontSize: Size(15) },
});
