import { PixelRatio } from 'react-native';
import { isIOS, isIphoneX, navTop } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { GlyphName } from '@/ui/icons/glyphs';

/** How far an order line has come: what the order screens show of it, and in which colours. */

type Fields = Record<string, any>;

export interface Stage {
  title: string;
  /** The field of its quantity. */
  label: string;
  /** The field of its date; empty where it has none. */
  dateLabel: string;
  color: string;
  bgColor: string;
  /** From left to right. */
  progressColor: [string, string];
}

export const numProgress: Stage[] = [
  {
    title: '已开工',
    label: 'jhlotnum',
    dateLabel: 'jhlotdate',
    color: '#FF9C34',
    bgColor: 'rgba(255, 156, 52, 0.1)',
    progressColor: ['#FFCB64', '#FF9C34'],
  },
  {
    title: '已完工',
    label: 'instorenum',
    dateLabel: 'instoredate',
    color: '#10DBDD',
    bgColor: 'rgba(16, 219, 221, 0.1)',
    progressColor: ['#25EFF0', '#10DBDD'],
  },
  {
    title: '已装车',
    label: 'outstorenum',
    dateLabel: 'outstoredate',
    color: '#58A0FF',
    bgColor: 'rgba(88, 160, 255, 0.1)',
    progressColor: ['#91CEFF', '#58A0FF'],
  },
  {
    title: '结存量',
    label: 'jiecunnum',
    dateLabel: '',
    color: '#FF8677',
    bgColor: 'rgba(255, 134, 119, 0.1)',
    progressColor: ['#FFBBAF', '#FF8677'],
  },
];

const doorStep = (title: string, name: string, color: string): Stage => ({
  title,
  label: `${name}Num`,
  dateLabel: `${name}Date`,
  color,
  bgColor: '#E9EDF2',
  progressColor: ['#CBD8E9', '#96ADBC'],
});

export const doorProgress = [
  doorStep('成型', 'maching', '#FF9C34'),
  doorStep('钣金', 'sheetMetal', '#10DBDD'),
  doorStep('表面', 'surface', '#58A0FF'),
  doorStep('总装', 'assemble', '#FF8677'),
];

/** The furthest stage that a quantity has reached; -1 = none. */
export const getProgressIndex = (record: Fields, stages: Stage[] = numProgress) =>
  stages.findLastIndex(({ label }) => isDataValid(record[label]) && !['0', 0].includes(record[label]));

/** How far the bar of some doors is filled. It is whole once all of them have passed the last stage. */
export function getLineProgress(record: Fields, amount: unknown, stages: Stage[]) {
  // What lies in the warehouse is no step on the way of its doors.
  const way = stages.filter(({ dateLabel }) => dateLabel);
  const progressIndex = getProgressIndex(record, way);
  const passed = Number(record[way.at(-1)!.label]);
  return { progressIndex, isWhole: progressIndex === way.length - 1 && passed >= Number(amount) };
}

const statusColors: Record<string, string> = {
  ...Object.fromEntries(['1', '2', '9', '10', '15', '16'].map((code) => [code, '#07b9f2'])),
  4: '#ffa74a',
  5: '#10dbdd',
  6: '#10dbdd',
  12: '#8B00F6',
  31: '#f20707ff',
};

/** The colour that the service gives to an order, else that of its state. */
export function getStatusColor({ orderstatusColor, orderstatecode, state_code }: Fields): string {
  if (isDataValid(orderstatusColor)) return orderstatusColor;
  return statusColors[isDataValid(orderstatecode) ? orderstatecode : state_code] ?? '#888';
}

/** Dealers see the attributes that count above the others. */
export function getRealDetailMenu<Attribute extends { showTop?: unknown }>(
  menu: (Attribute | null | undefined)[],
  role: string,
) {
  const attributes = menu.filter((attribute) => attribute != null);
  if (role === 'in') return { topAttrs: [], realDetailMenu: attributes };
  return {
    topAttrs: attributes.filter(({ showTop }) => showTop),
    realDetailMenu: attributes.filter(({ showTop }) => !showTop),
  };
}

const glyphs: Record<string, GlyphName> = {
  time: 'shijianqujian',
  keywords: 'guanjianzisousuo',
  doortype: 'leibie',
  huase: 'huase',
  product_model: 'guige',
  guige: 'guige',
  kaixiang: 'kaixiang',
  cover_way: 'biaomianyaoqiu',
  menshancz: 'biaomianyaoqiu',
  biaomiantsyq: 'biaomianyaoqiu',
  biaomianyaoqiu: 'biaomianyaoqiu',
  banhou: 'banhou',
};

/** The glyph in front of an attribute. */
export const DoorAttrIcon = (key: string): GlyphName => glyphs[key] ?? 'menkuang';

/** Whether the staff may pick a line for the modules of the bottom bar. */
export const isLineSelectable = (line: Fields) =>
  'enableSelOeb' in line
    ? Boolean(Number(line.enableSelOeb))
    : !['0', '9', '13', '1', '12'].includes(String(line.orderstatecode));

function pictureHeight() {
  if (!isIOS || isIphoneX) return 284;
  return (PixelRatio.get() < 3 ? 0.97 * 284 : 284) - navTop;
}

/** The picture behind the top of the dealers' order screens. */
export const OrderCusBgHeight = pictureHeight();
