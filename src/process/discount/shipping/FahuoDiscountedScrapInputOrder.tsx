import { StyleSheet, Text, View } from 'react-native';
import { failure, success, type Outcome } from '@/base/outcome';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { NumberStepper } from '@/ui/NumberStepper';
import { ASListRow } from '@/ui/rows/ASListRow';
import { text } from '@/ui/text';
import { CusBottomButton, type FieldValues } from '@/workflow/parts';
import type { ScrapEvents } from '../scrap';
import { lineQuery, type OrderLine } from './shippingScrap';

interface InputOrderParams {
  /** What the field of the order number asks when something happens to it. */
  urls: ScrapEvents;
  callback(lines: FieldValues[]): void;
}

interface TypedLine {
  lbOrderNo: string;
  lbItemNo: string;
  lbScrapQuantity: number;
  /** Why it can't be taken as it was typed. */
  problem?: string;
}

const emptyLine: TypedLine = { lbOrderNo: '', lbItemNo: '', lbScrapQuantity: 1 };

/** What was typed anew has yet to be looked up. */
const follows = () => ({ problem: '' });

const lineRows = ({ lbScrapQuantity, problem }: TypedLine): Row<TypedLine>[] => [
  { kind: 'text', title: '订单号', field: 'lbOrderNo', hint: '请输入订单号', follows },
  { kind: 'text', title: '项次', field: 'lbItemNo', hint: '请输入项次', follows },
  {
    kind: 'own',
    field: 'lbScrapQuantity',
    render: (set) => (
      <ASListRow title="数量">
        <View style={styles.quantity}>
          <NumberStepper
            cishu={lbScrapQuantity}
            minValue={1}
            changedText={(quantity: number) => set({ lbScrapQuantity: quantity, problem: '' })}
          />
        </View>
      </ASListRow>
    ),
  },
  {
    kind: 'own',
    field: 'problem',
    shown: Boolean(problem),
    render: () => <Text style={styles.problem}>{problem}</Text>,
  },
];

/** Why a line can't be taken, if so. */
function problemOf({ lbScrapQuantity }: TypedLine, found: Outcome<OrderLine | null>) {
  if (!found.ok) return found.text;
  if (!found.data?.lbOrderNo) return '未查询到该订单项次！';
  const balance = wholeNumber(found.data.lbBalance);
  return lbScrapQuantity > balance ? `数量不能大于账面结存${balance}！` : '';
}

/** Takes lines of orders by their numbers. The form gets them once every one is known and within its balance. */
export class FahuoDiscountedScrapInputOrder extends RowFormScreen<InputOrderParams> {
  override title = '手动填写';
  protected override backend = 'workflow' as const;

  form = this.rowForm<{ lines: TypedLine[] }>({ lines: [emptyLine] }, () => [
    { kind: 'lines', title: '订单', field: 'lines', line: emptyLine, rows: lineRows, add: '添加订单' },
  ]);

  protected override opened() {
    this.form.isToBeSent = true;
  }

  private find = async (typed: TypedLine) => {
    const found = await this.api.get<OrderLine | null>('getOrderItem', lineQuery(typed));
    const line = { ...(found.ok && found.data), lbScrapQuantity: typed.lbScrapQuantity };
    return { line, typed: { ...typed, problem: problemOf(typed, found) } };
  };

  private submit = this.sends(this.form, {
    reads: true,
    wait: '',
    send: async ({ lines }) => {
      const found = await Promise.all(lines.map(this.find));
      this.form.set({ lines: found.map(({ typed }) => typed) });
      return found.some(({ typed }) => typed.problem)
        ? failure('请修改有误的订单！')
        : success(found.map(({ line }) => line));
    },
    then: (lines) => {
      this.params.callback(lines);
      this.back();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text="确定" onClick={this.submit} />;
  }
}

const styles = StyleSheet.create({
  quantity: { flex: 1, alignItems: 'flex-end', paddingRight: 10 },
  problem: {
    ...text.value,
    paddingHorizontal: 10,
    paddingVertical: 8,
    color: colours.red,
    backgroundColor: colours.white,
  },
});
