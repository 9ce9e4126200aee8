export const namesOf = <Values extends object>(values: Values) => Object.keys(values) as (keyof Values)[];

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && !value.length);

/**
 * What the user filled in and emptied again is as it was, and so is a number of the server that he types as a text.
 */
export const isSame = (value: unknown, before: unknown) =>
  value === before ||
  (isEmpty(value) && isEmpty(before)) ||
  (typeof value !== 'object' && typeof before !== 'object' && String(value) === String(before));

/** What the user has changed of a record. */
export const changesOf = <Values extends object>(before: Values, edited: Values) =>
  Object.fromEntries(
    namesOf(edited).flatMap((name) => (edited[name] === before[name] ? [] : [[name, edited[name]]])),
  ) as Partial<Values>;
