import type { Call } from '../call.ts';
import { records } from '../records.ts';
import { service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import type { Terms } from '../terms.ts';

const achievementSystem: Terms = { token: { header: 'access-token' }, system: 'achievement' };

/** Where the maker has supplied, and where he has agents. */
const regions: Record<string, Record<string, string[]>> = {
  浙江省: { 杭州市: ['余杭区', '滨江区', '萧山区'], 金华市: ['永康市', '义乌市'] },
  四川省: { 成都市: ['武侯区', '龙泉驿区'], 绵阳市: ['涪城区'] },
  西藏自治区: { 拉萨市: ['城关区'] },
};

const places = Object.entries(regions).flatMap(([province, cities]) =>
  Object.entries(cities).flatMap(([city, districts]) =>
    districts.map((district) => ({ province, city, district })),
  ),
);

const asOption = (label: string) => ({ label, value: label });

const products = ['钢质入户门', '木质防火门', '智能锁', '单元门'];
const amounts = [
  { label: '100以下', value: '0-100' },
  { label: '100-500', value: '100-500' },
  { label: '500以上', value: '500-' },
];

const isWithin = (amount: number, range: string) => {
  const [from = 0, to = 0] = range.split('-').map(Number);
  return !range || (amount >= from && (!to || amount < to));
};

const estates = ['滨江花园', '城南安置房', '云栖府', '锦绣华庭', '未来科技城人才公寓'];
const partners = ['浙江宏达建设集团', '中南城建', '西川置业'];

const supplied = () =>
  Array.from({ length: 53 }, (_, index) => ({
    id: index + 1,
    name: `${estates[index % 5]}${['一期', '二期', '三期'][index % 3]}`,
    product: products.slice(index % 3, (index % 3) + 2).join('、'),
    partner: partners[index % 3]!,
    year: String(new Date().getFullYear() - (index % 6)),
    amount: 60 + ((index * 137) % 900),
    ...places[index % places.length]!,
    // Of one only the province and the district are known.
    ...(index === 2 && { city: '' }),
  }));

/** What the maker has supplied to which project. */
export const achievements = service('/achievements', achievementSystem, (world) => {
  const projects = records(world, 'achievements', supplied, {
    filters: ['year', 'province', 'city'],
    only: ({ district, amount, product, name, partner }, { value, body }) =>
      (!body.districts?.length || body.districts.includes(district)) &&
      (!body.products?.length || body.products.some((one: string) => product.includes(one))) &&
      isWithin(amount, value('amount')) &&
      name.includes(value('name')) &&
      partner.includes(value('partner')),
  });
  return {
    getInfoList: projects.list,
    exportInfoList: () =>
      new Response(filesOf(world).get('report'), { headers: { 'Content-Type': 'application/pdf' } }),
    getAreaDrop: () =>
      Object.entries(regions).map(([name, cities]) => ({
        name,
        city: Object.entries(cities).map(([city, area]) => ({ name: city, area })),
      })),
    getProduct: () => products.map(asOption),
    getAmountDrop: () => amounts,
  };
});

const brands = ['柘岭', '瑞安', '锦绣'];
const agents = ['陈国强', '吴晓燕', '王立', '孙丽', '赵建平'];

const agencies = () =>
  Array.from({ length: 45 }, (_, index) => {
    const place = places[index % places.length]!;
    return {
      id: index + 1,
      brand: brands[index % 3]!,
      ...place,
      agencyCycle: `${new Date().getFullYear() - (index % 3)}-01-01 至 ${new Date().getFullYear() + 1}-12-31`,
      storeLocation: `${place.city}${place.district}建材市场 ${index + 1} 号`,
      customerName: agents[index % 5]!,
      phone: `1390000${String(1000 + index)}`,
    };
  });

/** Who may sell which brand where. */
export const agencyList = service('/agencies', achievementSystem, (world) => {
  const agreed = records(world, 'agencies', agencies, {
    search: 'fuzzy',
    filters: ['province', 'city', 'district'],
  });
  const options = ({ value }: Call) => {
    const above = value('areaName');
    const below = above ? (regions[above] ?? Object.assign({}, ...Object.values(regions))[above]) : regions;
    const names: string[] = Array.isArray(below) ? below : Object.keys(below ?? {});
    return names.filter((name) => name.includes(value('searchKey'))).map(asOption);
  };
  return {
    search: agreed.list,
    getProvinceDrop: options,
    getCityDrop: options,
    getDistrictDrop: options,
  };
});
