/** Under which name a value stands in the records of the stock service, and in those of the base general store. */
export interface StockField {
  /**
   * Either name may be absent: 库龄时间 has none here, and 顺序器 has none in baseStore. columns() then
   * yields a column without a key, so a list should use only captions that its family knows.
   */
  dealer?: string;
  baseStore?: string;
}

/**
 * The table below keeps its literal types, so reading a name that a caption lacks, such as
 * 板厚.baseStore, does not compile.
 */
export type KeyFamily = keyof StockField;

/**
 * One value under two captions, 制造部门 and 部门. getHeader picks between them by family for its
 * loading lists, and sharing the object keeps their keys equal.
 */
const department = { dealer: 'zhizaobm', baseStore: 'manufacturingSector' } as const;
/**
 * Serves both 主锁 and 锁具. A list that names both would show the same lock twice, so `hardware` has
 * the first and `fittings` the second.
 */
const lock = { dealer: 'zhusuo', baseStore: 'masterLock' } as const;

/** The attributes of a door, by their captions. */
export const productFields = {
  制造部门: department,
  部门: department,
  装车时间: { dealer: 'loading_time', baseStore: 'date' },
  库龄时间: { baseStore: 'stockAgeInfo' },
  档次: { dealer: 'dangci', baseStore: 'grade' },
  花色: { dealer: 'huase', baseStore: 'suit' },
  开向: { dealer: 'kaixiang', baseStore: 'openTo' },
  规格: { dealer: 'guige', baseStore: 'specification' },
  门框: { dealer: 'menkuang', baseStore: 'doorFrame' },
  底框材料: { dealer: 'dikuangcl', baseStore: 'bottomFrameMaterial' },
  板厚: { dealer: 'banhou' },
  前板厚: { dealer: 'qianbanhou', baseStore: 'frontPlateThickness' },
  后板厚: { dealer: 'houbanhou', baseStore: 'backPlateThickness' },
  框厚: { dealer: 'kuanghou', baseStore: 'frameThickness' },
  表面方式: { dealer: 'biaomianfs', baseStore: 'surfaceWay' },
  表面要求: { dealer: 'biaomianyq', baseStore: 'surfaceRequirements' },
  门框材料: { dealer: 'menkuangcz', baseStore: 'doorFrameMateria' },
  // The barcode lookup calls it `menshankaikong`, and submitted barcodes have it as `door_leaf_opening`.
  门扇开孔: { dealer: 'menshankk', baseStore: 'doorLeafOpening' },
  门扇: { dealer: 'menshan', baseStore: 'doorLeaf' },
  铰链: { dealer: 'jiaolian', baseStore: 'hinge' },
  窗花: { dealer: 'chuanghua', baseStore: 'windowGrilles' },
  猫眼: { dealer: 'maoyan', baseStore: 'catEye' },
  标牌: { dealer: 'biaopai', baseStore: 'signage' },
  主锁: lock,
  锁具: lock,
  副锁: { dealer: 'fusuo', baseStore: 'secondaryLock' },
  锁把: { dealer: 'suoba', baseStore: 'lockHandle' },
  标件: { dealer: 'biaojian', baseStore: 'standard' },
  包装品牌: { dealer: 'baozhuangpp', baseStore: 'packagingBrand' },
  包装方式: { dealer: 'baozhuangfs', baseStore: 'packing' },
  其它: { dealer: 'qita', baseStore: 'other' },
  订单类别: { dealer: 'dingdanlb', baseStore: 'orderCategory' },
  顺序器: { dealer: 'door_sequencer' },
  闭门器: { dealer: 'door_closer' },
  特殊要求: { dealer: 'special_requirement' },
  业务性质: { dealer: 'nature_of_business' },
  '仓储中心\n发货单号': { dealer: 'plan_number', baseStore: 'planNumber' },
} as const satisfies Record<string, StockField>;
