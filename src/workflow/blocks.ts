import { isDataValid } from '@/base/isDataValid';
import type { WorkflowTemplateField } from './records';

/**
 * Puts what `build` makes of the fields into blocks: neighbours with one `dataBlock` together, a list box alone, an
 * item with `newDataBlock` at the head of a new one. A field of which nothing is made is left out.
 */
export function blocksOf<Field extends WorkflowTemplateField, Item extends { newDataBlock?: boolean }>(
  fields: Field[],
  build: (field: Field) => Item | null | undefined | false,
): Item[][] {
  const blocks: Item[][] = [];
  let last: string | null = null;
  for (const field of fields) {
    const item = build(field);
    if (!item) continue;
    const block = isDataValid(field.dataBlock) ? field.dataBlock : '';
    const isListBox = field.fieldType === 'listBox';
    if (isListBox || item.newDataBlock || block !== last) blocks.push([item]);
    else blocks.at(-1)!.push(item);
    last = isListBox ? null : block;
  }
  return blocks;
}
