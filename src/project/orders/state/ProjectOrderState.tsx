import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { ProjectMenuParams } from '../../kit/menu';
import { OrderBarChart } from '../charts/OrderBarChart';
import type { ProjectOrderSummary } from '../charts/OrderCircleChart';
import { lineStateColor } from '../charts/quantities';
import { LineSummary } from './LineSummary';
import {
  contractOf,
  lineToEdit,
  orderButtons,
  type PlacedLine,
  type ProjectOrderDetail,
} from './orderDetail';
import { OrderInfo } from './OrderInfo';

export interface ProjectOrderStateParams extends ProjectMenuParams {
  floorName?: string;
  rowData: ProjectOrderSummary;
  /** The order was changed or deleted. */
  reBack?(): void;
}

/** One order of a project: how far its lines are, and what can be done with all of it. */
export class ProjectOrderState extends Screen<ProjectOrderStateParams> {
  override title = this.params.rowData.oea01;
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private readonly order = this.loads<ProjectOrderDetail | null>(
    () => this.api.get('orderdetailurl', { oea01: this.params.rowData.oea01, page: 1, pagesize: 1000 }),
    { forgets: true },
  );

  protected override opened() {
    this.listen('projectOrderDetailChanged', this.refresh);
    this.listen('outdated', () => void this.checkOutcome(this.order));
  }

  private refresh = () => void this.busy.during(this.order.reload(), '刷新中...');

  private get detail() {
    return this.order.data ?? {};
  }

  private get head() {
    return this.detail.oea_info ?? {};
  }

  private get lines() {
    return listOf(this.detail.list);
  }

  private remove = () =>
    void this.run({
      ask: '是否确定删除该订单？',
      wait: '删除中',
      send: () => this.api.get('delorder', { oea01: this.head.oea01 }, { changes: true }),
      done: '删除成功',
      then: () => {
        this.params.reBack?.();
        this.back();
      },
    });

  /** What the screens need to change a line. */
  private editOf(line: PlacedLine) {
    const { urls = {}, pjId, pjName = '', floorName } = this.params;
    return {
      urls,
      code: 'edit',
      pjName,
      floorName,
      oeaInfo: this.head,
      defaultData: lineToEdit(this.detail, line, pjId),
      productInfo: contractOf(this.detail),
    };
  }

  private edit = () => {
    const [first] = this.lines;
    if (first) this.push('placeOrder', this.editOf(first));
  };

  private openLine(line: PlacedLine) {
    const listDataLength = this.lines.length;
    this.push('proStateDetail', {
      ...this.editOf(line),
      listDataLength,
      refreshcallback: () => {
        this.params.reBack?.();
        if (listDataLength > 1) this.refresh();
      },
    });
  }

  protected override navBar() {
    return { rightBtns: orderButtons(this.head, this.params.urls, { remove: this.remove, edit: this.edit }) };
  }

  private renderLine = (line: PlacedLine) => {
    const color = lineStateColor(this.head.state_code) ?? colours.ink;
    const state = <Text style={[text.note, { color }]}>{line.orderstatus}</Text>;
    return (
      <Touch key={line.oeb03} holdsButtons onPress={() => this.openLine(line)} style={styles.card}>
        <View style={styles.head}>
          <Text style={[styles.number, { borderColor: color, color }]}>编号: {line.oeb03}</Text>
          {line.qxremarks ? (
            <Touch
              onPress={() => void this.inform({ title: '未通过原因', text: line.qxremarks! })}
              hitSlop={10}
              style={[styles.state, { borderColor: color }]}
            >
              {state}
              <IconFont name="warning-circle" size={14} color={colours.red} />
            </Touch>
          ) : (
            <View style={[styles.state, { borderColor: color }]}>{state}</View>
          )}
        </View>
        {Boolean(line.oeb_lot) && (
          <Text selectable style={text.label}>
            工单号：{line.oeb_lot}
          </Text>
        )}
        <LineSummary order={this.head} line={line} />
      </Touch>
    );
  };

  protected override renderContent() {
    return this.renderLoadable(this.order, () => (
      <ScrollView contentContainerStyle={basestyle.bottomPadding}>
        <OrderBarChart orderData={this.head} />
        <View style={styles.lines}>{this.lines.map(this.renderLine)}</View>
        <OrderInfo detail={this.detail} />
      </ScrollView>
    ));
  }
}

const styles = StyleSheet.create({
  lines: { marginTop: 10 },
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  number: { ...text.heading, paddingLeft: 8, borderLeftWidth: 3 },
  state: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 3,
  },
});
