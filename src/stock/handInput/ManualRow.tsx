import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { wholeNumber } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { Tick } from '@/ui/marks/Tick';
import { NumberStepper } from '@/ui/NumberStepper';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { ProductAttr, type AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { useAmountGuard } from '../amountGuard';
import { amountColor } from '../product/submitted';
import type { ManualProduct } from './ManualInputList';

interface ManualRowProps {
  row: ManualProduct;
  isOn: boolean;
  onToggle(): void;
  title: string;
  content: string;
  priceTitle: ReactNode;
  prices: AttrColumn[];
  onAmount(amount: string | number): void;
  /** The user is about to type. */
  onFocus(): void;
  onEdit?(): void;
}

/** A product that can be ticked, with its number of pieces and, where it is sold, its prices. */
export function ManualRow({
  row,
  isOn,
  onToggle,
  title,
  content,
  priceTitle,
  prices,
  ...act
}: ManualRowProps) {
  const amount = String(row.amount ?? 1);
  const pieces = wholeNumber(amount);
  const guard = useAmountGuard(amount, act.onAmount);
  return (
    <View style={styles.card}>
      <Touch
        role="checkbox"
        aria-checked={isOn}
        onPress={onToggle}
        style={[basestyle.horizontal, styles.head]}
      >
        <Tick isOn={isOn} />
        <Text numberOfLines={1} style={[text.heading, styles.department]}>
          {row.zhizaobm}
        </Text>
        {priceTitle}
      </Touch>
      <Text style={text.value}>{title}</Text>
      <Text numberOfLines={3} style={text.note}>
        {content}
      </Text>
      {prices.length > 0 && <ProductAttr header={prices} rowData={row} valueColor={amountColor} />}
      {isOn && (
        <View style={[basestyle.horizontal, styles.foot]}>
          <Text style={text.label}>数量:</Text>
          <NumberStepper
            cishu={amount}
            plus={() => act.onAmount(pieces + 1)}
            minus={() => act.onAmount(Math.max(pieces - 1, 1))}
            changedText={(typed: string) => act.onAmount(typed.replace(/[^\d.]/g, '').slice(0, 9))}
            onBlur={() => act.onAmount(Math.max(pieces, 1))}
            onFocus={act.onFocus}
            focusprops={guard}
          />
          {act.onEdit && <RowButton text="编辑" onPress={act.onEdit} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 4, marginBottom: 10, paddingHorizontal: 12, paddingBottom: 12 },
  head: { gap: 8, minHeight: 44 },
  department: { flex: 1 },
  foot: { gap: 10, marginTop: 6 },
});
