/** A file part of a form: a local file by its address. */
export interface FilePart {
  uri: string;
  name: string;
  type: string;
}
export type FormFields = Record<string, unknown>;

/**
 * The parts of a form, in order. A list adds one per element, all under the field's name; a field without a value
 * adds none, where a form would send the word "undefined".
 */
export const formParts = (fields: FormFields): [name: string, value: unknown][] =>
  Object.entries(fields).flatMap(([name, value]) =>
    (Array.isArray(value) && value.length ? value : [value])
      .filter((part) => part !== undefined && part !== null)
      .map((part): [string, unknown] => [name, part]),
  );

/** A local file by its address is among them. */
export const holdsFile = (fields: FormFields) =>
  formParts(fields).some(([, value]) => Boolean((value as Partial<FilePart>).uri));
