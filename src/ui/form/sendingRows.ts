import { inTurn, success, type Outcome } from '@/base/outcome';
import type { ActionSteps } from '@/kit/Actions';
import type { RowForm } from './RowForm';

export interface RowFormSteps<Values, Result> extends Omit<ActionSteps<Values, Result>, 'upload'> {
  upload?(values: Values): Promise<Outcome<unknown>>;
}

/**
 * The steps of an action that sends a described form: the checks of its rows come before its own, the files of its rows
 * before what it uploads itself. `found` hears of what is missing or wrong in the rows, or that nothing is.
 */
export function sendingRows<Values extends object, Result>(
  form: RowForm<Values>,
  steps: RowFormSteps<Values, Result>,
  found: (problem?: string) => void,
): ActionSteps<Values, Result> {
  return {
    ...form.tracks(steps),
    check: (values) => {
      const { problem } = form;
      found(problem);
      return problem || steps.check?.(values);
    },
    upload: async () => {
      const stored = await inTurn(
        () => form.store(),
        async () => steps.upload?.(form.sent) ?? success(null),
      );
      return stored.ok ? success(form.sent) : stored;
    },
  };
}
