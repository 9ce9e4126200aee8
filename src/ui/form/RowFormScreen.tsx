import type { ReactNode } from 'react';
import { Keyboard, type View } from 'react-native';
import { FormScreen } from '../screen/FormScreen';
import { FormRows } from './FormRows';
import { RowForm } from './RowForm';
import type { Row } from './rows';
import { sendingRows, type RowFormSteps } from './sendingRows';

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
  /** The form is only looked at. That may end, or begin, while the screen is open: set it and `redraw()`. */
  protected readOnly: boolean = false;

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
    const action = sendingRows(form, steps, (problem) => this.pointAt(form, problem));
    return () => {
      Keyboard.dismiss();
      form.tidy();
      return this.run(action, form.sent);
    };
  }

  private pointAt(form: RowForm<any>, problem?: string) {
    const row = form.tells(problem);
    if (row) void this.reveal(row);
  }

  protected override renderFields(): ReactNode {
    const { form, readOnly, api, pickDate, tell } = this;
    const reveal = (row: View) => void this.reveal(row);
    return <FormRows {...{ form, readOnly, api, pickDate, tell, reveal }} />;
  }
}
