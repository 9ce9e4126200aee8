import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { inTurn, success, type Outcome } from '@/base/outcome';
import type { ActionSteps } from '@/kit/Actions';
import { FormScreen } from '../screen/FormScreen';
import { FormRow, type RowsHost } from './FormRow';
import { RowForm } from './RowForm';
import type { Row } from './rows';
import { placesOn, type Sheet } from './Sheet';

interface RowFormSteps<Values, Result> extends Omit<ActionSteps<Values, Result>, 'upload'> {
  upload?(values: Values): Promise<Outcome<unknown>>;
}

/**
 * A form that is nothing but its rows. They are described once, with the values as they are now; that draws them,
 * finds the first that is missing or wrong, and shows the form to who may only look at it:
 *
 *     export class NewTrip extends RowFormScreen {
 *       title = '新增车次';
 *       form = this.rowForm<Trip>({ plate: '', kind: '自提' }, ({ kind, plate }) => [
 *         { kind: 'choice', title: '提货方式', field: 'kind', options: ['自提', '配送'] },
 *         { kind: 'text', title: '车牌号', field: 'plate', wrong: !checkCarFormat(plate) && '车牌号有误' },
 *         { kind: 'number', title: '费用', field: 'cost', decimals: 2, shown: kind === '配送' },
 *       ]);
 *       submit = this.sends(this.form, { send: (trip) => this.api.post('saveTrip', trip), … });
 *       renderFooter() {
 *         return <CusBottomButton text="提交" onClick={this.submit} />;
 *       }
 *     }
 */
export abstract class RowFormScreen<Params extends object = {}, State = {}> extends FormScreen<
  Params,
  State
> {
  protected abstract readonly form: RowForm<any>;
  /** The form is only looked at. */
  protected readonly readOnly: boolean = false;

  /** The values that the form starts with, and its rows. */
  protected rowForm<Values extends object>(start: Values, rows: (values: Values) => Row<Values>[]) {
    return this.uses(new RowForm(start, rows));
  }

  /**
   * The steps get the values of the rows that are shown. `check` comes after the checks of the rows, `upload` after
   * their files: it sets in the form what it brought to the server.
   */
  protected override sends<Values extends object, Result>(
    form: RowForm<Values>,
    steps: RowFormSteps<Values, Result>,
  ) {
    const check = (values: Values) => {
      const { problem } = form;
      this.pointAt(form, problem);
      return problem || steps.check?.(values);
    };
    const upload = async () => {
      const stored = await inTurn(
        () => form.store(),
        async () => steps.upload?.(form.sent) ?? success(null),
      );
      return stored.ok ? success(form.sent) : stored;
    };
    return () => {
      Keyboard.dismiss();
      form.tidy();
      return this.run({ ...steps, check, upload }, form.sent);
    };
  }

  private pointAt(form: RowForm<any>, problem?: string) {
    const row = form.tells(problem);
    if (row) void this.reveal(row);
  }

  private get host(): RowsHost {
    return {
      readOnly: this.readOnly,
      views: this.form.views,
      pickDate: (now, settings) => this.pickDate(now, settings),
      drawRows: this.drawRows,
      stopAt: (problem) => {
        this.tell(problem);
        this.pointAt(this.form, problem);
      },
      loadOptions: ({ url, post }, page) => (post ? this.api.post(url, page) : this.api.get(url, page)),
    };
  }

  private drawRows = (sheet: Sheet, around?: string): ReactNode => {
    const { host } = this;
    return placesOn(sheet, around).map((place) => (
      <FormRow key={place.path} place={place} values={sheet.values} host={host} />
    ));
  };

  protected override renderFields() {
    return this.drawRows(this.form.sheet);
  }
}
