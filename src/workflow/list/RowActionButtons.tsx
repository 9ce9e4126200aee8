import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { RowButton } from '@/ui/press/RowButton';
import type { RowAction } from './rowActions';

const blue = '#3689F5';

interface RowActionButtonsProps {
  actions: RowAction[];
  /** Says so in place of a button. */
  isCancelled?: boolean;
}

/** The actions of a card as text buttons. */
export const RowActionButtons = ({ actions, isCancelled }: RowActionButtonsProps) =>
  (actions.length > 0 || isCancelled) && (
    <View style={styles.row}>
      {isCancelled && <Text style={styles.cancelled}>已取消</Text>}
      {actions.map(({ title, color = blue, onPress }) => (
        <RowButton key={title} text={title} color={color} onPress={onPress} />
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
    borderColor: '#E4E9F1',
  },
  cancelled: { color: '#A3B1C2', fontSize: Size(13), lineHeight: 28 },
});
