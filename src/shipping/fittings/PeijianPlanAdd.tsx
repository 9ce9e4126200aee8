import { createRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { emitEvent } from '@/base/events';
import { failure, pending, success } from '@/base/outcome';
import { isNewYear } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { takesLost } from '@/scan';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import { FormScreen } from '@/ui/screen/FormScreen';
import { text } from '@/ui/text';
import { ShipPlanTools } from '../kit/ShipPlanTools';
import type { BaseDropData, FittingLine, FittingPlan, FittingPlanParams, FittingResult } from '../records';
import { shipping } from '../shipping';
import { FittingCard } from './FittingCard';
import { FittingForm } from './FittingForm';
import { FittingList } from './FittingList';
import { addedLine, outdatedIn, problemWith, sentPlan } from './fittingRules';
import { OutdatedNames } from './OutdatedNames';
import { tellsFully } from './tellsFully';

/** Composes fittings: a plan of their own, more of them for a saved plan, or what travels with a new plan of doors. */
export class PeijianPlanAdd extends FormScreen<FittingPlanParams> {
  private readonly isForDoors = this.params.fromPage === 'doorOrderAdd';
  override title = this.isForDoors ? '添加配件' : '制作配件发货单';
  protected override backend = shipping;

  private readonly dialog = createRef<DialogModal>();
  private readonly form = this.fields<FittingLine>({});
  private readonly fittings = this.uses(
    new FittingList(this.params.invoiceNum || (this.isForDoors ? 'doorOrderAdd' : 'null'), takesLost(this)),
  );
  private readonly options = this.loads<BaseDropData>(
    () =>
      pending(async () => {
        const data = await ShipPlanTools.getJidiDropData(this.endpoints ?? {});
        return data ? success(data) : failure('基地数据加载失败');
      }),
    { later: true },
  );

  protected override async opened() {
    this.fittings.subscribe(() => this.fittings.lines.length || this.setDoubt(false));
    await this.fittings.begin(this.params.defaultData);
    await this.options.reload();
    this.checkInValidLabel();
  }

  private get planBase() {
    const { base, proBase = base } = this.params;
    return listOf(this.options.data?.product_base).find(({ value }) => String(value) === String(proBase));
  }

  /** Whether the server still offers what the fittings are and what they are for. If not, the user is told. */
  private checkInValidLabel() {
    const { types, uses } = outdatedIn(this.fittings.lines, this.options.data);
    if (!types.length && !uses.length) return true;
    this.dialog.current?.tip({
      title: '温馨提示',
      contentView: <OutdatedNames types={types} uses={uses} />,
    });
    return false;
  }

  private add = () => {
    Keyboard.dismiss();
    const { proBaseObj = this.planBase, ...line } = this.form.values;
    const added = addedLine({ ...line, proBaseObj }, this.fittings.lines);
    if (typeof added === 'string') this.tell(added);
    else this.fittings.add(added);
  };

  private submit = () => {
    const { isForDoors, fittings } = this;
    const { lines, totals } = fittings;
    const { invoiceNum } = this.params;
    if (!this.checkInValidLabel()) return;
    if (this.takesAllOut) return this.handBack();
    const problem = problemWith(lines);
    if (problem) return this.tell(problem);

    if (isForDoors) return this.handBack({ ...totals, data: sentPlan(lines, { comesBack: true }) });
    if (invoiceNum) return this.send(sentPlan(lines, { invoiceNum, base: this.planBase }));
    this.confirm();
  };

  private confirm() {
    const { fittings } = this;
    const { lines } = fittings;
    this.push('PeijianPlanConfirm', {
      postData: sentPlan(lines),
      countData: lines.length,
      defaultCustomer: lines[0]!.customerInfo,
      callback: () => fittings.clear(),
    });
  }

  /** The plan of doors had fittings, and is to have none. */
  private get takesAllOut() {
    return this.isForDoors && !this.fittings.lines.length && Boolean(this.params.defaultData?.length);
  }

  private handBack(result?: FittingResult) {
    this.params.callback?.(result);
    this.fittings.clear();
    this.back();
  }

  private send = (plan: FittingPlan) =>
    void this.run({
      wait: '',
      send: () => this.api.post('submitPeijian', plan),
      failed: tellsFully(this),
      done: '提交成功',
      then: () => {
        emitEvent('reFahuoPlanList');
        this.fittings.clear();
      },
    });

  protected override renderFields() {
    const { fittings, options } = this;
    const { invoiceNum } = this.params;
    return (
      <>
        <View style={[styles.top, { backgroundColor: isNewYear ? '#FE6363' : '#4B91ED' }]}>
          <View style={styles.form}>
            {this.renderLoadable(options, (loaded) => (
              <FittingForm
                form={this.form}
                base={this.form.values.proBaseObj ?? this.planBase}
                hasPlan={Boolean(invoiceNum)}
                options={loaded}
                urls={this.endpoints}
                onLoading={this.busy.follow}
                onAdd={this.add}
              />
            ))}
          </View>
        </View>
        <View style={styles.head}>
          {invoiceNum ? (
            <Text selectable style={text.label}>
              计划单编号： <Text style={text.value}>{invoiceNum}</Text>
            </Text>
          ) : (
            this.renderTotals()
          )}
        </View>
        {fittings.lines.map((line, position) => (
          <FittingCard
            key={position}
            line={line}
            position={position}
            uses={options.data?.fitting_used}
            onChange={(changes) => fittings.change(position, changes)}
            onRemove={() => fittings.delRow(position)}
          />
        ))}
        <DialogModal ref={this.dialog} />
      </>
    );
  }

  private renderTotals() {
    const { totalClass, totalNum } = this.fittings.totals;
    return (
      <>
        <Text style={text.label}>
          总类别：<Text style={text.value}>{totalClass || '-'}</Text>
        </Text>
        <Text style={text.label}>
          总数量：<Text style={text.value}>{totalNum || '-'}</Text>
        </Text>
      </>
    );
  }

  protected override renderFooter() {
    const lead = this.params.invoiceNum && <View style={styles.totals}>{this.renderTotals()}</View>;
    return (
      <FootBar lead={lead || undefined}>
        <FootButton
          filled
          text="确认提交"
          disabled={!this.fittings.lines.length && !this.takesAllOut}
          onPress={() => Keyboard.dismiss()}
          delayPressOut={500}
          onPressOut={this.submit}
        />
      </FootBar>
    );
  }
}

const styles = StyleSheet.create({
  top: { padding: 10 },
  form: { padding: 12, borderRadius: 8, backgroundColor: '#fff' },
  head: { flexDirection: 'row', gap: 16, paddingTop: 12, paddingHorizontal: 14 },
  totals: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
});
