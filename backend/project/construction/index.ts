import { building, buildings, lookup } from './buildings.ts';
import { installers } from './installers.ts';
import { charts, nodeProgress, processes, progress } from './progress.ts';
import { staff } from './staff.ts';

/** Building by barcode, installers, progress. */
export const construction = [
  ...[buildings, building, lookup, installers, progress, charts, processes, nodeProgress, staff],
];
