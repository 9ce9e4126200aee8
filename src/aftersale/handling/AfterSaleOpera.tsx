import { daysFrom } from '@/base/tools/days';
import { tokenInPath } from '@/kit/Api';
import { loadInTurn } from '@/kit/loadInTurn';
import { needed } from '@/kit/needed';
import type { Row } from '@/ui/form/rows';
import { optionalRows } from '../AfterSaleForm';
import type { HandlingParams } from '../params';
import { HandlingForm, type LoadedStep } from './HandlingForm';
import type { Handling } from './handling';
import { stepStates } from './steps';

/** The form that `AfterSaleOperaNew` replaced. It knows fewer blocks. */
export class AfterSaleOpera extends HandlingForm<Omit<HandlingParams, 'doortype'>> {
  protected override readonly nothing = '';

  protected override readonly entry = this.loads<LoadedStep>(() => {
    const { apply_id: applyid, step_id: stepid } = this.row;
    return loadInTurn<LoadedStep>({
      step: () => needed(this.api.get('dropDown', { applyid, stepid }, tokenInPath)),
    });
  });

  /** At these steps only the way of handling counts. */
  private get wantsWayAlone() {
    return this.step?.state === stepStates.repair || this.step?.state === stepStates.productionShare;
  }

  protected override requiring(rows: Row<Handling>[]) {
    if (this.wantsWayAlone) return optionalRows(rows, 'chuli_way');
    return this.isRefused ? optionalRows(rows) : rows;
  }

  protected override blockValues(handling: Handling) {
    const { start_date, end_date, receiveBase } = handling;
    const days = this.wantsWayAlone ? daysFrom(start_date, end_date) : undefined;
    return {
      ...super.blockValues(handling),
      baseid: { baseid: receiveBase?.baseid ?? '' },
      processing_cycle: { repair_cycle: days ?? '' },
    };
  }

  protected override postStep(body: object) {
    return this.api.post('check', body, tokenInPath);
  }
}
