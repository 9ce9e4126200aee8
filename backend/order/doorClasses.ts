import type { AttributeClass, AttributeValue, RequireRule } from '../../src/order/config/records.ts';
import { attributes } from './doors.ts';

export interface DemoValue extends Omit<AttributeValue, 'attri_name'> {
  name: string;
  /** Offered only beside these picks, by column; "dang_ci" is the door's grade. */
  with?: Record<string, string[]>;
  /** For special orders only. */
  isSpecial?: true;
}

export interface DemoClass extends AttributeClass {
  values: DemoValue[];
}

type Values = (string | DemoValue)[];

const only = (column: string, picks: string[], ...names: string[]): DemoValue[] =>
  names.map((name) => ({ name, with: { [column]: picks } }));
const special = (...names: string[]): DemoValue[] => names.map((name) => ({ name, isSpecial: true }));

/** What a class depends on follows from its values. */
function one(
  class_id: string,
  order_column_name: string,
  class_name: string,
  values: Values,
  flags: Partial<AttributeClass> = {},
): DemoClass {
  const all = values.map((value) => (typeof value === 'string' ? { name: value } : value));
  const dependency_class = [...new Set(all.flatMap((value) => Object.keys(value.with ?? {})))];
  return {
    class_id,
    order_column_name,
    class_name,
    dependency_class,
    is_required: 1,
    multil_check: 0,
    is_input: 0,
    has_picture: 0,
    ...flags,
    values: all,
  };
}

const optional = { is_required: 0 };
const typed = { is_input: 1 };
const pictures = { has_picture: 1 };

/** Of the known values one is out of production: stored doors may still have it. */
const withdrawn = '极简拉丝';
const known = (column: string) => attributes[column]!.values.filter((name) => name !== withdrawn);

const sizes = (heights: number[], widths: number[]) =>
  heights.flatMap((height) => widths.map((width) => `${height}*${width}`));
const singleLeaf = ['单门'];
const wideLeaves = ['子母门', '对开门', '四开门'];

const size = (id: string) =>
  one(
    id,
    'guige',
    '规格',
    [
      ...known('guige').slice(0, 2),
      ...only(
        'menshan',
        singleLeaf,
        ...sizes([1960, 2100, 2200, 2300, 2400], [800, 860, 900, 960, 1000, 1050]),
      ),
      ...only('menshan', wideLeaves, ...sizes([2050, 2200, 2400], [1200, 1300, 1500, 1600, 1800])),
    ],
    typed,
  );

const patterns = (from: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${from}${String(index + 1).padStart(2, '0')}`);
const names = ['山水', '鸿运', '吉祥', '富贵', '雅致', '星空', '檀韵', '晨曦'];

const pattern = (id: string) =>
  one(
    id,
    'huase',
    '花色',
    [
      ...known('huase'),
      ...names.map((name) => `${name}系列`),
      ...only('door_style', ['欧式', '中式'], ...patterns('雕花', 16)),
      ...only('door_style', ['现代'], ...patterns('平雕', 24)),
      ...special('来图定制'),
    ],
    pictures,
  );

const remarkOptions: Values = [
  '门框加高 20',
  '不打锁孔',
  { name: '锁孔改位', attri_extend: 'Y' },
  '加装闭门器底板',
  { name: '包装要求', attri_extend: 'Y' },
  '送货前电话联系',
];

const panel = (front: string, back: string, frames: string[]): DemoValue => ({
  name: `${front}/${back}`,
  qmenbhd: front,
  hmenbhd: back,
  qmenbhd_id: `q${front}`,
  houbanh_id: `h${back}`,
  with: { mkhoudu: frames },
});

const frame = [
  one('174', 'menkuang', '门框', [...known('menkuang'), ...special('异形框')]),
  one('175', 'mkhoudu', '门框厚度', [
    ...only('menkuang', ['标准框', '假墙框', '异形框'], '1.2', '1.0'),
    ...only('menkuang', ['加厚框', '假墙框', '异形框'], '1.5', '1.8'),
  ]),
];

const finish = [
  one('181', 'kaixiang', '开向', known('kaixiang')),
  one('183', 'biaomcl', '表面方式', [...known('biaomcl'), ...only('huase', ['云境', '福满堂'], '电镀')]),
  one('184', 'jiaolian', '铰链', [...known('jiaolian'), ...only('menkuang', ['加厚框'], '三维可调铰链')]),
];

const last = (remark: Values = [], input = 1) => [
  one('195', 'jiaohuo_date', '期望交货日期', [], optional),
  one('196', 'drawing_path', '图纸', [], optional),
  one('remark', 'remark', '特殊要求', remark, { ...optional, is_input: input }),
];

/** The attribute classes of each door type, in the order in which they are picked. */
export const doorClasses: Record<string, DemoClass[]> = {
  M7: [
    one('171', 'order_type', '订单类型', ['成套门', '单订门扇', '单订门框']),
    one('172', 'menshan', '门扇', ['单门', '子母门', '对开门', '四开门']),
    one('173', 'door_style', '款式', ['欧式', '中式', '现代']),
    ...frame,
    one('banhou', 'banhou', '门板厚度', [
      panel('0.8', '0.6', ['1.0', '1.2']),
      panel('1.0', '0.8', ['1.2', '1.5', '1.8']),
      panel('1.2', '1.0', ['1.5', '1.8']),
    ]),
    size('180'),
    pattern('182'),
    ...finish,
    one(
      '185',
      'chuanghua',
      '窗花',
      [...only('menshan', wideLeaves, ...patterns('铁艺', 6)), ...only('menshan', singleLeaf, '无窗花')],
      pictures,
    ),
    one('186', 'suoju', '锁具', [
      '霸王锁',
      ...only('dang_ci', ['甲级', '乙级'], '指纹锁', '人脸识别锁'),
      ...only('qmenbhd', ['1.0', '1.2'], '天地锁'),
    ]),
    one(
      '187',
      'peijian',
      '配件',
      [
        '猫眼',
        '门铃',
        '密封条',
        ...only('menshan', singleLeaf, '闭门器'),
        ...only('menshan', wideLeaves, '顺位器'),
      ],
      { ...optional, multil_check: 1 },
    ),
    one('176', 'qiangti', '墙体厚度', ['240', '120', '370'], typed),
    ...last(),
  ],
  M9: [
    one('271', 'dang_ci', '档次', ['标准', '豪华', '至尊']),
    one('272', 'menshan', '门扇', ['单门', '子母门']),
    one('273', 'door_style', '款式', ['现代', '欧式']),
    ...frame,
    size('280'),
    pattern('282'),
    ...finish,
    one('286', 'suoju', '锁具', ['指纹锁', ...only('dang_ci', ['豪华', '至尊'], '人脸识别锁', '指静脉锁')]),
    ...last(remarkOptions, 0),
  ],
  M4: [
    one('231', 'menshan', '门扇', ['单门', '子母门']),
    one('232', 'door_style', '款式', ['现代', '中式']),
    one('233', 'menkuang', '门框', known('menkuang')),
    size('234'),
    pattern('244'),
    ...finish,
    one('235', 'huoboli', '门扇防火玻璃块数', ['无'], typed),
    one('236', 'huoboli_k', '门扇玻璃宽', [], typed),
    one('237', 'huoboli_g', '门扇玻璃高', [], typed),
    one('238', 'huoboli_h', '门扇玻璃厚', [], typed),
    one('239', 'lcboli', '亮窗防火玻璃块数', ['无'], typed),
    one('240', 'lcboli_k', '亮窗玻璃宽', [], typed),
    one('241', 'lcboli_g', '亮窗玻璃高', [], typed),
    one('242', 'lcboli_h', '亮窗玻璃厚', [], typed),
    ...last(),
  ],
};

const leaf = ['banhou', 'guige', 'huase', 'kaixiang', 'biaomcl', 'suoju'];

/** What parts of an M7 door need: all else doesn't apply to them. */
export const requireRules: RequireRule[] = [
  {
    order_type: ['单订门扇'],
    menshan: ['单门', '子母门', '对开门', '四开门'],
    door_style: [],
    // Typed by hand, as the blank shows.
    require_column: [...leaf.slice(0, -1), ' suoju '],
  },
  {
    order_type: ['单订门框'],
    menshan: [],
    door_style: ['欧式', '中式', '现代'],
    require_column: ['menkuang', 'mkhoudu', 'guige', 'kaixiang', 'biaomcl', 'jiaolian', 'qiangti'],
  },
];
