import { Format } from '../constStr';
import { isDataValid } from '../isDataValid';
import { parseDate } from './parseDate';

export type DateText = string | null | undefined;

/** What can't be read as a date stays as it is. */
export const asWritten = (text: DateText) => (isDataValid(text) ? text : '');

/** A server's date text in another form. */
const shownAs = (pattern: string) => (text: DateText) => {
  const date = parseDate(text);
  return date ? Format(date, pattern) : asWritten(text);
};

/** The day of a creation, a loading or a submission. */
export const splitTime = shownAs('yyyy-MM-dd');
export const formatNewsTime = shownAs('yyyy-MM-dd hh:mm');
export const getStrTime = shownAs('hh:mm');
