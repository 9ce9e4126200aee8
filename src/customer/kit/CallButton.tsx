import { StyleSheet } from 'react-native';
import { dial } from '@/kit/dial';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';

/** A mobile number as 138 0000 0001. Others have groups of their own, such as 0571-88001234. */
export const inGroups = (phone?: string | number | null) =>
  String(phone ?? '')
    .replace(/\s/g, '')
    .replace(/^(\d{3})(\d{4})(\d{4})$/, '$1 $2 $3');

/** Opens the dialler, where there is a number. */
export const CallButton = ({ phone, color = colours.blue }: { phone?: string; color?: string }) =>
  phone ? (
    <Touch aria-label="拨打电话" hitSlop={6} onPress={() => dial(phone)} style={styles.button}>
      <IconFont name="phone-call-outline" size={16} color={color} />
    </Touch>
  ) : null;

const styles = StyleSheet.create({
  button: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colours.lightBlue,
  },
});
