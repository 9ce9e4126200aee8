import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import type { RowAction } from './rowActions';

interface RowActionButtonsProps {
  actions: RowAction[];
  /** Says so in place of a button. */
  isCancelled?: boolean;
}

/** The actions of a card as text buttons. */
export const RowActionButtons = ({ actions, isCancelled }: RowActionButtonsProps) =>
  (actions.length > 0 || isCancelled) && (
    <View style={styles.row}>
      {isCancelled && <Text style={[text.label, styles.cancelled]}>已取消</Text>}
      {actions.map(({ title, color, onPress }) => (
        <RowButton key={title} filled={title === '审核'} text={title} color={color} onPress={onPress} />
      ))}
    </View>
  );

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  // As high as the buttons.
  cancelled: { lineHeight: 28 },
});
