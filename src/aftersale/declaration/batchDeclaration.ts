import { isDataValid } from '@/base/isDataValid';
import { checkPhone } from '@/base/tools/phones';
import type { Row } from '@/ui/form/rows';
import type { BatchCaseRecord, CaseUser } from '../cases/records';
import { noEvidence, type Evidence } from '../evidence/evidence';
import type { AfterSaleOrderLine } from '../orders/orderLine';

/** What applicants fill in on either form. What only the first declaration asks for may be missing. */
export interface BatchDeclaration extends Evidence {
  scene_user?: string;
  scene_phone?: string;
  repair_addr_province?: string;
  repair_addr_city?: string;
  repair_addr_county?: string;
  repair_addr_detail?: string;
  apply_count: string;
  footnote?: string;
  estimated_loss?: string;
  apply_handle_method?: string;
  other_handle_remark?: string;
  next_check_user?: CaseUser;
  order_info: AfterSaleOrderLine[];
}

export const emptyDeclaration: BatchDeclaration = { ...noEvidence, apply_count: '', order_info: [] };

/** What a case may keep as a number, as a form holds it. */
export const storedText = (value?: string | number | null) => (isDataValid(value) ? String(value) : '');

type Feedback = 'apply_count' | 'images' | 'videos' | 'footnote' | 'order_info';
type StoredCase = Omit<BatchCaseRecord, 'second_class_info'>;

/** A stored case, as a form goes on with it. Its second feedback has fields of its own. */
export function storedDeclaration(stored: StoredCase, secondFlag: boolean): BatchDeclaration {
  const kept = <Field extends Feedback>(field: Field): StoredCase[Field] =>
    (stored as Record<string, any>)[secondFlag ? `second_${field}` : field];
  return {
    scene_user: stored.scene_user,
    scene_phone: stored.scene_phone,
    repair_addr_province: stored.repair_addr_province,
    repair_addr_city: stored.repair_addr_city,
    repair_addr_county: stored.repair_addr_county,
    repair_addr_detail: stored.repair_addr_detail,
    estimated_loss: storedText(stored.estimated_loss),
    apply_handle_method: stored.apply_handle_method,
    other_handle_remark: stored.other_handle_remark,
    next_check_user: stored.next_check_user ?? undefined,
    apply_count: storedText(kept('apply_count')),
    zl_image: kept('images') ?? [],
    videoUri: kept('videos') ?? '',
    footnote: kept('footnote'),
    order_info: kept('order_info') ?? [],
  };
}

interface SiteSettings {
  shown: boolean;
  /** The titles of the region and of the rest of the address. */
  address: readonly [region: string, detail: string];
  /** The form can do without the address. */
  freeAddress?: boolean;
}

/** Whom and where the repair finds. */
export const siteRows = (
  { scene_phone }: BatchDeclaration,
  { shown, address: [region, detail], freeAddress }: SiteSettings,
): Row<BatchDeclaration>[] => [
  { kind: 'text', title: '现场联系人', field: 'scene_user', shown },
  {
    kind: 'text',
    title: '现场联系人电话',
    field: 'scene_phone',
    keyboard: 'phone-pad',
    maxLength: 11,
    wrong: checkPhone(scene_phone) && '输入的现场联系人电话不符合规范！',
    shown,
  },
  {
    kind: 'region',
    title: region,
    field: ['repair_addr_province', 'repair_addr_city', 'repair_addr_county'],
    required: !freeAddress,
    shown,
  },
  { kind: 'text', title: detail, field: 'repair_addr_detail', required: !freeAddress, shown },
];

interface HandlingSettings {
  shown: boolean;
  /** How grave the loss makes the accident. */
  level: string;
  methods?: string[];
  reviewers?: CaseUser[];
  /** Nobody has to review the case. */
  noReview?: boolean;
}

/** What it costs, and what shall be done. */
export const handlingRows = ({
  shown,
  level,
  methods,
  reviewers,
  noReview,
}: HandlingSettings): Row<BatchDeclaration>[] => [
  { kind: 'number', title: '预估损失', field: 'estimated_loss', decimals: 2, unit: '元', shown },
  { kind: 'show', title: '质量事故等级', text: level, shown },
  {
    kind: 'choice',
    title: '期望现场处理方式',
    field: 'apply_handle_method',
    hint: '请选择处理方式',
    options: methods,
    follows: () => ({ other_handle_remark: '' }),
    shown,
  },
  { kind: 'text', title: '其它处理', field: 'other_handle_remark', required: false, shown },
  {
    kind: 'choice',
    title: '审核人',
    field: 'next_check_user',
    options: reviewers,
    label: 'username',
    shown: shown && !noReview,
  },
];
