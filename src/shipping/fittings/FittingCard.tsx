import { StyleSheet, Text, TextInput, View } from 'react-native';
import { checkPrice } from '@/base/tools/checks';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { NumberStepper } from '@/ui/NumberStepper';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { BaseSelModal } from '../kit/BaseSelModal';
import type { DropOption, FittingLine } from '../records';

interface FittingCardProps {
  line: FittingLine;
  position: number;
  uses?: DropOption[] | null;
  onChange(changes: Partial<FittingLine>): void;
  onRemove(): void;
}

/** A fitting of the plan: its use, price and quantity can still be changed. */
export const FittingCard = ({ line, position, uses, onChange, onRemove }: FittingCardProps) => {
  const price = String(line.unitPrice ?? '');
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <StateTag text={line.deliveryTypeName} color={colours.blue} />
        <Text style={styles.model}>{line.deliveryBaseDataName}</Text>
        <Text style={styles.position}>{String(position + 1).padStart(2, '0')}</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.customer}>
          客户名称：<Text style={text.value}>{line.customerName}</Text>
        </Text>
        <RowButton text="删除" onPress={onRemove} />
      </View>
      <View style={styles.line}>
        <Text style={text.label}>用途：</Text>
        <BaseSelModal
          data={uses}
          label="label"
          currentValue={line.used}
          rightIcon={{ name: 'sanjiaoxingxia' }}
          ContextMenuStyle={styles.menu}
          onSelect={({ label }: DropOption) => onChange({ used: label })}
          style={styles.use}
        />
        <Text style={text.label}>
          基地：<Text style={text.value}>{line.proBaseObj?.label}</Text>
        </Text>
      </View>
      <View style={styles.line}>
        <Text style={text.label}>单价: </Text>
        <TextInput
          value={price}
          onChangeText={(typed) => onChange({ unitPrice: checkPrice(typed, price) })}
          keyboardType="decimal-pad"
          aria-label="单价"
          style={styles.price}
        />
        <NumberStepper cishu={line.numbers} minValue={1} changedText={(numbers) => onChange({ numbers })} />
        <Text style={text.value}>{line.unit}</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 6, marginTop: 10, padding: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  model: { ...text.heading, flex: 1 },
  position: { ...text.heading, color: colours.faint },
  customer: { ...text.label, flex: 1 },
  use: { flex: 1, minHeight: 30 },
  menu: { width: 160 },
  price: {
    ...text.input,
    width: 80,
    height: 30,
    paddingHorizontal: 6,
    paddingVertical: 0,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
});
