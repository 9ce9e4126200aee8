import { productsOf } from '../product/products.ts';
import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import { modulesOf } from './menu.ts';

const customers = [
  { id: 'k1', name: '杭州余杭旗舰店', phone: '13800000002', handler: '周敏' },
  { id: 'k2', name: '宁波鄞州专卖店', phone: '13900000021', handler: '刘芳' },
  { id: 'k3', name: '滨江花园三期项目部', phone: '', handler: '周敏' },
  {
    id: 'k4',
    name: '浙江金华永康五金城瑞安防盗门总经销（含安装与售后服务中心）',
    phone: '13900000023',
    handler: '刘芳',
  },
];

const news = ['春季订货会在杭州举行', '云境系列极简木门上市：门墙一体的设计与安装要点', '防盗门新国标解读'];

/** The search through everything that the platform knows. Customers are for users. */
export const search = service('/platform', { token: inQuery }, (world) => ({
  'vkq.php/api/Home/search': (call) => {
    const demo = world.at('');
    const word = call.value('keyword').toLowerCase();
    const isFound = (text: string) => text.toLowerCase().includes(word);
    return [
      ...modulesOf(world, call.person)
        .filter(({ name }) => isFound(name))
        .map(({ label }) => ({ type: 'module', label })),
      ...customers
        .filter(({ name, phone }) => call.person && isFound(`${name}/${phone}`))
        .map(({ id, name, phone }) => ({
          type: 'customer',
          id,
          name,
          phone,
          url: `${demo}/platform/search/customer?id=${id}`,
          urls: {},
          tokenurl: `${demo}/order/token`,
        })),
      ...productsOf(world)
        .filter(({ productname }) => isFound(productname))
        .map(({ productid, productname, picurl, product_detail }) => ({
          type: 'product',
          id: productid,
          productname,
          picurl,
          url: product_detail,
        })),
      ...news.filter(isFound).map((title, index) => ({
        type: 'news',
        title,
        posterurl: `${demo}/platform/drawing/banner/${index}.jpg`,
        url: `${demo}/platform/news/detail/id/${index + 1}`,
      })),
    ];
  },
}));

/** What a result leads to, under the address that came with it. */
export const searchResults = service('/platform/search', {}, () => ({
  customer: (call) => {
    const customer = customers.find(({ id }) => id === call.value('id'));
    if (!customer) return refuse('客户不存在');
    const { name, phone, handler } = customer;
    return { base_info: { customerName: name, phoneList: phone ? [phone] : [], handler } };
  },
}));
