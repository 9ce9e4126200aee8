import type { ReactNode } from 'react';
import type { View } from 'react-native';
import type { Api } from '@/kit/Api';
import { FormRow, type RowsHost } from './FormRow';
import type { RowForm } from './RowForm';
import { placesOn, type RowSheet } from './rowSheet';

interface FormRowsProps extends Pick<RowsHost, 'pickDate'> {
  form: RowForm<any>;
  /** The form is only looked at. */
  readOnly?: boolean;
  /** Loads the options of rows that say where they come `from`. */
  api: Api;
  tell(text: string): void;
  /** Brings a row into sight that holds up the form. */
  reveal?(row: View): void;
}

/**
 * The rows of a form, wherever they stand: on a screen of their own (`RowFormScreen`), in a dialog, above a list.
 *
 *     <FormRows form={this.chain} api={this.api} pickDate={this.pickDate} tell={this.tell} />
 *
 * What surrounds them `uses` the form, and is so redrawn with it.
 */
export function FormRows({ form, readOnly = false, api, pickDate, tell, reveal }: FormRowsProps) {
  const host: RowsHost = {
    readOnly,
    views: form.views,
    pickDate,
    stopAt: (problem) => {
      tell(problem);
      const row = form.tells(problem);
      if (row) reveal?.(row);
    },
    loadOptions: ({ url, post, load }, page) =>
      load?.(api, page) ?? (post ? api.post(url, page) : api.get(url, page)),
    drawRows: (sheet: RowSheet, around?: string): ReactNode =>
      placesOn(sheet, around).map((place) => (
        <FormRow key={place.path} place={place} values={sheet.values} host={host} />
      )),
  };
  return host.drawRows(form.sheet, '');
}
