import type {
  AttributeQueryReply,
  AttributeValue,
  GradeRecord,
  NextClassValues,
} from '../../src/order/config/records.ts';
import type { Call } from '../call.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { anyHow } from '../terms.ts';
import type { World } from '../world.ts';
import { doorClasses, requireRules, type DemoClass, type DemoValue } from './doorClasses.ts';
import { orderSystem } from './system.ts';

/** The names of the picks by column. */
type Picks = Record<string, string>;

const nothing = '""';
const idOf = ({ class_id }: DemoClass, index: number) => `${class_id}-${index + 1}`;

const grades = ['丙级', '乙级', '甲级'];

/** The thicker the frame and the front, the better the door. */
function gradeOf({ menkuang, mkhoudu = '1.2', qmenbhd = '0.8' }: Picks): GradeRecord {
  const points =
    Number(menkuang === '加厚框') + Number(Number(mkhoudu) >= 1.5) + Number(Number(qmenbhd) >= 1);
  const level = Math.min(points, grades.length - 1);
  return { attri_id: `dc${level}`, attri_name: grades[level]! };
}

const classesOf = ({ value }: Call) => doorClasses[value('doorType')] ?? [];

/** The picks that came as ids beside the class, and those of the product that came with the query. */
function picksOf(call: Call): Picks {
  const product: Record<string, unknown> = call.body?.data?.product ?? {};
  const picks: Picks = {};
  for (const [column, name] of Object.entries(product))
    if (typeof name === 'string' && name) picks[column] = name;
  for (const row of classesOf(call)) {
    const id = call.value(row.order_column_name);
    const picked = row.values.find((_, index) => idOf(row, index) === id);
    if (picked) take(picks, row, picked);
  }
  const grade = grades[Number(call.value('dang_ci').replace('dc', ''))];
  if (call.value('dang_ci').startsWith('dc') && grade) picks.dang_ci = grade;
  return picks;
}

function take(picks: Picks, { order_column_name }: DemoClass, { name, qmenbhd, hmenbhd }: DemoValue) {
  picks[order_column_name] = name;
  if (qmenbhd && hmenbhd) Object.assign(picks, { qmenbhd, hmenbhd });
}

const isOffered = (value: DemoValue, picks: Picks, mode: string) =>
  (mode === '2' || !value.isSpecial) &&
  Object.entries(value.with ?? {}).every(([column, names]) => {
    const pick = picks[column];
    return pick === undefined || names.includes(pick);
  });

const pictureKinds = 7;

function offeredBy(world: World, row: DemoClass, picks: Picks, mode: string): AttributeValue[] {
  return row.values.flatMap((value, index) => {
    if (!isOffered(value, picks, mode)) return [];
    const { name, with: _, isSpecial: __, ...rest } = value;
    const picture = `${world.origin}/demo/platform/drawing/door/${index % (pictureKinds * 5)}.jpg`;
    // One has no picture yet.
    const picture_url = row.has_picture ? (index === 3 ? '' : picture) : undefined;
    return [{ attri_id: idOf(row, index), attri_name: name, picture_url, ...rest }];
  });
}

const pageSize = 20;

/** The first page of a class; a pick beyond it comes apart. */
function firstPage(all: AttributeValue[], pick?: string) {
  const data = all.slice(0, pageSize);
  return {
    data,
    total: all.length,
    youxiao: all.slice(pageSize).filter(({ attri_name }) => attri_name === pick),
  };
}

/** What a class and all behind it offer, when each takes the pick that it has, or else its first value. */
export function valuesFrom(world: World, call: Call): AttributeQueryReply {
  const rows = classesOf(call);
  const start = rows.findIndex(({ class_id }) => class_id === call.value('classID'));
  const picks = picksOf(call);
  const hasGradeClass = rows.some(({ order_column_name }) => order_column_name === 'dang_ci');
  const replies: NextClassValues[] = rows.slice(Math.max(start, 0)).map((row) => {
    if (!hasGradeClass) picks.dang_ci = gradeOf(picks).attri_name!;
    const { order_column_name, class_id } = row;
    const all = offeredBy(world, row, picks, call.value('configMode'));
    const reply = firstPage(all, picks[order_column_name]);
    const chosen = all.find(({ attri_name }) => attri_name === picks[order_column_name]) ?? all[0];
    // A leaf alone has no frame, whose thickness would limit its panel.
    const isWithout = call.body?.data?.product?.[order_column_name] === '';
    if (chosen && !row.multil_check && !isWithout) take(picks, row, { ...chosen, name: chosen.attri_name });
    return { order_column_name, class_id, ...reply };
  });
  const [first, ...next_attri] = replies;
  const grade = hasGradeClass ? undefined : gradeOf(picks);
  return { ...first, next_attri, dang_ci: grade?.attri_id, dang_ci_name: grade?.attri_name };
}

/** One class alone, page by page. */
export function search(world: World, call: Call) {
  const row = classesOf(call).find(({ class_id }) => class_id === call.value('classID'));
  const all = row ? offeredBy(world, row, picksOf(call), call.value('configMode')) : [];
  const found = all.filter(({ attri_name }) => attri_name.includes(call.value('searchString')));
  const { list, total } = pageOf(found, call, pageSize);
  return { data: list, total };
}

/** The classes of a door type without their values. */
export const described = (doorType: string) =>
  (doorClasses[doorType] ?? []).map(({ values: _, ...row }) => row);

const basePrice: Record<string, number> = { M7: 620, M9: 1480, M4: 540 };
const surcharge: Record<string, number> = {
  乙级: 120,
  甲级: 260,
  豪华: 600,
  至尊: 1500,
  指纹锁: 380,
  人脸识别锁: 860,
  指静脉锁: 990,
  电镀: 180,
};

/** By the square metre, with what is special about the door. */
export function priceOf(product: Record<string, unknown>) {
  const [height = 0, width = 0] = String(product.guige)
    .split(/[*×xX]/)
    .map(parseFloat);
  const area = (height * width) / 1_000_000;
  const extras = Object.values(product).reduce<number>(
    (sum, name) => sum + (surcharge[String(name)] ?? 0),
    0,
  );
  const accessories =
    String(product.peijian ?? '')
      .split('+')
      .filter(Boolean).length * 35;
  return Math.round((basePrice[String(product.door_type)] ?? 800) + 310 * area + extras + accessories);
}

export const config = service('/order', orderSystem, (world) => ({
  product_getConfigClass: ({ value }) => described(value('doorType')),
  product_getCacheConfigClass: () =>
    Object.keys(doorClasses).flatMap((door_type) =>
      [1, 2].map((configmode) => ({ door_type, configmode, configclass: described(door_type) })),
    ),
  product_queryConfigAttri: on(anyHow, (call) => valuesFrom(world, call)),
  product_getConfigAttri: on(anyHow, (call) => search(world, call)),
  product_getBanhou: on(anyHow, (call) => search(world, call)),
  product_getDangci: on({ values: ['path', 'query'] }, ({ value }) => {
    const read = (name: string) => (value(name) === nothing ? undefined : value(name));
    return gradeOf({
      menkuang: read('menkuang'),
      mkhoudu: read('mkhoudu'),
      qmenbhd: read('qmenbhd'),
    } as Picks);
  }),
  product_getRequireColumn: ({ value }) => (value('doorType') === 'M7' ? requireRules : []),
  remark_classids: () => Object.fromEntries(Object.keys(doorClasses).map((type) => [type, 'remark'])),
  product_getPrice: ({ body }) => (body.data?.guige ? { price: priceOf(body.data) } : refuse('请先选择规格')),
}));
