import type { ConfigClass } from './ConfigClass';
import { valueOf } from './ConfigClass';

const size = /^\d+(\.\d+)?(\s*[*×xX]\s*\d+(\.\d+)?){1,2}/;
const wall = /^\d+(\.\d+)?(\s*[-~—]\s*\d+(\.\d+)?)?(\s*mm)?/i;
const measure = /^\d+(\.\d+)?/;
const count = /^[1-9]\d*$/;
export const none = '无';

/** The class of a door type that holds the wall's thickness. */
const wallClasses: Record<string, string> = { M7: '176', M3: '374' };

/** Fire-resistant glass: how many panes a side has, and their measures. */
const glassClasses: Record<string, { mainId: string; subIds: string[] }[]> = {
  M4: [
    { mainId: '235', subIds: ['236', '237', '238'] },
    { mainId: '239', subIds: ['240', '241', '242'] },
  ],
};

const byId = (rows: ConfigClass[], id: string) => rows.find(({ class_id }) => String(class_id) === id);

/** Whether a class holds measures, none of them 0. Behind those that the server offers there may be words. */
function isMeasured(row: ConfigClass, pattern: RegExp) {
  const value = valueOf(row);
  const [measures = ''] = pattern.exec(value) ?? [];
  const numbers = measures.match(/[\d.]+/g) ?? [];
  const isWhole = measures === value || !row.inputValue;
  return isWhole && numbers.length > 0 && numbers.every((number) => Number(number) > 0);
}

/** What is missing or wrong with the size. */
export const checkSize = (row?: ConfigClass) =>
  row && valueOf(row) && !isMeasured(row, size) ? `输入的${row.class_name || '规格'}格式不对` : '';

export const checkWall = (rows: ConfigClass[], doorType: string) => {
  const row = byId(rows, wallClasses[doorType] ?? '');
  return row && valueOf(row) && !isMeasured(row, wall) ? '输入的墙体格式不对' : '';
};

/** Door type M4: no panes, or a number of them with their measures. */
export function checkNaihuo(rows: ConfigClass[], doorType: string) {
  const groups = glassClasses[doorType] ?? [];
  const main = groups.map(({ mainId }) => byId(rows, mainId)).find((row) => row && !isCount(valueOf(row)));
  if (main) return `${main.class_name}只能填无或大于0的整数`;
  const detail = groups
    .flatMap(({ subIds }) => subIds.map((id) => byId(rows, id)))
    .find((row) => row && valueOf(row) && valueOf(row) !== none && !isMeasured(row, measure));
  return detail ? `输入的${detail.class_name}格式不对` : '';
}

const isCount = (value: string) => value === none || count.test(value);

/** The measures of panes that a door doesn't have. */
export const withoutGlass = (rows: ConfigClass[], doorType: string) =>
  (glassClasses[doorType] ?? [])
    .filter(({ mainId }) => rows.some((row) => String(row.class_id) === mainId && valueOf(row) === none))
    .flatMap(({ subIds }) => subIds.flatMap((id) => byId(rows, id) ?? []));
