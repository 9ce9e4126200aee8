import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { cheackNonInteger } from '@/base/tools/checks';
import { tokenInQuery } from '@/kit/Api';
import { sum } from '@/kit/money';
import { requireLogin } from '@/kit/requireLogin';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { TrainRecord } from '../types';
import { PlanLine } from './PlanLine';
import { isBaseStore, isComplete } from './train';
import { TrainLine, type TrainDetailLine } from './TrainLine';

export interface EntruckDetailParams {
  item: TrainRecord;
  /** How many pieces are on its vehicle. */
  plate_amount?: string | number;
  urls?: Urls;
  /** Called whenever pieces were taken off the train. */
  callback?(): void;
}

interface TrainDetail {
  list?: TrainDetailLine[];
  total_amount?: string | number;
  train_info?: TrainRecord;
}

/** Why so many pieces can't be taken off. */
export const unloadProblem = (amount: string, most: unknown) =>
  (!isDataValid(amount) && '请输入卸车数量！') ||
  (!cheackNonInteger(amount) && '卸车数量请输入整数！') ||
  (Number(amount) <= 0 && '卸车数量必须大于0') ||
  (Number(amount) > Number(most) && '卸车数量不能超过手输最大数量');

/** What is on a train. Pieces that were entered by hand can be taken off it here; scanned ones are scanned again. */
export class EntruckDetail extends ListScreen<TrainDetailLine, EntruckDetailParams> {
  override title = '查看详情';
  private readonly isBaseStore = isBaseStore();
  /** Pieces on the train when the tab below told how many its vehicle has. */
  private atFirst?: number;

  list = this.paged<{}, TrainDetail | null>({
    load: () =>
      this.api.get(this.params.item.detail_url ?? '', { isCentral: Number(this.isBaseStore) }, tokenInQuery),
    onFirstFailure: 'keep',
  });

  private get onTrain() {
    return sum(this.list.rows.map(({ amount }) => amount));
  }

  protected override opened() {
    this.list.subscribe(() => {
      if (this.list.page) this.atFirst ??= this.onTrain;
    });
  }

  private unload = async (line: TrainDetailLine, typed: string) => {
    if (!(await requireLogin())) return;
    const { product_md5, qc_price, manamount } = line;
    const amount = Number(typed);
    await this.run({
      check: () => unloadProblem(typed, manamount),
      wait: '提交中..',
      send: () =>
        this.api.post('unload_manual_url', {
          train_number: this.list.first?.train_info?.train_number,
          product_md5,
          qc_price,
          amount,
        }),
      done: '提交成功',
      then: () => {
        // They are off the train, whether or not it loads again.
        const rest = { amount: Number(line.amount) - amount, manamount: Number(manamount) - amount };
        this.list.update((lines) => lines.map((other) => (other === line ? { ...line, ...rest } : other)));
        this.params.callback?.();
        return this.busy.during(this.list.reload(), '');
      },
    });
  };

  protected override renderHeader() {
    if (!this.list.page) return null;
    const { train_info, total_amount = '' } = this.list.first ?? {};
    const train = train_info ?? {};
    const { plate_amount } = this.params;
    const unloaded = (this.atFirst ?? 0) - this.onTrain;
    const onVehicle = isDataValid(plate_amount) ? Number(plate_amount) - unloaded : '';
    return (
      <>
        <View style={styles.vehicle}>
          <Text style={text.heading}>{train.plate_number}</Text>
          <Text style={text.label}>{`车次:${train.shift_schedule ?? ''}\u2003 数量:${onVehicle}`}</Text>
        </View>
        <View style={styles.train}>
          <PlanLine train={train} />
          <View style={styles.line}>
            <Text style={[text.value, styles.first]}>
              {`${train.dept_name ?? ''}\u00a0${train.customer_name ?? ''}`}
            </Text>
            <Text style={text.label}>组别:{train.group_type}</Text>
            <Text style={text.label}>数量:{total_amount}</Text>
          </View>
        </View>
      </>
    );
  }

  override renderRow = (line: TrainDetailLine) => {
    const { train_info } = this.list.first ?? {};
    const mayUnload = train_info && !isComplete(train_info) && Number(line.manamount) > 0;
    return (
      <TrainLine
        line={line}
        hasAreaPrices={this.isBaseStore}
        onUnload={mayUnload ? (amount) => void this.unload(line, amount) : undefined}
      />
    );
  };
}

const styles = StyleSheet.create({
  vehicle: { ...basestyle.item_space_between_row, padding: 12, backgroundColor: colours.lightBlue },
  train: { gap: 6, marginBottom: 10, padding: 12, backgroundColor: colours.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  first: { flex: 1 },
});
