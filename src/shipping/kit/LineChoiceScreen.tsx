import { createRef } from 'react';
import type { AnyBackend } from '@/base/backends';
import { pending, success } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { HeaderEntry, PlanDraft, PlanLine } from '../records';
import { shipping } from '../shipping';
import { changesPrice } from './changesPrice';
import { CheckOrderPriceTipsModal } from './CheckOrderPriceTipsModal';
import { getResultData } from './lines';
import { OrderDetailRowInfo } from './OrderDetailRowInfo';
import type { PlanCheck } from './planChecks';
import { PlanLineDetailModal } from './PlanLineDetailModal';
import type { PlanSelection } from './PlanSelection';
import { SettlementPriceEditModal } from './SettlementPriceEditModal';
import { ShipPlanTools } from './ShipPlanTools';

/**
 * The base of the screens on which the user chooses lines for a plan: it shows a line's attributes, changes its price,
 * and hands what is picked to the editor:
 *
 *     export class StockPlan extends LineChoiceScreen<PlanLine> {
 *       list = this.paged({ size: 20, load: (page) => this.api.post('baseWarehouse', page) });
 *       selection = this.uses(new PlanSelection({ key: keyOf, startsWith: 1 }));
 *       checks = [hasLines, hasQuantities(() => '产品数量必须大于0'), this.pricesHold];
 *       submit = () => this.makePlan({ fromPage: 'jidiPlan' });
 *     }
 */
export abstract class LineChoiceScreen<
  Row extends PlanLine = PlanLine,
  Params extends object = {},
  State = {},
> extends ListScreen<Row, Params, State> {
  protected override backend: AnyBackend = shipping;
  abstract readonly selection: PlanSelection;

  /** What must hold before the editor opens, in this order. */
  protected readonly checks: PlanCheck[] = [];

  /** The special requirements that a line may have. A screen whose lines have any loads them in `opened`. */
  protected readonly remarks = this.loads(
    () => pending(async () => success(await ShipPlanTools.getTeshuRemark(this.endpoints ?? {}))),
    { later: true },
  );

  private readonly details = createRef<PlanLineDetailModal>();
  private readonly prices = createRef<SettlementPriceEditModal>();
  private readonly limits = createRef<CheckOrderPriceTipsModal>();

  /** The columns of a line's attributes, as they came with the lines. */
  protected get lineHeader(): HeaderEntry[] {
    return listOf(this.list.reply?.header);
  }

  protected showLine = (line: PlanLine) => {
    const { lineHeader } = this;
    if (lineHeader.length) {
      this.details.current?.showModal(line, lineHeader, line[this.selection.quantity]);
    }
  };

  protected editPrice = (line: PlanLine) =>
    this.prices.current?.showLine(
      line,
      (price, remark) => void this.run(changesPrice(this.selection, this.api), { line, price, remark }),
    );

  /** A check: no price that the user changed lies under its limit. */
  protected pricesHold: PlanCheck = ({ submitData }) =>
    this.run({
      wait: '',
      reads: true,
      send: async () => this.limits.current?.validatePrice(submitData) ?? success(true),
    });

  /** Opens the editor with what is picked, once every check holds. */
  protected makePlan = async (draft: PlanDraft) => {
    const plan = getResultData(this.selection.rows);
    for (const check of this.checks) {
      const answer = await check(plan);
      if (typeof answer === 'string') this.tell(answer);
      if (answer !== true) return;
    }
    const complete: PlanDraft = {
      ...plan,
      pagetype: 'add',
      urls: this.endpoints,
      amountData: this.selection.totals,
      ...draft,
    };
    this.push('editFahuoPlan', { ...complete, pickerKey: this.link.key });
  };

  /** Draws a line to choose. `onPick` is for a mark that does more than pick it or take it out. */
  protected renderLine = (line: PlanLine, onPick?: (line: PlanLine) => void) => (
    <OrderDetailRowInfo
      item={line}
      selection={this.selection}
      onChangeSelct={onPick}
      onRowPress={this.showLine}
      onEditPrice={this.editPrice}
      teshuyqData={this.remarks.data}
    />
  );

  protected override renderContent() {
    return (
      <>
        {super.renderContent()}
        <PlanLineDetailModal ref={this.details} />
        <SettlementPriceEditModal ref={this.prices} />
        <CheckOrderPriceTipsModal ref={this.limits} url={this.endpoints?.validatePrice} />
      </>
    );
  }
}
