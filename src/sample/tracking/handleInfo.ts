import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';

/** What became of a sample: whether it was one, what it served for, what was won with it. */
const resultFields = [
  'isSample',
  'noSampleResult',
  'isTender',
  'usageType',
  'result',
  'failureReason',
  'winningDate',
  'winningNum',
  'winningAmount',
  'isSign',
  'signDate',
  'signNum',
  'signAmount',
  'isCompleteBatch',
  'orderPlaced',
  'noOrder',
  'isCompleteOrder',
] as const;

export type SampleHandleInfo = Partial<Record<(typeof resultFields)[number], string | null>>;

/** All of it: what has no value is null, which empties it on the server. */
export const wholeResult = (result: SampleHandleInfo) =>
  Object.fromEntries(
    resultFields.map((field) => [field, isDataValid(result[field]) ? result[field] : null]),
  ) as Required<SampleHandleInfo>;

export interface SampleOptionNode {
  name: string;
  children?: SampleOptionNode[] | null;
}

/** What can be chosen below a node that is known by its name. */
export const optionsBelow = (nodes: SampleOptionNode[], chosen?: string | null) =>
  listOf(nodes.find(({ name }) => name === chosen)?.children);
