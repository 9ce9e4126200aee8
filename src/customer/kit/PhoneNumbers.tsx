import { Fragment } from 'react';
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
      <Fragment key={index}>
        {index > 0 && <Text style={text.value}> / </Text>}
        <PhoneNumber phone={phone} />
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  numbers: { flex: 1, flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap' },
  // A finger needs room.
  number: { ...text.value, paddingVertical: 12, color: colours.link },
});
