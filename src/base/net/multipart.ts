import { disk } from '../files/disk';
import { formParts, type FilePart, type FormFields } from './formParts';

export type { FilePart, FormFields } from './formParts';

/** Callers name a local file in any form; the phone's requests understand one. */
async function readable(value: unknown) {
  const uri = (value as FilePart | null)?.uri;
  return uri ? { ...(value as FilePart), uri: await disk.address(uri) } : value;
}

export async function multipartForm(fields: FormFields): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of formParts(fields)) form.append(name, (await readable(value)) as string);
  return form;
}

export const multipartHeader = { 'Content-Type': 'multipart/form-data;charset=utf-8' };
