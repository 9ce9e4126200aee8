import type { FilePart, FormFields } from './multipart';

const isFilePart = (part: unknown): part is FilePart =>
  typeof part === 'object' && part !== null && 'uri' in part && 'name' in part;

/** A browser sends files as blobs, so each file part is read from its address first. */
export async function multipartForm(fields: FormFields): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    for (const part of Array.isArray(value) && value.length ? value : [value]) {
      if (isFilePart(part)) {
        const blob = await (await fetch(part.uri)).blob();
        form.append(name, new File([blob], part.name, { type: part.type }));
      } else {
        form.append(name, part as string);
      }
    }
  }
  return form;
}

/** The browser writes this header itself, with the boundary; an empty one tells the request layer to drop it. */
export const multipartHeader = { 'Content-Type': '' };
