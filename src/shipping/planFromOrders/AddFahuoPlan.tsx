import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, Text } from 'react-native';
import { listOf } from '@/kit/listOf';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { Balances } from '../kit/Balances';
import { DeptSearchBar, type DeptQuery } from '../kit/DeptSearchBar';
import { getResultData } from '../kit/lines';
import { hasLines, hasQuantities } from '../kit/planChecks';
import { PlanMakerScreen } from '../kit/PlanMakerScreen';
import type { AddPlanParams, HeaderEntry, PlanLine } from '../records';
import { GroupSelection, type OrderGroup } from './GroupSelection';
import { OrderGroupRow } from './OrderGroupRow';

interface GroupsReply {
  list?: OrderGroup[] | null;
  total?: number | string;
  accountBalance?: number | string | null;
  effectiveBalance?: number | string | null;
}

interface LinesReply {
  header?: HeaderEntry[] | null;
  list?: PlanLine[] | null;
}

/** How long the tip stays once the orders are there, in milliseconds. */
const tipStays = 5000;

/** Makes a shipping plan from the orders of a dealer. */
export class AddFahuoPlan extends PlanMakerScreen<OrderGroup, AddPlanParams> {
  override title = '制作发货计划单';
  override list = this.paged<DeptQuery & { customerName: string; keyWords: string }, GroupsReply>({
    size: 20,
    query: { customerName: '', keyWords: '' },
    load: ({ page, pagesize, dept, ...texts }) =>
      this.api.post('queryOrderList', { page, pageSize: pagesize, deptId: dept?.deptId, ...texts }),
  });
  override readonly selection = this.uses(new GroupSelection((groups) => this.loadLines(groups)))
    .renewsWith(this.list)
    .follows(this.list, (group) => this.selection.hasItems(group));
  protected override readonly checks = [hasLines, hasQuantities(), this.pricesHold];
  private header: HeaderEntry[] = [];
  /** Another plan may have taken what is picked, or one that nobody answered for. */
  private isDoubtful = false;

  protected override opened() {
    super.opened();
    this.listen('outdated', () => (this.isDoubtful = true));
  }

  protected override shown() {
    if (this.isDoubtful) void this.renewPicked();
  }

  /** What can't be shipped any more is picked no longer. */
  private async renewPicked() {
    const { groups } = getResultData(this.selection.rows);
    this.isDoubtful = groups.length > 0 && !(await this.loadLines(groups));
  }

  protected override get lineHeader() {
    return this.header;
  }

  protected override get allRows() {
    return this.list.rows.filter(this.selection.hasItems);
  }

  protected override planSaved() {
    super.planSaved();
    this.params.reBack?.();
  }

  private loadLines = (groups: OrderGroup[]) =>
    this.run({
      wait: '加载中…',
      reads: true,
      send: () =>
        this.api.post<LinesReply | null>('queryOrderDetail', {
          oeas: [...new Set(groups.map(({ orderNo }) => orderNo))],
        }),
      then: (reply) => {
        this.header = listOf(reply?.header);
        this.selection.take(groups, listOf(reply?.list));
      },
    });

  /** Loads the lines of a group; false when there are none. */
  private openGroup = async (group: OrderGroup) => {
    Keyboard.dismiss();
    if (wholeNumber(group.totalItem) > 0 && !(await this.selection.bring(group))) return false;
    if (this.selection.linesOf(group).length) return true;
    this.tell('该部门没有项次');
    return false;
  };

  private pickGroup = async (group: OrderGroup) => {
    if (this.selection.has(group) || (await this.openGroup(group))) this.selection.toggle(group);
  };

  protected override renderHeader() {
    const { reply, page } = this.list;
    return (
      <>
        {reply && <Balances account={reply.accountBalance} effective={reply.effectiveBalance} />}
        {page > 0 && <BaseTip />}
        <DeptSearchBar
          list={this.list}
          urls={this.endpoints}
          fields={[
            ['customerName', '客户名称'],
            ['keyWords', '花色、开向...'],
          ]}
          onSearch={this.searchTyped}
        />
      </>
    );
  }

  override renderRow = (group: OrderGroup) => (
    <OrderGroupRow
      group={group}
      selection={this.selection}
      onPick={this.pickGroup}
      onOpen={this.openGroup}
      renderLine={this.renderLine}
    />
  );
}

/** Goes by itself, once the user has had the time to read it. */
function BaseTip() {
  const [isShown, setShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setShown(false), tipStays);
    return () => clearTimeout(timer);
  }, []);
  return (
    isShown && (
      <Text style={styles.tip}>提示：不同基地的订单，不能出现在同一张发货单。请注意选择相同基地的订单！</Text>
    )
  );
}

const styles = StyleSheet.create({
  tip: { ...text.note, paddingHorizontal: 12, paddingVertical: 6, color: colours.warning },
});
