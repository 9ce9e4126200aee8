import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type FieldList } from '@/ui/Fields';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { Consignees } from '../kit/Consignees';
import { isFittingPlan } from '../kit/statuses';
import type { PlanDetailParams, PlanDetailRecord } from '../records';
import { shipping } from '../shipping';
import { FittingCards } from './FittingCards';
import { PlanLineList } from './PlanLineList';
import { PlanLines } from './PlanLines';
import {
  consigneeOf,
  fittingConsigneeOf,
  fittingLoadOf,
  fittingsOf,
  orderInfoOf,
  totalsInfoOf,
} from './planInfo';

/** Room for five characters and the colon. */
const labelWidth = Size(13 * 6.2);

const Block = ({ title, fields }: { title?: string; fields: FieldList }) => (
  <View style={styles.block}>
    {title && <Text style={text.heading}>{title}</Text>}
    <Fields empty="" fields={fields} labelWidth={labelWidth} />
  </View>
);

/** A plan to be looked at. One of fittings alone shows these and where they go. */
export class PlanDetail extends Screen<PlanDetailParams> {
  override title = '详情';
  protected override backend = shipping;
  // It opens from messages, too, where nobody has asked for a token yet.
  protected override readonly entry = this.enters({
    tokenUrl: this.params.urls?.token ?? '',
    table: () => this.params.urls,
  });
  private readonly plan = this.loads(() =>
    this.api.get<PlanDetailRecord>('queryJhdDetail', { planOrderId: this.params.rowId }),
  );
  private readonly lines = this.uses(new PlanLines());

  protected override opened() {
    this.plan.subscribe(() => {
      if (this.plan.data) this.lines.update(listOf(this.plan.data.detailsList));
    });
  }

  private renderPlan(plan: PlanDetailRecord) {
    return (
      <>
        <PlanLineList orderData={this.lines} disable showStatus statusData={plan} />
        <FittingCards fittings={fittingsOf(plan)} />
        <Block title="订单信息" fields={orderInfoOf(plan)} />
        <Block fields={totalsInfoOf(plan)} />
        <View style={styles.block}>
          <Consignees consignees={plan.address} fieldsOf={consigneeOf} labelWidth={labelWidth} />
        </View>
      </>
    );
  }

  private renderFittingPlan(plan: PlanDetailRecord) {
    const fittings = fittingsOf(plan);
    const { addressList, proBase, proBaseName } = fittings;
    return (
      <>
        <View style={[styles.block, basestyle.item_space_between_row]}>
          <Text selectable style={text.heading}>
            {plan.invoiceNum}
          </Text>
          {isDataValid(proBase) && <Text style={text.value}>{`基地:\u00a0${proBaseName ?? ''}`}</Text>}
        </View>
        <FittingCards fittings={fittings} />
        <View style={styles.block}>
          <Text style={text.heading}>收货人信息</Text>
          <Consignees
            consignees={addressList?.length ? addressList : plan.address}
            fieldsOf={fittingConsigneeOf}
          />
        </View>
        <Block
          title="部门、片区"
          fields={[
            ['订货部门', fittings.deptName],
            ['片区', fittings.area],
          ]}
        />
        <Block title="装货信息" fields={fittingLoadOf(plan)} />
      </>
    );
  }

  protected override renderContent() {
    return this.renderLoadable(this.plan, (plan) => (
      <ScrollView contentContainerStyle={basestyle.bottomPadding}>
        {isFittingPlan(this.params.isFitting ?? plan.isFitting)
          ? this.renderFittingPlan(plan)
          : this.renderPlan(plan)}
      </ScrollView>
    ));
  }
}

const styles = StyleSheet.create({
  block: { ...basestyle.card, gap: 8, marginTop: 10, padding: 12, borderColor: colours.rule },
});
