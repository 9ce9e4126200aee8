import { disk } from '../files/disk';
import { formParts, type FilePart, type FormFields } from './formParts';

const isFilePart = (part: unknown): part is FilePart =>
  typeof part === 'object' && part !== null && 'uri' in part && 'name' in part;

/**
 * A browser sends files as blobs, so each file part is read from its address first. Their names go out percent-encoded,
 * as a phone sends them by itself.
 */
export async function multipartForm(fields: FormFields): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of formParts(fields)) {
    if (isFilePart(value)) {
      const blob = await disk.read(value.uri);
      form.append(name, new File([blob], encodeURIComponent(value.name), { type: value.type }));
    } else {
      form.append(name, value as string);
    }
  }
  return form;
}

/** The browser writes this header itself, with the boundary; an empty one tells the request layer to drop it. */
export const multipartHeader = { 'Content-Type': '' };
