import { StyleSheet, Text, View } from 'react-native';
import { dial } from '@/kit/dial';
import { colours } from '@/ui/colours';
import { PressText } from '@/ui/press/PressText';
import { text } from '@/ui/text';

/** The numbers of a customer beside each other. A tap on one calls it. */
export const PhoneNumbers = ({ phones }: { phones: string[] }) => (
  <View style={styles.numbers}>
    {phones.map((phone, index) => (
      <Text key={index} style={text.value}>
        {index > 0 && ' / '}
        <PressText selectable role="link" style={styles.number} onPress={() => dial(phone)}>
          {phone}
        </PressText>
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  numbers: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
  number: { color: colours.blue },
});
