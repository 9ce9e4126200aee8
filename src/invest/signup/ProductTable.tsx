import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { checkPrice } from '@/base/tools/checks';
import { isDataValid } from '@/base/isDataValid';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { typedDigits } from '@/ui/form/numbers';
import { Tick } from '@/ui/marks/Tick';
import { NumberStepper } from '@/ui/NumberStepper';
import { Touch } from '@/ui/press/Touch';
import { CellInput } from '@/ui/table/CellInput';
import { text } from '@/ui/text';
import { priced, sumsOf, type ProductChoice } from './products';
import type { SignUpProduct } from './signUps';

/** One for each of the `widths`. */
type Cells = readonly ReactNode[];

/** A text that stands alone in its cell, or a dash for a missing one. */
const Word = ({ children, style }: { children?: string | number | null; style?: TextStyle }) => (
  <Text style={[text.value, styles.word, style]}>{isDataValid(children) ? children : '-'}</Text>
);

const Line = ({ cells, isShaded }: { cells: Cells; isShaded?: boolean }) => (
  <View style={[styles.line, isShaded && styles.shaded]}>
    {widths.map((flex, index) => (
      <View key={index} style={[styles.cell, { flex }]}>
        {cells[index]}
      </View>
    ))}
  </View>
);

const fixedCells = ({ productType, amount, unitPrice, totalPrice }: SignUpProduct): Cells =>
  [productType, amount, unitPrice, totalPrice].map((value, index) => (
    <Word key={index} style={styles.quiet}>
      {value}
    </Word>
  ));

function openCells(row: SignUpProduct, choice: ProductChoice): Cells {
  const isTaken = choice.has(row);
  const product = choice.edited(row);
  const { productType, amount, unitPrice } = product;
  const { totalPrice } = priced(product);
  const model = (
    <Touch
      role="checkbox"
      aria-checked={isTaken}
      onPress={() => choice.toggle(row)}
      hitSlop={6}
      style={styles.model}
    >
      <Tick isOn={isTaken} size={15} />
      <Text style={[text.value, styles.name, !isTaken && styles.quiet]}>{productType}</Text>
    </Touch>
  );
  if (!isTaken) return [model, <Word>{amount}</Word>, <Word>{unitPrice}</Word>, <Word>{totalPrice}</Word>];
  const count = (quantity: number) => choice.edit(row, { amount: String(Math.max(0, quantity)) });
  return [
    model,
    <NumberStepper
      width={screenWidth / 4}
      height={28}
      cishu={amount}
      plus={() => count(wholeNumber(amount) + 1)}
      minus={() => count(wholeNumber(amount) - 1)}
      changedText={(typed: string) => choice.edit(row, { amount: typedDigits(typed) })}
      focusprops={{ 'aria-label': `${productType}数量` }}
    />,
    <CellInput
      column={{ keyboardType: 'decimal-pad' }}
      placeholder="输入单价"
      aria-label={`${productType}单价`}
      value={unitPrice}
      onChangeText={(typed) => choice.edit(row, { unitPrice: checkPrice(typed, String(unitPrice ?? '')) })}
      style={styles.input}
    />,
    totalPrice ? <Word>{totalPrice}</Word> : <Text style={[text.value, styles.hint]}>金额</Text>,
  ];
}

interface ProductTableProps {
  rows: SignUpProduct[];
  /** How much of the price is subsidised, in percent. */
  percent?: string | number | null;
  /** Without it the table is only looked at. */
  choice?: ProductChoice;
}

/** Models with quantity and price, and what comes of them. */
export function ProductTable({ rows, percent, choice }: ProductTableProps) {
  const sums = sumsOf(choice ? choice.priced : rows, percent);
  const lines: Cells[] = [
    ...rows.map((row) => (choice ? openCells(row, choice) : fixedCells(row))),
    [<Word>总计</Word>, <Word>{sums.quantity}</Word>, null, <Word>{sums.total}</Word>],
    [
      <Word>补贴比例</Word>,
      <Word>{isDataValid(percent) ? `${percent}%` : ''}</Word>,
      choice ? null : <Word>补贴金额</Word>,
      <Word style={choice ? undefined : styles.red}>{sums.subsidy}</Word>,
    ],
  ];
  if (choice) lines.push([<Word>客户实付</Word>, null, null, <Word style={styles.red}>{sums.toPay}</Word>]);
  return (
    <View style={styles.table}>
      <Line
        cells={['型号', '数量', '销售单价', '金额'].map((title) => (
          <Word key={title}>{title}</Word>
        ))}
      />
      {lines.map((cells, index) => (
        <Line key={rows[index]?.productType ?? index} cells={cells} isShaded={index % 2 === 0} />
      ))}
    </View>
  );
}

const widths = [1.25, 1.35, 1, 1];

const styles = StyleSheet.create({
  table: { overflow: 'hidden', borderRadius: 4, backgroundColor: colours.white },
  line: { flexDirection: 'row', minHeight: 40 },
  shaded: { backgroundColor: '#F7F9FC' },
  cell: { minWidth: 0, alignItems: 'center', justifyContent: 'center', padding: 3 },
  // A long sum breaks before it leaves its cell.
  word: { maxWidth: '100%', textAlign: 'center' },
  model: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 4, minHeight: 34 },
  name: { flex: 1 },
  quiet: { color: colours.label },
  hint: { color: colours.hint },
  red: { color: '#F95A5A' },
  input: {
    height: 28,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colours.outline,
    backgroundColor: '#fff',
  },
});
