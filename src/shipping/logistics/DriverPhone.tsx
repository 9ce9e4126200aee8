import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { dial } from '@/kit/dial';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';

/** The driver's phone, with a button that calls him; nothing before there is a driver. */
export const DriverPhone = ({ phone }: { phone?: string | null }) =>
  isDataValid(phone) && (
    <View style={styles.line}>
      <Text selectable style={text.value}>
        {phone}
      </Text>
      <RowButton text="联系司机" onPress={() => dial(phone)} />
    </View>
  );

const styles = StyleSheet.create({
  // The button is higher than its line: the phone stays level with its label.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10, marginVertical: -5 },
});
