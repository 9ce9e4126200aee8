import { StyleSheet, Text, View } from 'react-native';
import { dial } from '@/kit/dial';
import { colours } from '@/ui/colours';
import { PressText } from '@/ui/press/PressText';
import { text } from '@/ui/text';

/** A tap calls it. */
export const PhoneNumber = ({ phone }: { phone: string }) => (
  <PressText selectable role="link" style={styles.number} onPress={() => dial(phone)}>
    {phone}
  </PressText>
);

/** The numbers of a customer beside each other. */
export const PhoneNumbers = ({ phones }: { phones: string[] }) => (
  <View style={styles.numbers}>
    {phones.map((phone, index) => (
      <Text key={index} style={text.value}>
        {index > 0 && ' / '}
        <PhoneNumber phone={phone} />
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  numbers: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
  number: { ...text.value, color: colours.blue },
});
