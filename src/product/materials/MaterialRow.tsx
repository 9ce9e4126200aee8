import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { PublicityItem } from './materials';
import { MaterialTitle } from './MaterialTitle';

interface MaterialRowProps {
  material: PublicityItem;
  onPress(): void;
  onEdit(): void;
  onRemove(): void;
}

export const MaterialRow = ({ material, onPress, onEdit, onRemove }: MaterialRowProps) => {
  const { content, created_time, allowdel } = material;
  /** A button that is merely disabled would leave its taps to the row. */
  const button = (name: string, act: () => void) => (
    <RowButton
      text={name}
      aria-disabled={!allowdel}
      color={allowdel ? undefined : colours.faint}
      onPress={() => allowdel && act()}
    />
  );
  return (
    <Touch holdsButtons onPress={onPress} style={styles.row}>
      <MaterialTitle material={material} numberOfLines={1} />
      <Text numberOfLines={1} style={text.label}>
        {content || '暂无描述'}
      </Text>
      <View style={styles.foot}>
        <Text style={[text.note, styles.time]}>{created_time}</Text>
        {button('删除', onRemove)}
        {button('编辑', onEdit)}
      </View>
    </Touch>
  );
};

const styles = StyleSheet.create({
  row: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  time: { flex: 1 },
});
