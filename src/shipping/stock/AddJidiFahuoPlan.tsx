import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { within } from '@/base/within';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { JoinStorageFilterModal } from '../kit/JoinStorageFilterModal';
import { ModalTable } from '../kit/ModalTable';
import { hasLines, hasOneBase, hasQuantities, oneBaseOnly, type PlanCheck } from '../kit/planChecks';
import { PlanMakerScreen } from '../kit/PlanMakerScreen';
import { PlanSelection } from '../kit/PlanSelection';
import type { PlanDraft, PlanLine } from '../records';
import { StockFilter, type StockQuery } from './StockFilter';
import { StockLineRow } from './StockLineRow';

interface TakenOrder {
  oebLot?: string;
  amount?: number | string;
}

const takenColumns = [
  { headerName: '工单号', field: 'oebLot' },
  { headerName: '发货量', field: 'amount' },
];

/** Makes a shipping plan from the stock in the general warehouse of a base. */
export class AddJidiFahuoPlan extends PlanMakerScreen {
  override title = '基地总库发货计划单';
  override list = this.paged<StockQuery>({
    size: 20,
    query: { filter: {} },
    load: ({ page, pagesize, filter }) =>
      this.api.post('baseWarehouse', { page, pageSize: pagesize, ...filter }),
  });
  override readonly selection = this.uses(
    new PlanSelection({
      key: ({ orderNo, orderItem, oebLot }) => [orderNo, orderItem, oebLot].join('-'),
      startsWith: 1,
    }),
  ).follows(this.list);
  private readonly filter = this.uses(new StockFilter(this.list));
  private readonly dialog = createRef<DialogModal>();

  private basesMatch: PlanCheck = async (plan) => {
    if (!hasOneBase(plan)) await this.inform(oneBaseOnly);
    return hasOneBase(plan);
  };

  /** Asks where others have taken some of the work orders meanwhile. Where nobody knows, he may go on. */
  private checkOrder: PlanCheck = async ({ gongdan }) => {
    const asked = this.api.post<{ list?: TakenOrder[] | null } | null>('warehouseRemind', gongdan);
    const reply = await this.busy.until(within(asked, 20_000), '');
    const taken = (reply?.ok && reply.data?.list) || [];
    return !taken.length || this.goesOnWithout(taken);
  };

  protected override readonly checks = [
    hasLines,
    hasQuantities(() => '有产品数量小于0，不能提交'),
    this.basesMatch,
    this.pricesHold,
    this.checkOrder,
  ];

  private goesOnWithout = (taken: TakenOrder[]) =>
    new Promise<boolean>((answer) =>
      this.dialog.current?.confirm({
        title: '部分已发货!',
        contentView: (
          <>
            <Text style={styles.taken}>以下工单已被他人选择发货，为避免无库存，请选择其他</Text>
            <ModalTable header={takenColumns} data={taken} />
          </>
        ),
        cancel: { text: '返回修改', callback: () => answer(false) },
        ok: { text: '继续', callback: () => answer(true) },
      }),
    );

  protected override draft(): PlanDraft {
    return { fromPage: 'jidiPlan' };
  }

  protected override navBar() {
    // Until there was something to see.
    if (!this.list.turn) return {};
    const { button, isOpen } = this.filter;
    const clear = { buttonTitle: '清空', onButtonPress: this.selection.clearPicked };
    return { rightBtns: isOpen ? [button] : [clear, button] };
  }

  protected override renderHeader() {
    return (
      <View style={styles.tips}>
        <Text style={styles.tip}> 提示：</Text>
        <Text style={styles.tip}>1.不同基地的订单无法一起提交。请注意选择相同基地的订单！</Text>
        <Text style={styles.tip}>2.产品数量需大于0才能制作发货单</Text>
      </View>
    );
  }

  override renderRow = (line: PlanLine) => (
    <StockLineRow
      line={line}
      selection={this.selection}
      remarks={this.remarks.data}
      onEditPrice={this.editPrice}
    />
  );

  protected override renderContent() {
    return (
      <>
        {super.renderContent()}
        <DialogModal ref={this.dialog} isOverlayClickClose={false} />
        <JoinStorageFilterModal
          pageName="jidiPlan"
          urls={this.endpoints}
          open={this.filter.isOpen}
          onClose={this.filter.close}
          onOk={this.filter.apply}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  tips: { paddingHorizontal: 12, paddingVertical: 6 },
  tip: { ...text.note, color: colours.warning },
  taken: { ...text.value, marginBottom: 10, textAlign: 'center' },
});
