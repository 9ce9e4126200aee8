import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { NumberStepper } from '@/ui/NumberStepper';
import { Touch } from '@/ui/press/Touch';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { useAmountGuard } from '../amountGuard';
import type { ManualEntryRow } from '../types';
import { productFields, type KeyFamily } from '../product/productFields';
import type { ChosenParts } from './ChosenParts';

const { 档次, 其它 } = productFields;

export const partTitle = (part: ManualEntryRow, family: KeyFamily) =>
  [档次, 其它].map((field) => part[field[family]] ?? '').join('—');

interface PartsListProps {
  parts: ChosenParts;
  family: KeyFamily;
  prices: AttrColumn[];
  mayEdit(part: ManualEntryRow): boolean;
  onChangeNum(amount: number, part: ManualEntryRow, index: number): void;
  onEdit(part: ManualEntryRow, index: number): void;
  /** Who has just changed a number scans the next code. */
  onCode(code: string): void;
}

interface PartAmountProps {
  amount: number;
  onChange(amount: number): void;
  onCode(code: string): void;
}

const PartAmount = ({ amount, onChange, onCode }: PartAmountProps) => (
  <NumberStepper
    cishu={amount}
    minValue={0}
    changedText={onChange}
    focusprops={useAmountGuard(String(amount), (text) => onChange(Number(text)), onCode)}
  />
);

/** The parts that go with the scanned goods. */
export function PartsList({ parts, family, prices, mayEdit, onChangeNum, onEdit, onCode }: PartsListProps) {
  const { data, booking } = parts;
  if (!data.length) return null;
  const { customer_name, vehicle } = booking?.selection ?? {};
  const leftFrom = [customer_name, vehicle].filter(isDataValid).join(' ');
  return (
    <View style={styles.list}>
      <Text style={[text.heading, styles.heading]}>
        配件信息(共{data.length}条)
        {leftFrom !== '' && <Text style={text.note}>{`　待提交：${leftFrom}`}</Text>}
      </Text>
      {data.map((part, index) => {
        const isLocked = !mayEdit(part);
        return (
          <View key={index} style={styles.part}>
            <View style={styles.line}>
              <Text numberOfLines={3} style={[text.value, styles.title]}>
                {partTitle(part, family)}
              </Text>
              <PartAmount
                amount={parts.amountOf(part)}
                onChange={(amount) => onChangeNum(amount, part, index)}
                onCode={onCode}
              />
              <Touch
                aria-label="编辑配件"
                disabled={isLocked}
                onPress={() => onEdit(part, index)}
                hitSlop={10}
              >
                <IconFont name="xiepinglun" size={Size(16)} color={isLocked ? colours.faint : colours.blue} />
              </Touch>
            </View>
            <Fields
              fields={prices.map(({ title = '', label = '', defaultValue = '0' }) => [
                title,
                String(part[label] || defaultValue),
              ])}
              style={styles.prices}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: 8, paddingHorizontal: 12, backgroundColor: colours.white },
  heading: { paddingVertical: 10 },
  part: { gap: 4, paddingVertical: 8, borderTopWidth: 1, borderColor: colours.rule },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
