import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { text } from '@/ui/text';
import { AddPlanBottomView } from '../kit/AddPlanBottomView';
import { DeptSearchBar, type DeptQuery } from '../kit/DeptSearchBar';
import { LineChoiceScreen } from '../kit/LineChoiceScreen';
import { joinsBase, oneBasePlan } from '../kit/planChecks';
import { PlanSelection } from '../kit/PlanSelection';
import type { AddProductParams, PlanLine } from '../records';

/** Adds products to a plan that is being edited. The editor gets all of its lines back, the old ones as they were. */
export class EditAddProduct extends LineChoiceScreen<PlanLine, AddProductParams> {
  override title = '添加产品';
  override list = this.paged<DeptQuery & { orderNo: string; customerName: string }>({
    size: 20,
    query: { orderNo: '', customerName: '' },
    load: ({ page, pagesize, dept, ...texts }) =>
      this.api.post('queryOrderProductList', { page, pageSize: pagesize, deptId: dept?.deptId, ...texts }),
  });
  override readonly selection = this.uses(
    new PlanSelection({
      // A saved line may have lost its `field`.
      key: ({ orderNo, orderItem, oebLot }) => [orderNo, orderItem, oebLot].join('-'),
      quantity: 'amount',
      sumsKits: true,
    }),
  );

  protected override opened() {
    this.selection.begin(this.params.selData ?? []);
    // What was added on an earlier visit learns which kit it belongs to.
    this.list.subscribe(() => this.selection.refresh(this.list.rows));
    void this.remarks.reload();
  }

  private holdsKept = (line: PlanLine) => [line, ...listOf(line.doorKitList)].some(this.selection.isKept);

  private tellKept = (lines: PlanLine[]) => {
    if (this.selection.hasAll(lines) && lines.some(this.holdsKept)) this.tell('已添加的发货单产品不能取消');
  };

  private checkSel = (line: PlanLine) => {
    this.tellKept([line]);
    this.selection.toggle(line);
  };

  private pickAll = () => {
    this.tellKept(this.list.rows);
    this.selection.toggleAll(this.list.rows);
  };

  private goConfPlan = () => {
    const lines = this.selection.rows.map((line) => ({ ...line, isNewAdd: !this.selection.isKept(line) }));
    if (!lines.length) return this.tell('请选择产品');
    if (lines.some(({ isNewAdd, amount }) => isNewAdd && !(Number(amount) > 0))) {
      return this.tell('产品数量必须大于0');
    }
    const [added, plan] = [true, false].map((isNew) => lines.filter(({ isNewAdd }) => isNewAdd === isNew));
    if (!joinsBase(added!, plan!)) return void this.inform(oneBasePlan);
    this.params.callback?.(lines, this.selection.totals);
    this.back();
  };

  protected override renderHeader() {
    return (
      <DeptSearchBar
        list={this.list}
        urls={this.endpoints}
        fields={[
          ['orderNo', '请输入订单号'],
          ['customerName', '请输入客户名称'],
        ]}
        onSearch={this.searchTyped}
      />
    );
  }

  override renderRow = (line: PlanLine) => (
    <View style={styles.card}>
      <Text selectable style={text.label}>
        {line.orderNo} 项次：{line.orderItem}
      </Text>
      {this.renderLine(line, this.checkSel)}
    </View>
  );

  protected override renderFooter() {
    return (
      <AddPlanBottomView
        selAll={this.selection.hasAll(this.list.rows)}
        onChangeSelAll={this.pickAll}
        sumObj={this.selection.totals}
        onSubmit={this.goConfPlan}
      />
    );
  }
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, paddingTop: 10, paddingHorizontal: 12 },
});
