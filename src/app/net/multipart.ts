/** A file part of a form: a local file by its address. */
export interface FilePart {
  uri: string;
  name: string;
  type: string;
}
export type FormFields = Record<string, unknown>;

/** A list adds one part per element, all under the field's name. */
export async function multipartForm(fields: FormFields): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    for (const part of Array.isArray(value) && value.length ? value : [value]) form.append(name, part);
  }
  return form;
}

export const multipartHeader = { 'Content-Type': 'multipart/form-data;charset=utf-8' };
