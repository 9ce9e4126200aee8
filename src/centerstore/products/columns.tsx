import { columns, GradeTag } from '@/stock/parts';
import { colours } from '@/ui/colours';
import type { AttrColumn } from '@/ui/ProductAttrViews';

/** The attributes under which the central store shows its products: a short list, and the full one behind "更多". */

const department = columns('dealer', '部门');
const build = columns(
  'dealer',
  ...(['订单类别', '花色', '开向', '规格', '底框材料', '前板厚', '后板厚'] as const),
  { title: '门框要求', label: 'menkuangyq' },
  ...(['表面方式', '框厚'] as const),
  { title: '门扇材质', label: 'menshancz' },
);
const stock: AttrColumn = { title: '库存数量', label: 'jiecun' };
const price: AttrColumn = { title: '本月单价', label: 'benyuedj', color: colours.blue };

const baseHeader = [...department, ...build];

const headerOther = columns(
  'dealer',
  ...(['表面要求', '门扇', '铰链', '窗花', '猫眼', '标牌', '副锁', '锁具', '锁把', '标件'] as const),
  ...(['包装品牌', '包装方式'] as const),
  { title: '门扇开孔', label: 'door_leaf_opening' },
  ...(['顺序器', '闭门器', '特殊要求'] as const),
);

export const header = [...baseHeader, price];
export const headerAll = [...baseHeader, ...headerOther, price];

/** The same with what is in stock. */
export const headerKc = [...department, stock, ...build, price];
export const headerKcAll = [...department, stock, ...build, ...headerOther, price];

/** The same with what the plans need. */
export const gapHeader: AttrColumn[] = [
  { ...department[0], style: { width: '75%' } },
  { title: '档次', label: 'dangci', render: (grade) => <GradeTag grade={grade} /> },
  { title: '需求数量', label: 'checkedNum', color: colours.blue },
  { title: '差缺数量', label: 'shortfall', color: '#FF5D00' },
  ...columns('dealer', '门框'),
  ...build.slice(1),
];
export const gapHeaderAll = [...gapHeader, ...headerOther];
