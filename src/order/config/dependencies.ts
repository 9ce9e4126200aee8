import { isPanel, type ConfigClass } from './ConfigClass';

/** Frame and panel: together they decide the door's grade. */
export const isGradeColumn = (row: ConfigClass) =>
  isPanel(row) || ['menkuang', 'mkhoudu'].includes(row.order_column_name);

/** The server derives the grade from frame and panel: the door type has no class in which it is picked. */
export const isMustDangciFunc = (rows: ConfigClass[]) =>
  rows.some(isGradeColumn) && !rows.some(({ order_column_name }) => order_column_name === 'dang_ci');

/** `row` lists the pick of `earlier` among those that decide what it offers. */
export const lists = ({ dependency_class }: ConfigClass, earlier: ConfigClass) =>
  (isPanel(earlier) ? ['qmenbhd', 'hmenbhd', 'banhou'] : [earlier.order_column_name]).some((column) =>
    dependency_class?.includes(column),
  );

/** It offers the same whatever is picked elsewhere. */
export const isHasNoDependency = ({ dependency_class }: ConfigClass) => dependency_class?.length === 0;

/** The classes that offer something else with another pick in `row`, also over several steps or by the grade. */
export function dependentsOf(row: ConfigClass, rows: ConfigClass[]) {
  const derivesGrade = isMustDangciFunc(rows);
  const hangsOn = (other: ConfigClass, one: ConfigClass) =>
    lists(other, one) ||
    (derivesGrade &&
      isGradeColumn(one) &&
      !isGradeColumn(other) &&
      other.dependency_class?.includes('dang_ci'));
  const changing = [row];
  for (const other of rows) {
    const isRow = other.order_column_name === row.order_column_name;
    if (!isRow && changing.some((one) => hangsOn(other, one))) changing.push(other);
  }
  return changing.slice(1);
}
