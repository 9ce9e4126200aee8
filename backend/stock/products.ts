const pick = (values: string[], seed: number) => values[seed % values.length]!;

/** A number that stays the same for a text. */
const numberOf = (text: string) =>
  [...text].reduce((number, letter) => (number * 31 + letter.charCodeAt(0)) % 1_000_003, 7);

/** The door behind the barcodes that begin with `type`: all of its attributes follow from that. */
export function productOf(type: string) {
  const seed = numberOf(type);
  const price = 480 + (seed % 40) * 15;
  return {
    product_md5: [1, 2, 3, 4].map((part) => (seed * part + 268435456).toString(16).padStart(8, '0')).join(''),
    product_code: `P${type}`,
    gongdanh: seed % 7 === 0 ? '' : `GD${2024000 + (seed % 900)}`,
    huase: pick(['红檀木纹', '黑胡桃', '古铜', '仿铜雕花', '象牙白'], seed),
    kaixiang: pick(['左内开', '右内开', '左外开', '右外开'], seed >> 2),
    guige: pick(['2050×960', '2050×860', '2350×1200', '2150×960'], seed >> 3),
    dingdanlb: pick(['常规订单', '工程订单'], seed),
    zhizaobm: pick(['防盗门一厂', '防盗门二厂', '进户门事业部'], seed),
    dangci: pick(['甲级', '乙级', '丙级'], seed),
    menkuang: pick(['70普框', '90弧框', '110复合框'], seed),
    dikuangcl: '不锈钢',
    banhou: '0.6/0.6',
    qianbanhou: '0.6',
    houbanhou: '0.6',
    kuanghou: '1.2',
    biaomianfs: pick(['转印', '喷涂'], seed),
    biaomianyq: '亚光',
    menkuangcz: '镀锌板',
    menshankk: '标准孔',
    menshankaikong: '标准孔',
    door_leaf_opening: '标准孔',
    menshan: '单扇',
    jiaolian: '明铰链',
    chuanghua: '无',
    maoyan: '广角猫眼',
    biaopai: '铜标牌',
    zhusuo: '防盗锁',
    fusuo: '天地锁',
    suoba: '古铜把手',
    biaojian: '标准件',
    baozhuangpp: '柘岭',
    baozhuangfs: '纸箱',
    qita: '',
    door_sequencer: '',
    door_closer: '',
    special_requirement: '',
    position_code: pick(['A01', 'A02', 'B01'], seed),
    qc_price: String(price),
    sale_price: String(price + 220),
    allot_fee: '35',
  };
}

/** The names that the newer lists have for the attributes of a door. */
const newerNames = {
  manufacturingSector: 'zhizaobm',
  doorFrame: 'menkuang',
  grade: 'dangci',
  suit: 'huase',
  openTo: 'kaixiang',
  specification: 'guige',
  bottomFrameMaterial: 'dikuangcl',
  frontPlateThickness: 'qianbanhou',
  backPlateThickness: 'houbanhou',
  frameThickness: 'kuanghou',
  surfaceWay: 'biaomianfs',
  doorFrameMateria: 'menkuangcz',
  doorLeafOpening: 'menshankk',
  doorLeaf: 'menshan',
  hinge: 'jiaolian',
  windowGrilles: 'chuanghua',
  surfaceRequirements: 'biaomianyq',
  catEye: 'maoyan',
  signage: 'biaopai',
  masterLock: 'zhusuo',
  secondaryLock: 'fusuo',
  lockHandle: 'suoba',
  standard: 'biaojian',
  packagingBrand: 'baozhuangpp',
  packing: 'baozhuangfs',
  other: 'qita',
  orderCategory: 'dingdanlb',
};

export const inNewerNames = (product: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(newerNames).map(([name, older]) => [name, product[older]]));

export const newerProductOf = (type: string) => inNewerNames(productOf(type));
