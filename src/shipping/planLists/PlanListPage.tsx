import { RowButton } from '@/ui/press/RowButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { DeptSearchBar, type DeptQuery } from '../kit/DeptSearchBar';
import { PlanMoneyCheckRowView, PlanRowView } from '../kit/PlanRowView';
import { isFittingPlan } from '../kit/statuses';
import type { DropOption, PlanRow } from '../records';
import { shipping } from '../shipping';

export interface PlanListPageParams {
  pageType: 'planList' | 'peijian' | 'moneyCheck';
  /** The production base that the user has chosen above the list. */
  base?: DropOption;
}

interface PlanQuery extends DeptQuery {
  base?: DropOption;
  searchkey: string;
  customerName: string;
}

const allStates = [1, 2, 3, 4, 5, 6];

/** Where the plans of a list come from, and the states that they are in. */
const sources = {
  planList: { endpoint: 'queryJhdPage', statusList: allStates },
  peijian: { endpoint: 'queryJhdPage', statusList: allStates },
  moneyCheck: { endpoint: 'queryFundJhdPage', statusList: [3, 4, 5] },
};

/** Something of these plans can still be changed: those that are made, without a vehicle, refused, without customers. */
const openStates = [1, 2, 5, 6];

/** What the check of its money makes of a plan. */
const moneyChecks = [
  { text: '通过', filled: true, status: 4, from: [3, 5] },
  { text: '不通过', status: 5, from: [3] },
];

const isIn = (states: number[], { status }: PlanRow) => states.includes(Number(status));

const idOf = ({ jhdId, id }: PlanRow) => jhdId ?? id;

/** Saved plans of one kind, with what can be done with each. */
export class PlanListPage extends ListScreen<PlanRow, PlanListPageParams> {
  protected override backend = shipping;
  private readonly source = sources[this.params.pageType];
  private readonly isMoneyCheck = this.params.pageType === 'moneyCheck';

  list = this.paged<PlanQuery>({
    query: { base: this.params.base, searchkey: '', customerName: '' },
    load: ({ page, pagesize, base, dept, searchkey, customerName }) =>
      this.api.post(this.source.endpoint, {
        page,
        pageSize: pagesize,
        base: base?.value,
        deptId: dept?.deptId,
        invoiceNum: searchkey || undefined,
        customerName: customerName || undefined,
        status: this.source.statusList.join(),
        statusList: this.source.statusList,
        isFitting: this.params.pageType === 'peijian' || undefined,
        maker: 'app',
      }),
  });

  protected override opened() {
    this.listen('reFahuoPlanList', this.refreshData);
  }

  protected override paramsChanged() {
    void this.list.filter({ base: this.params.base });
  }

  private showPlan(plan: PlanRow) {
    const { isFitting } = plan;
    this.push('listDetail', {
      pagetype: 'detail',
      rowId: idOf(plan) ?? undefined,
      isFitting,
    });
  }

  private editPlan(plan: PlanRow) {
    this.push('editFahuoPlan', {
      pagetype: 'edit',
      rowId: idOf(plan) ?? undefined,
      callback: this.refreshData,
    });
  }

  private showLogistics({ invoiceNum }: PlanRow) {
    this.push('wuLiuStatus', { invoiceNum: invoiceNum ?? '' });
  }

  private addFittings({ invoiceNum, base }: PlanRow) {
    this.push('PeijianPlanAdd', { invoiceNum: invoiceNum ?? '', base: base ?? '' });
  }

  private printLabels({ invoiceNum }: PlanRow) {
    this.visit('LabelPrintPage', { urls: this.endpoints, invoiceNum: invoiceNum ?? '' });
  }

  private doMoneyCheck = (plan: PlanRow, text: string, status: number) =>
    void this.run({
      ask: `确定${plan.invoiceNum ?? ''}资金审核${text}？`,
      wait: '审核中',
      send: () =>
        this.api.get(
          'fundAudit',
          { jhdId: idOf(plan), status, isFitting: isFittingPlan(plan.isFitting) },
          { changes: true },
        ),
      done: '操作成功',
      then: this.refreshData,
    });

  /** What can be done with a plan, as it stands. */
  private buttonsOf(plan: PlanRow) {
    if (this.isMoneyCheck) {
      return moneyChecks
        .filter(({ from }) => isIn(from, plan))
        .map(({ text, filled, status }) => ({
          text,
          filled,
          onPress: () => this.ifUnchanged(plan, () => this.doMoneyCheck(plan, text, status)),
        }));
    }
    const isOpen = isIn(openStates, plan);
    return [
      // A plan of fittings alone has no doors to change.
      isOpen && !isFittingPlan(plan.isFitting) && { text: '编辑', onPress: () => this.editPlan(plan) },
      isOpen && { text: '加配件', onPress: () => this.addFittings(plan) },
      { text: '物流状态', filled: true, onPress: () => this.showLogistics(plan) },
      Boolean(this.endpoints?.printDetail) && { text: '标签打印', onPress: () => this.printLabels(plan) },
    ].filter((button) => button !== false);
  }

  override renderRow = (plan: PlanRow) => {
    const Row = this.isMoneyCheck ? PlanMoneyCheckRowView : PlanRowView;
    const buttons = this.buttonsOf(plan).map((button) => <RowButton key={button.text} {...button} />);
    return <Row rowData={plan} onPress={() => this.showPlan(plan)} btnViews={buttons} />;
  };

  protected override renderHeader() {
    return (
      <DeptSearchBar
        list={this.list}
        urls={this.endpoints}
        placeholder="订货部门"
        fields={[
          ['searchkey', '发货单号'],
          ['customerName', '客户名称'],
        ]}
        onSearch={this.searchTyped}
      />
    );
  }
}
