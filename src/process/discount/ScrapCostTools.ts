import { listOf } from '@/kit/listOf';
import { leadingNumber, money, times } from '@/kit/money';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import type { FieldValues } from '@/workflow/parts';

/** What the service tells of a product: its attributes by their columns. */
export interface ProductReply {
  header?: AttrColumn[] | null;
  list?: FieldValues[] | FieldValues | null;
}

export interface ProductInfo {
  header: AttrColumn[];
  data: FieldValues;
}

const joinPlates = (front: string, { backPlateThickness: back }: FieldValues) =>
  front || back ? `${front}*${back ?? ''}` : '';

const scanned: [headerName: string, field: string, format?: AttrColumn<FieldValues>['format']][] = [
  ['制造部门', 'manufacturingSector'],
  ['门类别', 'doorType'],
  ['档次', 'grade'],
  ['门框', 'doorFrame'],
  ['框厚', 'frameThickness'],
  ['板厚', 'frontPlateThickness', joinPlates],
  ['底框材料', 'bottomFrameMaterial'],
  ['门扇', 'doorLeaf'],
  ['规格', 'specification'],
  ['开向', 'openTo'],
  ['铰链', 'hinge'],
  ['花色', 'suit'],
  ['表面方式', 'surfaceWay'],
  ['表面要求', 'surfaceRequirements'],
  ['窗花', 'windowGrilles'],
  ['猫眼', 'catEye'],
  ['标牌', 'signage'],
  ['主锁', 'masterLock'],
  ['副锁', 'secondaryLock'],
  ['锁把', 'lockHandle'],
  ['顺序器', 'doorSequencer'],
  ['闭门器', 'doorCloser'],
  ['标件', 'standard'],
  ['包装品牌', 'packagingBrand'],
  ['包装方式', 'packing'],
  ['门扇开孔', 'doorLeafOpening'],
  ['特殊要求', 'specialRequirement'],
  ['其他', 'other'],
  ['工程项目序号', 'projectCode'],
  ['工程项目名称', 'projectName'],
];

const scanHeader: AttrColumn[] = scanned.map(([headerName, field, format]) => ({
  headerName,
  field,
  format,
}));

export const ScrapCostTools = {
  /** What a line costs. One without a quantity yet counts as a single piece. */
  calcuteCostTotal: (quantity: unknown, price: unknown) =>
    money(times(Math.trunc(leadingNumber(quantity) ?? 1), leadingNumber(price))),

  /** The attributes of a product as they are shown, the long remarks last; null where there are none. */
  formatMoreProductInfo(reply?: ProductReply | null): ProductInfo | null {
    if (!reply?.list) return null;
    const { header, list } = reply;
    const columns = listOf(header);
    const other = columns.find(({ field }) => field === 'other');
    return {
      header: [
        ...columns.filter((column) => column !== other),
        ...(other ? [{ field: 'other', headerName: other.headerName || '其他', isflex: true }] : []),
      ],
      data: (Array.isArray(list) ? list[0] : list) ?? {},
    };
  },

  /** The attributes of a scanned door. */
  getScanTableHeader: () => scanHeader,
};
