import { dayBefore } from '../clock.ts';
import type { BaseDropData, DropOption, PlanCustomer } from '../../src/shipping/records.ts';
import { attributes, doorTypes } from '../order/doors.ts';
import { orderSystem } from '../order/system.ts';
import { on, pageOf, service } from '../service.ts';
import { holds, inQuery } from '../terms.ts';

const optionsOf = (labels: string[], values: (string | number)[] = labels): DropOption[] =>
  labels.map((label, index) => ({ label, value: values[index]! }));

const bases: BaseDropData = {
  product_base: optionsOf(['永康基地', '成都基地', '天津基地']),
  fitting_type: optionsOf(['锁具', '铰链', '密封条', '其他'], [1, 2, 3, 4]),
  fitting_used: optionsOf(['客户补件', '售后维修', '展厅备用']),
};

const dictionary: Record<string, DropOption[]> = {
  delivery_car_remark: optionsOf(['必装', '可装可不装', '尽量装', '客户自提必须先装']),
  delivery_unload_way: optionsOf(['一处卸货', '两处卸货', '三处卸货'], [1, 2, 3]),
  arrival_time: optionsOf(['08:30:00', '13:30:00', '18:00:00']),
  freight_way: optionsOf(['到付', '预付', '月结']),
  car_research: optionsOf(['高栏车', '厢式车', '平板车']),
  car_num: optionsOf(['1', '2', '3']),
};

export const departments = ['杭州办事处', '宁波办事处', '成都办事处', '永康总库', '成都总库'].map(
  (deptName, index) => ({ deptName, deptId: 101 + index }),
);

/** The office that sells to a customer. */
export const departmentOf = (customer: string) => departments[customer.startsWith('宁波') ? 1 : 0]!;

/** What a truck holds, in m³. */
export const cars = [
  { car: '4.2米厢式', carId: 4, carTheory: 12 },
  { car: '6.8米厢式', carId: 2, carTheory: 35 },
  { car: '9.6米高栏', carId: 1, carTheory: 52 },
  { car: '13米平板', carId: 3, carTheory: 85 },
  ...[17.5, 15, 12.5, 8.6, 7.6, 5.2, 3.8].flatMap((length, index) =>
    ['厢式', '高栏', '平板'].map((kind, place) => ({
      car: `${length}米${kind}`,
      carId: 11 + index * 3 + place,
      carTheory: Math.round(length * 3),
    })),
  ),
];

/** They come page by page, in the form in which the order system sends its options. */
const vehicles = (rows: typeof cars) =>
  on({ wrong: holds('name', 'pages', 'page', 'pageSize') }, ({ value }) => {
    const [page, size] = [Number(value('pages')), Number(value('pageSize'))];
    return { comboList: rows.slice((page - 1) * size, page * size), total: rows.length };
  });

interface DemoCustomer extends PlanCustomer {
  customerNo: string;
  shops: string[];
}

export const customers: DemoCustomer[] = [
  { customerName: '杭州余杭旗舰店', linkman: '陈国强', shops: ['余杭临平店', '余杭未来科技城店'] },
  { customerName: '宁波鄞州恒泰门业', linkman: '李秀英', shops: ['恒泰江北分店'] },
  { customerName: '成都锦江安居门业', linkman: '王建军', shops: [] },
].map((customer, index) => ({
  ...customer,
  id: index + 1,
  customerNo: `KH${1001 + index}`,
  telphone: index ? `1390000000${index + 1}` : '13800000002',
  ...(index === 2
    ? { province: '四川省', city: '成都市', county: '锦江区', addressDetail: '春熙路 66 号' }
    : { province: '浙江省', city: '杭州市', county: '余杭区', addressDetail: `文一西路 ${998 + index} 号` }),
}));

/** The values of a door's attributes, by the code under which shipping asks for them. */
const attributeCodes: Record<string, string[]> = {
  MENKUANG: attributes.menkuang!.values,
  GUIGE: attributes.guige!.values,
  HUASE: attributes.huase!.values,
  KAIXIANG: attributes.kaixiang!.values,
  SUOJU: ['霸王锁', '指纹锁', '天地锁'],
  BIAOMIANTSYQ: ['哑光', '亮光', '磨砂'],
};

/** What can be chosen from on the screens of shipping. */
export const drops = service('/shipping', { ...orderSystem, token: inQuery }, () => ({
  getJidiDrop: () => bases,
  getDictDrop: ({ body }) =>
    (body as string[]).flatMap((classCode) =>
      (dictionary[classCode] ?? []).map((option) => ({ classCode, ...option })),
    ),
  getDateDrop: () => [1, 2, 3, 4, 5].map((days) => `${dayBefore(-days)} 00:00:00`),
  getDeptList: ({ value }) => departments.filter(({ deptName }) => deptName.includes(value('name'))),
  getCar: vehicles(cars),
  getZitiCar: vehicles(cars.slice(0, 2)),

  dropdownCustome: (call) =>
    pageOf(
      customers.filter(({ customerName }) => customerName!.includes(call.value('name'))),
      call,
    ),
  dropDownSecondCustomer: ({ body }) =>
    customers
      .filter(({ id }) => (body as unknown[]).some((wanted) => String(wanted) === String(id)))
      .flatMap(({ shops }) => shops.map((secondCustomer) => ({ secondCustomer }))),

  borrowDrop: (call) => {
    const { value } = call;
    if (value('content') === '产品类别') {
      const types = doorTypes.filter(({ name }) => name.includes(value('invoiceName')));
      return pageOf(
        types.map(({ name, door_type }) => ({ invoiceName: name, invoiceAlias: door_type })),
        call,
      );
    }
    const names = (attributeCodes[value('content')] ?? []).filter((name) =>
      name.includes(value('attriName')),
    );
    return pageOf(
      names.map((attriName) => ({ attriName })),
      call,
    );
  },
}));
