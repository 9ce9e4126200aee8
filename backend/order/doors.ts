import type { AttributeColumn, DoorTypeEntry } from '../../src/order/records.ts';

const bases = (...names: string[]) => names.map((basecompany) => ({ basecompany }));

export const doorTypes: DoorTypeEntry[] = [
  { door_type: 'M7', name: '防盗门', companys: bases('永康基地', '成都基地', '天津基地') },
  { door_type: 'M9', name: '装甲门', companys: bases('永康基地', '成都基地') },
  { door_type: 'M4', name: '木门', companys: bases('永康基地'), hidespecial: 1 },
  { door_type: 'M8', name: '庭院门', companys: [] },
];

/** The attributes by which orders are shown and found, with some of their values. */
export const attributes: Record<string, { title: string; values: string[] }> = {
  huase: { title: '花色', values: ['锦绣前程', '云境', '福满堂', '欧式浮雕', '极简拉丝'] },
  guige: { title: '规格', values: ['2050*960', '2050*860', '2200*1200', '2400*1500'] },
  kaixiang: { title: '开向', values: ['左外开', '右外开', '左内开', '右内开'] },
  menkuang: { title: '门框', values: ['标准框', '加厚框', '假墙框'] },
  jiaolian: { title: '铰链', values: ['明铰链', '暗铰链'] },
  biaomcl: { title: '表面方式', values: ['转印', '喷涂', '覆膜', '真铜仿铜处理配哑光透明保护漆'] },
};

const columns = (...labels: string[]): AttributeColumn[] =>
  labels.map((label) => ({ label, title: attributes[label]!.title }));

const byDoorType = (shown: AttributeColumn[]) =>
  Object.fromEntries(doorTypes.map(({ door_type }) => [door_type.toLowerCase(), shown]));

export const shopCarDetail = byDoorType(columns('kaixiang', 'menkuang', 'jiaolian', 'biaomcl'));

export const lineDetail = byDoorType([
  ...columns('huase', 'guige').map((column) => ({ ...column, showTop: 1 })),
  { label: 'jiaohuo_date', title: '期望交货' },
  ...columns('kaixiang', 'menkuang', 'jiaolian', 'biaomcl'),
]);
