import { records } from '../records.ts';
import { on, service } from '../service.ts';
import { anyHow, inPath } from '../terms.ts';
import type { World } from '../world.ts';

const surnames = '安白陈丁鄂方高何江孔李马倪欧潘钱任沈汤吴徐杨张曾单仇';
const names = ['国强', '丽华', '建军'];

interface Customer {
  id: string;
  name: string;
  phone: string;
  dept_id: string;
}

const people = (): Customer[] => [
  ...[...surnames].flatMap((surname, place) =>
    names.map((name, index) => ({
      id: `C${place * names.length + index + 1}`,
      name: surname + name,
      phone: `1390000${1000 + place * names.length + index}`,
      dept_id: '',
    })),
  ),
  { id: 'C901', name: '3号仓库门店', phone: '', dept_id: '' },
  { id: 'C902', name: "O'Neil 门业 & 装饰", phone: '0579-87654321', dept_id: '' },
];

const departments = [
  '永康经营部',
  '金华经营部',
  '杭州经营部',
  '宁波经营部',
  '温州经营部',
  '台州经营部',
  '重庆经营部',
  '长沙经营部',
  '上海分公司',
  '外贸部',
].map((dept_name, index) => ({ dept_code: `BM${index + 1}`, dept_id: String(101 + index), dept_name }));

const subdivisions = ['战略客户', '地产客户', '工程客户'];

/** Where goods can lie. */
export const positions = ['A01', 'A02', 'B01', 'B02', 'C01', 'C02'];

/** Whom goods go to or come from, and who handles them. */
export const counterparts = service('/stock', { token: inPath }, (world: World) => {
  const customers = records(world, 'stockCustomers', people, {
    search: 'uname',
    filters: [],
    reply: ['subitem', 'count'],
  });
  return {
    // Lists take them as pairs of the path, menus in the query.
    get_customers_url: on(anyHow, customers.list),
    get_salesuser_url: on(anyHow, () => ['周敏', '王海', '李娟', '赵刚'].map((NAME) => ({ NAME }))),
    getWarehousePositionPull: on(anyHow, () => positions.map((value) => ({ label: value, value }))),
    get_dept_url: () => ({ subitem: departments, count: departments.length }),
    get_customer_area_url: () => ({
      shengshixian: [
        {
          name: '浙江省',
          city: [
            { name: '金华市', area: ['永康市', '武义县'] },
            { name: '杭州市', area: ['西湖区'] },
          ],
        },
        { name: '江苏省', city: [{ name: '南京市', area: ['玄武区'] }] },
      ],
      level: [{ level: '普通客户' }, { level: '招商工程客户', subdivide: subdivisions }],
    }),
    add_customer_url: ({ body, ...call }) => {
      const { user_name: name, user_tel: phone } = body.data;
      customers.add({ body, ...call }, { name, phone, dept_id: '' });
    },
    update_customer_url: customers.change(({ body }) => ({
      name: body.data.user_name,
      phone: body.data.user_tel,
    })),
  };
});
