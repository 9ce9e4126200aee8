import { isDataValid } from '@/base/isDataValid';
import { columns, fittings, pattern } from '../product/columns';
import { formatProInfoTitle } from '../product/formatProInfoTitle';

/** How the storage positions read their records. */
export const ConstTools = {
  /** A figure of 0 is none here. */
  isDataValid: (value: unknown) => value !== 0 && isDataValid(value),
  formatProInfoTitle,
};

/** What is shown of goods on a position: at first, and all of it. */
export const header = columns(
  'dealer',
  '部门',
  '订单类别',
  ...pattern,
  '底框材料',
  '前板厚',
  '后板厚',
  '表面方式',
  '框厚',
);

export const headerAll = [...header, ...fittings];
