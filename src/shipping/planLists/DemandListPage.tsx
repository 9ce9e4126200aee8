import { emitEvent } from '@/base/events';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { reviewForm } from '@/ui/form/reviewForm';
import { PickedNote } from '@/ui/PickedNote';
import { FootButton } from '@/ui/press/FootButton';
import { RowButton } from '@/ui/press/RowButton';
import { FilterBar, type FilterBarProps } from '../kit/FilterBar';
import { JoinPlanRowView } from '../kit/JoinPlanRowView';
import { LineChoiceScreen } from '../kit/LineChoiceScreen';
import { hasLines, hasQuantities } from '../kit/planChecks';
import { PlanSelection } from '../kit/PlanSelection';
import type { DropOption, JoinDemand, PlanLine } from '../records';

export interface DemandListPageParams {
  pageType: 'joinStorage' | 'joinStorageCheck';
  /** The production base that the user has chosen above the list. */
  base?: DropOption;
}

interface DemandQuery {
  base?: DropOption;
  state?: DemandState;
  oebLot: string;
  borrowUser: string;
}

type SearchField = FilterBarProps<DemandQuery>['fields'][number];

interface DemandState {
  title: string;
  statusId?: number;
}

const states: DemandState[] = [
  { title: '全部状态' },
  { title: '待审核', statusId: 1 },
  { title: '已审核', statusId: 2 },
  { title: '未通过', statusId: 3 },
  { title: '已分配', statusId: 4 },
];

const byLot: SearchField = ['oebLot', '请输入工单号'];
const byUser: SearchField = ['borrowUser', '拼借人'];

const isWaiting = ({ status }: JoinDemand) => Number(status) === 1;
const isAllocated = ({ status }: JoinDemand) => Number(status) === 4;

/** Demands for borrowed stock: to be audited, or to be planned once they have their stock. */
export class DemandListPage extends LineChoiceScreen<JoinDemand, DemandListPageParams> {
  private readonly isCheckPage = this.params.pageType === 'joinStorageCheck';

  override list = this.paged<DemandQuery>({
    query: { base: this.params.base, oebLot: '', borrowUser: '' },
    load: ({ page, pagesize, base, state, oebLot, borrowUser }) =>
      this.api.post(this.isCheckPage ? 'queryBorrowAduit' : 'queryBorrowList', {
        page,
        pageSize: pagesize,
        status: state?.statusId,
        oebLot: oebLot || undefined,
        borrowUser: borrowUser || undefined,
        proBaseName: base?.value ? base.label : null,
      }),
  });
  override readonly selection = this.uses(
    // The parts of a kit have no id of their own.
    new PlanSelection({ key: ({ oebLot, kit, id = kit?.id }) => `${oebLot}_${id}`, isBorrowed: true }),
  ).follows(this.list, isAllocated);
  protected override readonly checks = [hasLines, hasQuantities(), this.pricesHold];

  protected override opened() {
    this.listen('reFahuoPlanList', this.refreshData);
  }

  protected override paramsChanged() {
    void this.list.filter({ base: this.params.base });
  }

  private makePlanOfBorrowed = () =>
    void this.makePlan({
      fromOrign: 'joinStoragePlan',
      callback: () => {
        this.selection.clear();
        // The new plan is in the list beside this one.
        emitEvent('reFahuoPlanList');
      },
    });

  private toCheckJoinPlan = async ({ oebLot = '', auditRemark, status }: JoinDemand) => {
    const audited = await this.askForm({
      ...reviewForm({ reasonFor: 'all', last: { remark: auditRemark, isPassed: Number(status) !== 3 } }),
      of: oebLot,
      wait: '审核中',
      send: ({ result, remark }) =>
        this.api.post('auditBorrow', {
          oebLotList: [oebLot],
          isAgree: result === 'pass',
          auditRemark: remark,
        }),
      done: '操作成功',
      failed: (text) => `操作失败：${text}`,
    });
    if (!audited) return;
    emitEvent('refreshWaitCount', 1);
    await this.refreshData();
  };

  protected override renderHeader() {
    const { list, isCheckPage } = this;
    return (
      <FilterBar
        list={list}
        data={states}
        label="title"
        currentValue={list.query.state}
        placeholder="选择状态"
        onSelect={(state: DemandState) => void list.filter({ state })}
        fields={isCheckPage ? [byLot, byUser] : [byLot]}
        onSearch={this.searchTyped}
      />
    );
  }

  override renderRow = (demand: JoinDemand) => {
    const { selection, isCheckPage } = this;
    const line: PlanLine = selection.edited(demand);
    return (
      <JoinPlanRowView
        rowData={line}
        isCheckPage={isCheckPage}
        isSelected={selection.has(demand)}
        changeSelect={() => selection.toggle(demand)}
        onChangeNum={(num) => selection.edit(demand, { num })}
        onEditPrice={() => this.editPrice(line)}
        onShowProInfo={() => this.showLine(line)}
        btnViews={[
          <RowButton
            key="audit"
            filled={isWaiting(demand)}
            text="审核"
            onPress={() => this.toCheckJoinPlan(demand)}
          />,
        ]}
      />
    );
  };

  protected override renderFooter() {
    const { selection, list, isCheckPage } = this;
    if (isCheckPage) return null;
    return (
      <ChoiceBar
        choice={selection}
        rows={list.rows.filter(isAllocated)}
        note={<PickedNote choice={selection} />}
      >
        <FootButton filled text="制作计划单" onPress={this.makePlanOfBorrowed} />
      </ChoiceBar>
    );
  }
}
