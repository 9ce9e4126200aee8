import { listOf } from '@/kit/listOf';
import type { FloorChoice, FloorNode } from '@/ui/pickers/FloorMenuPicker';

/** Where the nodes of a tree hold their children: some services write it in one way, some in the other. */
export type ChildKey = 'subitem' | 'subItem';

/** What was chosen in a tree of problems. */
export interface ProblemChoice {
  /** The names from the top, "外观-门扇-划伤"; empty while nothing is chosen. */
  selText?: string;
  /** The nodes from the top, each holding the next one: the picker opens at it. */
  selData?: FloorNode;
}

const separator = '-';

export const namesOf = (path: FloorNode | undefined, childKey: ChildKey): string[] =>
  path?.name ? [path.name, ...namesOf(path[childKey], childKey)] : [];

export const choiceOf = (names: (string | null | undefined)[], childKey: ChildKey): ProblemChoice => {
  const known = names.filter((name) => name);
  return {
    selText: known.join(separator),
    selData: known.reduceRight<FloorNode | undefined>(
      (below, name) => (below ? { name, [childKey]: below } : { name }),
      undefined,
    ),
  };
};

/** What a picker gives. */
export const getFaultTypesText = ({ selData }: FloorChoice, childKey: ChildKey): ProblemChoice =>
  choiceOf(namesOf(selData, childKey), childKey);

/** Choices from the texts that a case keeps, or one that is still empty. */
export function formatDefaultTypes(texts: string[] | null | undefined, childKey: ChildKey): ProblemChoice[] {
  const known = listOf(texts).filter((text) => text);
  return known.length ? known.map((text) => choiceOf(text.split(separator), childKey)) : [{}];
}
