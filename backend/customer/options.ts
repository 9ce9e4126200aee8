import type { CustomerTypeParams, LabelledOption, NamedOption } from '../../src/customer/records.ts';

const numbered = (names: string[]): NamedOption[] => names.map((name, index) => ({ id: index + 1, name }));
/** Options that are kept as the text that users see. */
const texts = (labels: string[]): LabelledOption[] => labels.map((label) => ({ value: label, label }));

export const nameOf = (options: NamedOption[], id: unknown) =>
  options.find((option) => String(option.id) === String(id))?.name ?? '';

export const types = numbered(['专卖店', '工程客户']);
export const natures = numbered(['意向客户', '合作客户', '零散客户']);
/** The older screens know one list of levels for all types. */
export const levels = numbered(['A级', 'B级', 'C级', '战略级']);

/** By `status`; 4 stands for all of them. */
export const states: NamedOption[] = [
  { id: 4, name: '全部' },
  { id: 2, name: '待审核' },
  { id: 1, name: '已审核' },
  { id: 3, name: '已退回' },
  { id: 0, name: '已停用' },
];

const levelsOf = (...names: string[]): LabelledOption[] =>
  levels.filter(({ name }) => names.includes(name)).map(({ id, name }) => ({ value: id, label: name }));

const brands: LabelledOption[] = ['柘岭', '云境', '恒泰', '瑞安', '锦宅'].map((label, index) => ({
  value: `b${index + 1}`,
  label,
}));

const common = {
  administrativeClassify: texts(['省会', '地级市', '县级市', '乡镇']),
  businessEntity: texts(['个体工商户', '有限公司', '合伙企业']),
  storeBrand: brands,
};

/** By the name of the type. */
export const typeParams: Record<string, CustomerTypeParams> = {
  专卖店: {
    ...common,
    customerLevel: levelsOf('A级', 'B级', 'C级'),
    businessPremises: texts(['临街门店', '建材市场', '家居商场']),
    cooperationType: texts(['新开发', '老客户转介绍']),
    cooperationMethod: texts(['直接签约', '试销后签约']),
    required: [{ label: 'businessPremises' }, { label: 'storeBrandList' }],
  },
  工程客户: {
    ...common,
    customerLevel: levelsOf('A级', '战略级'),
    businessPremises: texts(['写字楼', '项目部']),
    cooperationType: texts(['招投标', '战略集采', '老客户转介绍']),
    cooperationMethod: texts(['直接签约', '框架协议']),
    required: [{ label: 'businessEntity' }, { label: 'cooperationType' }],
  },
};

export const departments = [
  ...['杭州', '宁波', '温州', '金华', '绍兴', '嘉兴', '湖州', '台州', '丽水', '衢州', '舟山'],
  ...['南京', '苏州', '无锡', '常州', '南通', '合肥', '南昌', '福州', '成都', '重庆', '武汉', '长沙', '海口'],
].map((city, index) => ({ deptId: 101 + index, deptName: `${city}销售部` }));

export const handlers = [
  ...['周敏', '刘芳', '孙丽', '何志远', '赵磊', '钱伟', '吴倩', '郑浩', '冯雪', '陈曦', '褚亮', '卫国强'],
  ...[
    '蒋文',
    '沈涛',
    '韩梅',
    '杨帆',
    '朱琳',
    '秦川',
    '尤佳',
    '许诺',
    '何欢',
    '吕品',
    '施展',
    '张弛',
    '孔明辉',
  ],
].map((username, index) => ({ userid: `g${1001 + index}`, username }));

/** Provinces, their cities and the counties of these. */
const areas: Record<string, Record<string, string[]>> = {
  浙江省: {
    杭州市: ['余杭区', '西湖区', '滨江区', '桐庐县'],
    宁波市: ['鄞州区', '江北区', '慈溪市'],
    金华市: ['永康市', '义乌市', '婺城区'],
    舟山市: ['定海区', '普陀区'],
  },
  江苏省: { 南京市: ['鼓楼区', '江宁区'], 苏州市: ['吴中区', '昆山市'] },
  四川省: { 成都市: ['武侯区', '双流区'], 绵阳市: ['涪城区', '江油市'] },
  海南省: { 海口市: ['龙华区', '美兰区'], 文昌市: ['直辖'] },
};

export const areaTree = Object.entries(areas).map(([name, cities]) => ({
  name,
  city: Object.entries(cities).map(([city, area]) => ({ name: city, area })),
}));

/** The sales region and the economic circle of an address; none where nobody sells yet. */
export const regionOf = (province: string, city: string) =>
  city === '舟山市'
    ? undefined
    : { region: `${province.slice(0, 2)}${city.slice(0, 2)}片区`, circle: `${city.slice(0, 2)}经济圈` };

// What the sections of a customer offer.
export const storageTypes = numbered(['自有库房', '租用库房', '无库房']);
export const storeTypes = numbered(['专卖店', '店中店', '综合建材店', '无门市']);
export const productTypes = numbered(['防盗门', '木门', '防火门', '智能锁', '铝合金门窗']);
export const businessNatures = numbered(['个体工商户', '有限责任公司', '股份有限公司']);
export const carModels = numbered(['面包车', '小型货车', '中型货车', '无']);
export const businessPremises = numbered(['临街门店', '建材市场', '家居商场']);
export const managementTypes = numbered(['零售', '批发', '工程']);
export const sellingBrands = brands.map(({ label }, index) => ({ id: index + 1, name: label }));
export const visitPurposes = numbered(['日常拜访', '新品推介', '对账收款', '售后回访']);
