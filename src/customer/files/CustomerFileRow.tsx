import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldToggle } from '@/ui/FoldCard';
import { IconFont } from '@/ui/IconFont';
import { useRowState } from '@/ui/list/rowState';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { CustomerRowHead, RowIcon } from '../kit/CustomerRowHead';
import { PhoneNumber } from '../kit/PhoneNumbers';
import type { CustomerFile } from '../records';
import { fileSections, getShowSchedule, type FileSection } from './completion';

/** The first number of a customer, and the others on demand. */
function Phones({ phones }: { phones: string[] }) {
  const [isOpen, setOpen] = useRowState('phones', false);
  return (
    <View style={styles.phones}>
      <View style={styles.numbers}>
        {(isOpen ? phones : phones.slice(0, 1)).map((phone, index) => (
          <PhoneNumber key={index} phone={phone} />
        ))}
      </View>
      {phones.length > 1 && (
        <FoldToggle isOpen={isOpen} onPress={() => setOpen(!isOpen)} style={styles.toggle} />
      )}
    </View>
  );
}

interface SectionLinkProps {
  title: string;
  isFilled: boolean;
  onPress(): void;
}

const SectionLink = ({ title, isFilled, onPress }: SectionLinkProps) => {
  const color = isFilled ? '#9DCAFF' : colours.blue;
  return (
    <Touch hitSlop={6} onPress={onPress} style={styles.link}>
      <Text style={[text.value, { color }]}>{title}</Text>
      <IconFont name={isFilled ? 'check-circle' : 'right'} size={Size(12)} color={color} />
    </Touch>
  );
};

interface CustomerFileRowProps {
  customer: CustomerFile;
  onPress(): void;
  onEdit(): void;
  onDelete(): void;
  onSection(section: FileSection): void;
}

/** A customer in the list, with what his file has and lacks. */
export function CustomerFileRow({ customer, onPress, onEdit, onDelete, onSection }: CustomerFileRowProps) {
  const { customerName, province, city, county, addressDetail, phoneList } = customer;
  return (
    <Touch holdsButtons onPress={onPress} style={styles.card}>
      <CustomerRowHead name={customerName} type={customer.customerTypeName}>
        <RowIcon name="bianji1" label={`修改${customerName}`} onPress={onEdit} />
        <RowIcon name="delete" label={`删除${customerName}`} onPress={onDelete} />
      </CustomerRowHead>
      <View style={styles.file}>
        <View style={styles.schedule}>
          <IconFont name="idcard" size={Size(12)} color={colours.white} />
          <Text style={text.tag}>{getShowSchedule(customer)}%</Text>
        </View>
        {fileSections.map((section) => (
          <SectionLink
            key={section.name}
            title={section.short}
            isFilled={customer[`isComplete${section.name}`] === true}
            onPress={() => onSection(section)}
          />
        ))}
      </View>
      <Text numberOfLines={2} style={text.label}>
        {[province, city, county, addressDetail].join('')}
      </Text>
      {Boolean(phoneList?.length) && <Phones phones={phoneList!} />}
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 6, marginBottom: 10, padding: 12 },
  file: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 },
  schedule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
    backgroundColor: colours.blue,
  },
  link: { flexDirection: 'row', alignItems: 'center', gap: 3, minHeight: 28 },
  // What a finger needs around a number reaches into the gaps.
  phones: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginVertical: -6,
  },
  numbers: { flexShrink: 1 },
  toggle: { minHeight: 28 },
});
