/** A field of a work order, as the table names it. */
export interface WorkOrderColumn {
  headerName: string;
  field: string;
}

const columns: [headerName: string, field: string][] = [
  ['工单号', 'number'],
  ['制造部', 'oebGysName'],
  ['订单类别', 'orderType'],
  ['档次', 'dangCi'],
  ['防火级别', 'fhjibie'],
  ['门框类型', 'menkuang'],
  ['框厚', 'mkhoudu'],
  ['门框要求', 'menkuangyq'],
  ['门框材质', 'menkuangcz'],
  ['前板厚度', 'qmenbhd'],
  ['后板厚度', 'hmenbhd'],
  ['底框材料', 'dkcailiao'],
  ['门扇分类', 'menshan'],
  ['门扇材质', 'menshancz'],
  ['门扇要求', 'menshanyq'],
  ['规格', 'guige'],
  ['开向', 'kaixiang'],
  ['铰链', 'jiaolian'],
  ['花色', 'huase'],
  ['门扇开孔', 'mskaikong'],
  ['表面方式', 'biaomcl'],
  ['表面要求', 'biaomiantsyq'],
  ['窗花', 'chuanghua'],
  ['猫眼', 'maoyan'],
  ['锁体', 'suoju'],
  ['锁芯', 'suoxin'],
  ['锁把默认信息', 'suoba_info_default'],
  ['锁把', 'suoba_info'],
  ['闭门器', 'bimenqi'],
  ['顺序器', 'shunxuqi'],
  ['消防标签', 'xfbiaoqian'],
  ['标签贴门/标牌', 'biao_pai'],
  ['标件', 'biao_jian'],
  ['包装', 'baozhpack'],
  ['包装方式', 'baozhuangfs'],
  ['数量', 'amount'],
  ['特殊要求', 'remark'],
  ['开工日期', 'jh_sh_date'],
  ['入库日期', 'instore_date'],
  ['出货日期', 'outstoreDate'],
  ['已出货数量', 'outstoreCount'],
];

/** What a work order shows where the server names no columns. */
export const usualColumns: WorkOrderColumn[] = columns.map(([headerName, field]) => ({ headerName, field }));
