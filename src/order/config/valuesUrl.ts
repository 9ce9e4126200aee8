import { withQuery } from '@/base/net/address';
import { listOf } from '@/kit/listOf';
import type { Door } from './ClassTable';
import { isMultiple, isPanel, namesOf, type ConfigClass } from './ConfigClass';
import { isMustDangciFunc, lists } from './dependencies';

/** What a query says of a class without a pick. */
export const nothing = '""';

/** The id of the pick. Several picks go by their names. */
const get_attri_id = (row?: ConfigClass) =>
  (row && (isMultiple(row) ? namesOf(row.selData) : row.selData[0]?.attri_id)) || nothing;

/** The earlier picks that classes behind this one need. */
function getRowBeforeParam(row: ConfigClass, rows: ConfigClass[], doorType: string) {
  const place = rows.findIndex(({ order_column_name }) => order_column_name === row.order_column_name);
  const later = rows.slice(place + 1);
  return rows
    .slice(0, place)
    .filter((earlier) => later.some((other) => lists(other, earlier)))
    .map((earlier) => [
      isPanel(earlier) && doorType === 'M8' ? 'qmenbhd' : earlier.order_column_name,
      get_attri_id(earlier),
    ]);
}

/** The picks that decide what the class itself offers. */
function getDependencyParam(row: ConfigClass, rows: ConfigClass[], doorType: string) {
  const panel = rows.find(isPanel);
  const [thickness] = panel?.selData ?? [];
  const idOfColumn = (column: string) => {
    if (panel && column === 'qmenbhd')
      return (doorType === 'M8' ? thickness?.attri_id : thickness?.qmenbhd_id) || nothing;
    if (panel && column === 'hmenbhd') return thickness?.houbanh_id || nothing;
    return get_attri_id(rows.find(({ order_column_name }) => order_column_name === column));
  };
  return listOf(row.dependency_class)
    .filter((column) => column !== 'dang_ci' || !isMustDangciFunc(rows))
    .map((column) => [column, idOfColumn(column)]);
}

interface ValuesQuery extends Door {
  /** All classes with their picks. */
  rows: ConfigClass[];
  /** The id of the grade, where the server derives it. */
  grade?: string;
  /** Left out for pickers, which add their own. */
  token?: string;
  paged: boolean;
  /** The values of this class alone; else those of all behind it as well. */
  single: boolean;
}

/** The address that answers with what a class offers for the picks before it. */
export function valuesUrl(row: ConfigClass, query: ValuesQuery) {
  const { params, configMode, baseText, doorType, rows, grade, token, paged, single } = query;
  const { product_getBanhou, product_getConfigAttri, product_queryConfigAttri } = params.urls;
  const start = single
    ? `${isPanel(row) ? product_getBanhou : product_getConfigAttri}/appver/v1`
    : `${product_queryConfigAttri}/appver/v2`;
  const door = `/configMode/${configMode}/base/${encodeURIComponent(baseText)}/doorType/${encodeURIComponent(doorType)}`;
  const page = configMode === 1 ? '/page/1' : '/page/1/pageSize/20/';
  const type = doorType.toUpperCase();
  return withQuery(`${start}${door}${paged ? page : ''}${token ? `/token/${token}` : ''}`, {
    classID: row.class_id || nothing,
    ...Object.fromEntries(getRowBeforeParam(row, rows, type)),
    ...Object.fromEntries(getDependencyParam(row, rows, type)),
    ...(grade && { dang_ci: grade }),
  });
}
