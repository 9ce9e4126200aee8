/*
 * Creates the demo's 46 customers and turns them into the two shapes that screens ask for.
 * customerOf derives a customer from his index, with the first five overridden by the known
 * entries, and customersOf keeps the list on a shelf of the world. Finding, adding and changing
 * all work on those stored objects, while asRecord and asFile build a fresh view at each call. Ids
 * must stay a letter followed by a number, since numberOf reads the number back and addCustomer
 * counts on from the highest.
 */
import type {
  BusinessSection,
  CustomerFile,
  CustomerRecord,
  DeptBalance,
  RelationRecord,
  StoreSection,
} from '../../src/customer/records.ts';
import type { World } from '../world.ts';
import { pick } from '../pick.ts';
import {
  areaTree,
  departments,
  handlers,
  levels,
  nameOf,
  natures,
  regionOf,
  states,
  typeParams,
  types,
} from './options.ts';

/** What both generations of screens show, each under its own names. */
export interface DemoCustomer
  extends Omit<CustomerRecord, 'balace' | 'storeId' | 'businessId'>, Pick<CustomerFile, 'economicCircle'> {
  /**
   * One letter and then the number, as in k12; numberOf cuts off just the first character.
   */
  id: string;
  customerName: string;
  telephoneList: string[];
  /**
   * One entry for each department; an empty list makes asRecord leave the balance out altogether.
   */
  balances: DeptBalance[];
  /**
   * Missing until the section has been filled in, which asFile reports as 0 and not complete.
   */
  store?: StoreSection;
  business?: BusinessSection;
  relations: RelationRecord[];
}

/**
 * Flattens the tree into one entry per county, so that a plain index can choose a full address.
 */
const places = areaTree.flatMap(({ name: province, city: cities }) =>
  cities.flatMap(({ name: city, area }) => area.map((county) => ({ province, city, county }))),
);

/** These are found by the global search as well. */
const known: Partial<DemoCustomer>[] = [
  { id: 'k1', customerName: '杭州余杭旗舰店', telephoneList: ['13800000002', '0571-88886666'] },
  { id: 'k2', customerName: '宁波鄞州专卖店', telephoneList: ['13900000021'], handler: '刘芳' },
  { id: 'k3', customerName: '滨江花园三期项目部', telephoneList: [], customerNo: '', status: 2 },
  {
    id: 'k4',
    customerName: '浙江金华永康五金城瑞安防盗门总经销（含安装与售后服务中心）',
    telephoneList: ['13900000023', '13900000024', '13900000025'],
    handler: '刘芳',
  },
  { id: 'k5', customerName: '宁波鄞州恒泰门业（含江北、镇海两处分店）' },
];

/**
 * The id is derived from the customer's, so k1 has store-k1, and asRecord passes it on as storeId.
 */
const storeOf = (id: string): StoreSection => ({
  id: `store-${id}`,
  customerId: id,
  storageType: 2,
  storageArea: 120,
  storeType: 1,
  storeArea: 86,
  storeBrand: '柘岭,云境',
  productType: '1,2',
  storeNum: 24,
});

/**
 * The name is cut to 20 characters before the suffix is added, which keeps the long known names
 * short here.
 */
const businessOf = (id: string, name: string): BusinessSection => ({
  id: `business-${id}`,
  customerId: id,
  businessNature: '个体工商户',
  businessName: `${name.slice(0, 20)}营业执照`,
  attachId: 1,
  attachUrl: 'door',
  businessCar: '小型货车',
  businessCarNum: 2,
  accountbBankPerson: '陈国强,陈静',
  businessPersonNum: 6,
  businessProduct: '1,2',
  businessBrand: '1,2',
  businessRatio: 380000,
  businessPremises: '临街门店',
  managementType: '零售',
});

/**
 * The first customer holds this very array and others a slice of it, so replace a customer's
 * relations instead of changing them in place.
 */
const visits: RelationRecord[] = [
  { visitTime: '2026-12-18', visitWay: 2, visitUser: '周敏', remark: '介绍云境系列，客户有意上样三樘' },
  { visitTime: '2026-09-02', visitWay: 3, visitUser: '刘芳', remark: '核对三季度往来账' },
  { visitTime: '2025-11-20', visitWay: 1, visitUser: '周敏', remark: '' },
];

/** Who is named after a place has his address there. */
const placeOf = (index: number, name = '') =>
  places.find(({ county }) => name.includes(county.slice(0, 2))) ?? pick(places, index);

function customerOf(index: number): DemoCustomer {
  // A known name containing the first two characters of a county gets that county; an index
  // without a known name falls back to the index.
  const place = placeOf(index, known[index]?.customerName);
  const area = regionOf(place.province, place.city);
  // Indexes 3, 7, 11 and so on take the second type, the rest the first.
  const type = pick(types, index % 4 === 3 ? 1 : 0);
  // Looked up by the type's name, so a type used here needs an entry in typeParams, or the next
  // line throws.
  const params = typeParams[type.name]!;
  const level = pick(params.customerLevel!, index);
  const handler = pick(handlers, index % 3);
  const dept = pick(departments, index);
  // Both are read below, so each type in use needs at least two store brands.
  const [first, second] = params.storeBrand!;
  // Known ids run from k1 to k5 in list order, so they agree with index + 1 and the generated ones
  // go on from k6 to k46 without a clash.
  const id = known[index]?.id ?? `k${index + 1}`;
  const shop = pick(['门业专卖店', '建材商行', '装饰工程部', '家居馆'], index);
  // Made of the city's first two characters, the county and a kind of shop when no name is known.
  const customerName =
    known[index]?.customerName ?? `${place.city.slice(0, 2)}${place.county.replace('直辖', '')}${shop}`;
  // Order matters: the known fields come after the generated ones and win, as with the empty
  // customerNo of k3. A condition that fails spreads false, which adds nothing, so store and
  // business are then absent rather than undefined.
  return {
    customerNo: `KH${20240 + index}`,
    customerType: type.id,
    customerNature: pick(natures, index + 1).id,
    customerLevel: level.value,
    customerDept: dept.deptId,
    handler: handler.username,
    handlerNo: handler.userid,
    handlerId: `h${handler.userid}`,
    telephoneList: [`139000${String(30100 + index)}`],
    homeTelephone: '',
    wechatId: index % 3 === 2 ? '' : `wx_menye${index + 1}`,
    ...place,
    addressDetail: `${pick(['建设路', '人民东路', '五金城', '滨江大道'], index)}${18 + index}号`,
    economicRegion: area?.region ?? '',
    economicCircle: area?.circle ?? '',
    administrativeClassify: pick(params.administrativeClassify!, index).label,
    businessPremises: pick(params.businessPremises!, index).label,
    businessEntity: pick(params.businessEntity!, index).label,
    cooperationType: pick(params.cooperationType!, index).label,
    cooperationMethod: pick(params.cooperationMethod!, index).label,
    storeBrandList: [first!.label, second!.label],
    storeNameList: [pick(['陈记门业', '城东分店', customerName.slice(0, 12)], index)],
    accountBankPersonList: ['陈国强'],
    insideCustomer: index === 5 ? '1' : '0',
    status: pick([1, 1, 2, 1, 3, 1, 1, 0], index),
    auditMemo: index % 8 === 4 ? '地址与营业执照不一致，请核对后重新提交' : '',
    // Some may not see what a customer owes.
    balanceAuthority: index % 9 === 7 ? '2' : '1',
    balances: index === 3 ? [] : balancesOf(index, dept.deptName),
    relations: index === 0 ? visits : index % 4 === 1 ? visits.slice(0, 1) : [],
    ...(index % 5 === 0 && { store: storeOf(id), business: businessOf(id, customerName) }),
    ...(index % 5 === 1 && { store: storeOf(id) }),
    ...known[index],
    id,
    customerName,
  };
}

/**
 * Index 4 gives 12800.5 + 2920 = 15720.5 for his own department, then -3500 and 0 for two more.
 * Every fourth customer thus shows a negative and a zero balance.
 */
const balancesOf = (index: number, deptname: string): DeptBalance[] => [
  { deptname, balance: 12800.5 + index * 730 },
  ...(index % 4 === 0
    ? [
        { deptname: '工程事业部', balance: -3500 },
        { deptname: '智能锁事业部', balance: 0 },
      ]
    : []),
];

/** Every customer of the demo. Whoever changes one changes what both generations of screens show. */
export const customersOf = (world: World) =>
  world.shelf('customers', () => Array.from({ length: 46 }, (_, index) => customerOf(index)));

/**
 * Returns the stored object itself, or undefined for an unknown id, so assigning to the result
 * changes the customer for later calls.
 */
export const findCustomer = (world: World, id: string) =>
  customersOf(world).find((customer) => customer.id === id);

/** His figures depend on it, and so stay the same while others come and go. */
export const numberOf = ({ id }: DemoCustomer) => Number(id.slice(1));

/** A new one comes first, and waits for his audit. */
export function addCustomer(world: World, fields: Partial<DemoCustomer>) {
  const customers = customersOf(world);
  // The id stands after the given fields, so an id among them has no effect. With k46 as the
  // highest, the new one is k47.
  const customer: DemoCustomer = {
    customerName: '',
    telephoneList: [],
    balanceAuthority: '1',
    balances: [],
    relations: [],
    status: 2,
    ...fields,
    id: `k${Math.max(...customers.map(numberOf)) + 1}`,
  };
  // Changes the shelved array in place, which is what makes the new customer visible to later
  // calls.
  customers.unshift(customer);
  return customer;
}

/**
 * The defaults keep the word undefined out of the address when a part was never entered.
 */
const addressOf = ({ province = '', city = '', county = '', addressDetail = '' }: DemoCustomer) =>
  province + city + county + addressDetail;

/**
 * Compared as text because the stored department may be a number or a string.
 */
const deptNameOf = ({ customerDept }: DemoCustomer) =>
  departments.find(({ deptId }) => String(deptId) === String(customerDept))?.deptName ?? '';

/** As the newer screens know him. */
export function asRecord(customer: DemoCustomer): CustomerRecord {
  // Taken out here so that the rest can be spread: the visits and the circle are dropped, the
  // others return below in another form. A new field of DemoCustomer reaches this view by itself,
  // but not asFile.
  const { balances, store, business, relations: _, economicCircle: __, ...fields } = customer;
  return {
    ...fields,
    typeName: nameOf(types, customer.customerType),
    natureName: nameOf(natures, customer.customerNature),
    levelName: nameOf(levels, customer.customerLevel),
    deptName: deptNameOf(customer),
    telephone: customer.telephoneList.join('，'),
    address: addressOf(customer),
    storeBrand: customer.storeBrandList?.join('；'),
    storeName: customer.storeNameList?.join('；'),
    auditStatus: customer.status,
    auditStatusName: nameOf(states, customer.status),
    ...(balances.length > 0 && { balace: balances }),
    storeId: store?.id ?? '',
    businessId: business?.id ?? '',
  };
}

/** As the older screens know him. */
export function asFile(customer: DemoCustomer): CustomerFile {
  const { id, customerNo, customerName, customerType, customerNature, customerLevel, customerDept } =
    customer;
  const { handler, province, city, county, addressDetail, economicRegion, economicCircle } = customer;
  const { store, business, relations, telephoneList } = customer;
  // Each section counts 25 when present. k2 has a store and one visit but no business, so he gets
  // 25, 0 and 25.
  return {
    id,
    customerNo,
    customerName,
    customerType,
    customerTypeName: nameOf(types, customerType),
    customerNature,
    customerNatureName: nameOf(natures, customerNature),
    customerLevel,
    customerLevelName: nameOf(levels, customerLevel),
    customerDept,
    customerDeptName: deptNameOf(customer),
    handler,
    phoneList: telephoneList,
    province,
    city,
    county,
    addressDetail,
    fullAddress: addressOf(customer),
    economicRegion,
    economicCircle,
    completeMarket: store ? 25 : 0,
    completeBusiness: business ? 25 : 0,
    completeRelation: relations.length ? 25 : 0,
    isCompleteMarket: Boolean(store),
    isCompleteBusiness: Boolean(business),
    isCompleteRelation: relations.length > 0,
  };
}
