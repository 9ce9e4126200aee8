import { LinkContext, type ScreenLink } from '@/base/nav/link';
import type { ActionSteps } from '@/kit/Actions';
import type { Api } from '@/kit/Api';
import type { Busy } from '@/kit/Busy';
import { latePart } from '../latePart';
import { openOnTop } from '../overlay/openOnTop';
import type { DateSettings } from '../pickers/DatePickerModal';
import type { Row } from './rows';
import type { RowFormSteps } from './sendingRows';

/** Described rows, asked for in a dialog. With `send` they are an action like any other. */
export interface FormQuestion<Values extends object> extends Partial<
  Omit<RowFormSteps<Values, unknown>, 'then' | 'repeats'>
> {
  title: string;
  /** What the rows begin with. */
  start: Values;
  rows(values: Values): Row<Values>[];
  /**
   * What it is about, such as the number of a record or of all that are ticked. What the user gave and did not send
   * comes back when he is asked the same about it again; without it he always begins anew.
   */
  of?: string;
  ok?: string;
  cancel?: string;
}

/** The component that asks. Its actions are those of its screen, and the requests go out from there. */
export interface Asker {
  link: ScreenLink;
  api: Api;
  busy: Busy;
  /** What the user gave and did not send, by title and `of`. */
  unsent: Map<string, object>;
  mayLeave(): boolean;
  run<Input>(steps: ActionSteps<Input, unknown>, input: Input): Promise<boolean>;
  tell(text: string): void;
  pickDate(now?: string, settings?: DateSettings): Promise<string | undefined>;
}

export interface FormDialogProps {
  question: FormQuestion<any>;
  asker: Asker;
  /** Without values he thought better of it. */
  answer(values?: object): void;
}

const FormDialog = latePart('FormDialog');

/** Lets the user fill in rows. The answer is their values, once they are sent where the question says how. */
export const askForm = <Values extends object>(question: FormQuestion<Values>, asker: Asker) =>
  openOnTop<Values>((answer) => (
    <LinkContext value={asker.link}>
      <FormDialog question={question} asker={asker} answer={answer as FormDialogProps['answer']} />
    </LinkContext>
  ));
