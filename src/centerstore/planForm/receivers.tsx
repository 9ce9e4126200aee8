import { Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

/** Who received the goods of an earlier plan, and where. */
export interface ReceiverHistoryEntry {
  customer_name?: string;
  customer_phone?: string;
  receiver?: string;
  receiver_phone?: string;
  delivery_address?: string;
  address_detail?: string;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    openCenterStorageHistoryReceiver: ReceiverHistoryEntry[];
  }
}

const phoneOf = ({ receiver_phone, customer_phone }: ReceiverHistoryEntry) =>
  receiver_phone || customer_phone;

/** An earlier receiver as he fills in the form. The customer stays. */
export const receiverOf = (entry: ReceiverHistoryEntry) => ({
  receiver: entry.receiver ?? '',
  receiver_phone: phoneOf(entry) ?? '',
  delivery_address: entry.delivery_address ?? '',
  address_detail: entry.address_detail ?? '',
});

export const receiverMatches = (key: string) => (entry: ReceiverHistoryEntry) =>
  [entry.receiver, phoneOf(entry), entry.delivery_address, entry.address_detail].some((part) =>
    part?.includes(key.trim()),
  );

export const ReceiverOption = ({ entry, isCurrent }: { entry: ReceiverHistoryEntry; isCurrent: boolean }) => {
  const color = isCurrent ? colours.blue : colours.label;
  return (
    <View>
      <Text style={[text.body, { color }]}>{`${entry.receiver ?? ''}\u2003${phoneOf(entry) ?? ''}`}</Text>
      {entry.delivery_address ? <Text style={[text.note, { color }]}>{entry.delivery_address}</Text> : null}
    </View>
  );
};
