import type { World } from '../../world.ts';
import { productsOf } from '../construction/doors.ts';

/** An order that the back office has prepared for a kind of door. */
export interface Prefab {
  id: number;
  project: string;
  productXh: string;
  yzordercode: string;
  /** Of each review: 10 = passed, 11 = failed, 1 = still to come. */
  zzcheckstate: string;
  gycheckstate: string;
  manager_check_state: string;
  [field: string]: unknown;
}

const texts: Record<string, string> = { 1: '待审核', 10: '通过', 11: '不通过' };
export const reviewText = (state: string) => texts[state] ?? '待审核';

/** What is settled of each type of door. The rest is chosen with the order. */
const settled: Record<string, object> = {
  M7: {
    doortype_name: '防盗门',
    order_type: '成套门',
    menshan: '单门',
    door_style: '欧式',
    menkuang: '标准框',
    mkhoudu: '1.2',
    banhou: '0.8/0.6',
    qmenbhd: '0.8',
    hmenbhd: '0.6',
    biaomcl: '喷涂',
    jiaolian: '明铰链',
    chuanghua: '无窗花',
  },
  M9: {
    doortype_name: '装甲门',
    dang_ci: '豪华',
    menshan: '单门',
    door_style: '现代',
    menkuang: '标准框',
    mkhoudu: '1.2',
    biaomcl: '喷涂',
    jiaolian: '暗铰链',
    remark: '不打锁孔；锁孔改位居中',
  },
  M4: {
    doortype_name: '木门',
    menshan: '单门',
    door_style: '现代',
    menkuang: '标准框',
    biaomcl: '覆膜',
    huoboli: '无',
    huoboli_k: '无',
    huoboli_g: '无',
    huoboli_h: '无',
    lcboli: '无',
    lcboli_k: '无',
    lcboli_g: '无',
    lcboli_h: '无',
  },
};

const columns = [
  ...[
    ['productXh', '产品型号'],
    ['guige', '规格'],
    ['menshan', '门扇'],
    ['door_style', '款式'],
  ],
  ...[
    ['menkuang', '门框'],
    ['huase', '花色'],
    ['kaixiang', '开向'],
    ['biaomcl', '表面方式'],
  ],
  ...[
    ['amount', '数量'],
    ['remark', '特殊要求'],
  ],
].map(([field, headerName]) => ({ field: field!, headerName: headerName! }));

/** The attributes to show of a door, by its type. */
export const headerall = { M7: columns, M9: columns, M4: columns };
/** Before it is ordered nobody knows how many. */
export const prefabColumns = columns.filter(({ field }) => !['amount', 'huase', 'remark'].includes(field));

export const sizeOf = (name: string) => /\d{4}\*\d{3,4}/.exec(name)?.[0] ?? '2100*900';

/** In front of them one is not through its last review, and one has failed. */
function makePrefab(project: string, productXh: string, name: string, index: number): Prefab {
  const door_type = { MM: 'M4', RH: 'M9' }[productXh.slice(0, 2)] ?? 'M7';
  const hasFailed = index === 4;
  const gycheckstate = hasFailed ? '11' : '10';
  const manager_check_state = index === 2 ? '1' : gycheckstate;
  return {
    ...settled[door_type],
    id: Number(project) * 100 + index,
    project,
    productXh,
    cpxh: `${productXh} ${name}`,
    yzordercode: `YZ${project}${String(index + 1).padStart(3, '0')}`,
    door_type,
    base: '永康基地',
    // The size of one is left to who orders it.
    guige: productXh.startsWith('GJ') ? '' : sizeOf(name),
    createorder_way: '按合同下单',
    order_catergery: '工程订单',
    zzcheckstate: '10',
    zzstatetext: reviewText('10'),
    zzreason: '',
    gycheckstate,
    gystatetext: reviewText(gycheckstate),
    gyreason: '',
    manager_check_state,
    manager_check_state_text: reviewText(manager_check_state),
    manager_check_remark: hasFailed ? '门框与合同不符' : '',
  };
}

/** The prefab orders of a project: more than a page, of which most belong to a line of the contract. */
export const prefabsOf = (world: World, project: string) =>
  world.shelf(`prefabs of ${project}`, () => {
    const spare = Array.from({ length: 20 }, (_, index) => ({
      productXh: `BX-${3001 + index}`,
      name: `备选门 ${index + 1} 号样`,
    }));
    // One has not been entered yet.
    const entered = productsOf(world, project).filter((_, index) => index !== 3);
    return [...entered, ...spare].map(({ productXh, name }, index) =>
      makePrefab(project, productXh, name, index),
    );
  });
