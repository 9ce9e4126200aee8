import { View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import type { PagedListViewProps } from '@/ui/list/PagedListView';
import { FittingPlanCache } from '../fittings/FittingPlanCache';
import {
  fittingRemarks,
  type FittingRemark,
  type FittingResult,
  type PlanDraft,
  type PlanLine,
} from '../records';
import { AddPlanBottomView } from './AddPlanBottomView';
import { AddPlanPeijianView } from './AddPlanPeijianView';
import { LineChoiceScreen } from './LineChoiceScreen';
import { getResultData } from './lines';
import { loadsAt } from './planChecks';

interface Fittings {
  /** What the user wants of the orders' own fittings. */
  remark: FittingRemark;
  /** Those that he added. */
  added?: FittingResult;
}

/** A `LineChoiceScreen` for a plan of doors, which fittings may go with. */
export abstract class PlanMakerScreen<
  Row extends PlanLine = PlanLine,
  Params extends object = {},
> extends LineChoiceScreen<Row, Params, { fittings: Fittings }> {
  override state = { fittings: { remark: fittingRemarks[0] } as Fittings };

  /** What is special about the plans of this screen. */
  protected draft(): PlanDraft {
    return {};
  }

  /** What "全选" picks. */
  protected get allRows(): Row[] {
    return this.list.rows;
  }

  protected override opened() {
    void this.remarks.reload();
    let isDoubtful = false;
    this.listen('outdated', (reason) => (isDoubtful ||= reason === 'unanswered' && this.selection.count > 0));
    // Once nothing is left of what such a plan was made of, its fittings are none of the next one.
    this.selection.subscribe(() => {
      if (!isDoubtful || this.selection.count) return;
      isDoubtful = false;
      this.endFittings();
    });
  }

  /** The next plan begins with nothing of this one. */
  protected planSaved() {
    this.selection.clear();
    this.endFittings();
    void this.list.search();
  }

  /** They belonged to a plan that is made. */
  private endFittings() {
    this.changeFittings({ added: undefined });
    // So did those that were left half done.
    void new FittingPlanCache().cleanDataByPlanNumber('doorOrderAdd');
  }

  private changeFittings = (changes: Partial<Fittings>) =>
    this.setState(({ fittings }) => ({ fittings: { ...fittings, ...changes } }));

  private openFittings = () => {
    const { proBase, deliveryAddList = [] } = this.state.fittings.added?.data ?? {};
    this.push('PeijianPlanAdd', {
      fromPage: 'doorOrderAdd',
      proBase,
      defaultData: deliveryAddList,
      callback: (added) => this.changeFittings({ added }),
    });
  };

  private submit = () => {
    const { remark, added } = this.state.fittings;
    const { proBase, fromDetail, deliveryAddList } = added?.data ?? {};
    if (deliveryAddList?.length && !loadsAt(fromDetail, getResultData(this.selection.rows))) {
      return this.tell(`配件来自${fromDetail}，与订单的基地不同`);
    }
    return this.makePlan({
      fittingRemarkAsk: remark,
      isFitting: deliveryAddList?.length ? 2 : 0,
      deliveryAddList: deliveryAddList?.map((line) => ({ ...line, proBase })),
      callback: () => this.planSaved(),
      ...this.draft(),
    });
  };

  protected override listLook(): Partial<PagedListViewProps<Row>> {
    return { footerStyle: basestyle.underFloating };
  }

  protected override renderList() {
    return (
      <View style={basestyle.container}>
        {super.renderList()}
        <AddPlanPeijianView peijianInfo={this.state.fittings.added} onPress={this.openFittings} />
      </View>
    );
  }

  protected override renderFooter() {
    return (
      <AddPlanBottomView
        fittingRemarkAskData={fittingRemarks}
        fittingRemarkAsk={this.state.fittings.remark}
        onChangeFittingRemark={(remark) => this.changeFittings({ remark })}
        selAll={this.selection.hasAll(this.allRows)}
        onChangeSelAll={() => this.selection.toggleAll(this.allRows)}
        sumObj={this.selection.totals}
        onSubmit={this.submit}
      />
    );
  }
}
