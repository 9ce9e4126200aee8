import { convertToBigNumber } from '@/base/tools/chineseNumbers';
import { isNumber } from '@/base/tools/checks';
import type { Content } from '@/kit/Content';
import { money, sum } from '@/kit/money';
import type { AnyRow, FilledRow, Row } from '@/ui/form/rows';
import { CategoryPicker, type Category } from './CategoryPicker';
import type { CategoryNode } from './records';

/** A priced line of a contract. The service exchanges all of it as texts. */
export interface Goods extends Partial<Category> {
  unit: string;
  quantity: string;
  unitPrice: string;
}

const usualAmounts = { line: 'amount', total: 'sumAmount', capital: 'amountCapital' };

interface GoodsSettings<Field extends string, Line extends Goods> {
  /** Where the form has its lines. */
  field: Field;
  /** One that the user adds. */
  line: Line;
  /** Stands above a line, in front of its number. */
  title?: string;
  /** What a line has beside category, quantity and price. */
  rows?(line: Line): Row<Line>[];
  /** In the place of the category. */
  product?: Row<Line>;
  /** What its unit is chosen from, if it is. */
  units?: readonly string[];
  /** Under which names the amount of a line, the total, and that in capitals are sent. */
  amounts?: typeof usualAmounts;
  /** Told of a line that is not complete. */
  incomplete?(number: number): string;
  /** Titles and hints that are not the usual ones. */
  words?: { quantity?: FilledRow; unitPrice?: FilledRow; amount?: string };
}

interface Host<Field extends string, Line> {
  form: { values: Record<Field, Line[]> };
  readOnly: boolean;
  categories: Content<CategoryNode[]>;
}

export const goodsUnits = ['樘', '㎡', '个', '扇'];

/** As the service rounds it: signed contracts are worked out anew, and must not change by a cent. */
const amountOf = ({ quantity, unitPrice }: Goods) =>
  isNumber(quantity) && isNumber(unitPrice) ? (Number(quantity) * Number(unitPrice)).toFixed(2) : '';

export const totalOf = (lines: Goods[] = []) => money(sum(lines.map(amountOf)));

/** A total is written in capitals without its empty cents. */
const capitalOf = (total: string) => convertToBigNumber(Number(total));

/** A change of the unit makes no quantity wrong that was typed before. */
const decimalsOf = ({ unit, quantity }: Goods) =>
  unit === '㎡' ? 6 : Math.max(2, String(quantity ?? '').split('.')[1]?.length ?? 0);

/**
 * The lines of a contract with their total. Amounts are worked out whenever they are drawn or sent:
 *
 *     ...goodsRows(this, { field: 'contractInvoiceForms', line: noGoods, units: goodsUnits, rows: () => [ … ] })
 */
export function goodsRows<Field extends string, Line extends Goods>(
  { form, readOnly, categories }: Host<Field, NoInfer<Line>>,
  settings: GoodsSettings<Field, Line>,
): Row<Record<Field, Line[]>>[] {
  const { field, line: added, title = '产品', amounts = usualAmounts, units, words = {} } = settings;
  const { incomplete = (number: number) => `请正确的完善产品${number}信息` } = settings;

  const categoryOf = (line: Line, missing: string): Row<Category> => ({
    kind: 'own',
    field: 'productType',
    missing: !line.productType && missing,
    render: (set) => (
      <CategoryPicker line={line as Category} tree={categories} readOnly={readOnly} onChange={set} />
    ),
  });

  const rowsOf = (line: Line, position: number) => {
    const gap = incomplete(position + 1);
    const details = [settings.product ?? categoryOf(line, gap), ...(settings.rows?.(line) ?? [])] as AnyRow[];
    if (units) details.push({ kind: 'choice', title: '计量单位', field: 'unit', options: units, hint: '樘' });
    const missing = `请输入正确的产品${position + 1}数量与单价`;
    const decimals = decimalsOf(line);
    return [
      ...details.map((row) => ({ missing: gap, ...row })),
      { kind: 'number', title: '数量', field: 'quantity', decimals, missing, ...words.quantity },
      { kind: 'number', title: '单价', field: 'unitPrice', decimals: 2, missing, ...words.unitPrice },
      { kind: 'show', title: words.amount ?? '金额', field: amounts.line, text: amountOf(line) },
    ];
  };

  const total = totalOf(form.values[field]);
  return [
    { kind: 'lines', title, field, line: added, rows: rowsOf },
    { kind: 'show', title: '合计金额', field: amounts.total, text: total },
    { kind: 'show', title: '大写金额', field: amounts.capital, text: capitalOf(total) },
  ] as Row<any>[] as Row<Record<Field, Line[]>>[];
}
