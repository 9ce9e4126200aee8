import { cheackInteger, cheackPositiveInteger } from '@/base/tools/checks';
import type { Urls } from '@/base/records';

export interface Labelled {
  label: string;
}

/** A step of the work, with how it is measured and paid. */
export interface WorkStep {
  name: string;
  measurement_unit?: string;
  unit_price?: string | number;
}

export interface WorkKind {
  name: string;
  processNameList?: WorkStep[] | null;
}

export interface ProductCategory {
  name: string;
  costCategoryList?: WorkKind[] | null;
}

/** What the daily reports of a project choose from. */
export interface InstallDailySelectInfo {
  /** "队长" may enter, change and delete reports. */
  position?: string;
  stateList?: { id: string | number; name: string }[] | null;
  productCategoryList?: ProductCategory[] | null;
  base_list?: { base_name: string }[] | null;
  floorList?: { building: string }[] | null;
  dealerList?: { name: string }[] | null;
  team?: string;
  base_name?: string;
  area_type?: string;
  /** The units whose reports must name a size. */
  measurement_unit?: string[] | null;
  expenseCategory: Labelled[];
  expenseBase: Labelled[];
}

/** What the screens behind the list are opened with. */
export interface ReportParams {
  urls?: Urls;
  pjId: string | number;
  pjName?: string;
  selectInfo: InstallDailySelectInfo;
}

/** One row of the list. A report has a row for each of its sizes. */
export interface InstallDailyRow {
  /** The serial number of the report. */
  batch: string;
  check_flag?: unknown;
  modify_flag?: unknown;
  state?: string | number;
  [column: string]: unknown;
}

export interface InstallSpec {
  /** "height*width" in millimetres. */
  guige: string;
  num: string;
  /** What each installer has done of them. */
  avg_num?: string;
}

export const units = { floors: '元/樘/层', distance: '元/樘/80米', hours: '元/小时', days: '元/天' };

/** Paid by the time that it took, whatever was fitted. */
export const isPaidByTime = (unit: string) => unit === units.hours || unit === units.days;

/** "-1-3" leads from the first basement to the third floor. */
export function floorsIn(measured = '') {
  const [, startFloor = '', endFloor = ''] = /^(-?\d+)-(-?\d+)$/.exec(measured) ?? [];
  return { startFloor, endFloor };
}

/** A whole day, or a part of one. */
export const isDays = (text: string) => text === '1' || (/^0\.\d+$/.test(text) && Number(text) > 0);

/** Rounded half up, with exactly two decimals. */
export function shareOf(quantity: string, people: number) {
  if (!quantity || !people) return '';
  if (!Number.isFinite(Number(quantity))) return '0';
  return (Math.round((Number(quantity) * 100) / people + Number.EPSILON) / 100).toFixed(2);
}

function sizeProblem(size: string) {
  if (!size.trim()) return '请输入具体规格';
  const sides = size.trim().split('*');
  if (sides.length !== 2) return '请按规定的格式输入 高*宽';
  const names = ['高', '宽'];
  const broken = sides.findIndex((side) => !cheackPositiveInteger(side));
  if (broken >= 0) return `${names[broken]}必须为正整数`;
  const outside = sides.findIndex((side) => Number(side) < 100 || Number(side) > 29999);
  return outside >= 0 ? `${names[outside]}必须在100至29999范围内` : '';
}

const inSpec = (number: number, name: string, reason: string) =>
  reason && `第${number}个规格中的${name}不符合规范！\n${reason}`;

/** What is wrong with the size of a line, and with its quantity. */
export const specProblems = ({ guige, num }: InstallSpec, number: number) => ({
  size: inSpec(number, '“规格”', sizeProblem(guige)),
  quantity: inSpec(
    number,
    '安装数量',
    !num.trim() ? '请输入安装数量' : cheackPositiveInteger(Number(num)) ? '' : '必须为正整数',
  ),
});

export const areFloors = (start = '', end = '') => cheackInteger(start) && cheackInteger(end);
