import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** Leads from the page of a customer to more about him. */
export const LinkRow = ({ title, onPress }: { title: string; onPress(): void }) => (
  <Touch onPress={onPress} style={styles.row}>
    <Text style={text.body}>{title}</Text>
    <IconFont name="return-01" size={Size(14)} color={colours.faint} />
  </Touch>
);

const styles = StyleSheet.create({
  row: { ...basestyle.card, ...basestyle.item_space_between_row, minHeight: 48, paddingHorizontal: 14 },
});
