import type { Row } from '@/ui/form/rows';
import type { CenterDemandPlan, PlanListParams } from '../records';
import {
  afterDeliveryMode,
  applicantOf,
  byForwarder,
  isPhone,
  withCurrent,
  withPlate,
  type PlanForm,
} from './planForm';

interface DeliverySettings extends Pick<PlanListParams, 'delivery' | 'urgency' | 'userInfo'> {
  /** What only the office may say can't be changed. */
  locked: boolean;
  pickTransitDept(): unknown;
}

/** Who asks for the goods, and how they are to be delivered. */
export function deliveryRows(
  form: PlanForm,
  plan: Partial<CenterDemandPlan>,
  { delivery, urgency, userInfo, locked, pickTransitDept }: DeliverySettings,
): Row<PlanForm>[] {
  const { delivery_mode, freight_department, freight_mobile, isTransit } = form;
  const { applyUser, phone } = applicantOf(plan, userInfo);
  return [
    { kind: 'show', title: '申请人', text: applyUser },
    { kind: 'show', title: '联系电话', text: phone },
    {
      kind: 'choice',
      title: '发货方式',
      field: 'delivery_mode',
      options: withCurrent(delivery, delivery_mode),
      chips: true,
      missing: '请选择发货方式！',
      follows: (mode) => afterDeliveryMode(mode, form),
    },
    {
      kind: 'text',
      title: '货运部',
      field: 'freight_department',
      shown: delivery_mode === byForwarder,
      required: false,
    },
    {
      kind: 'text',
      title: '货运部电话',
      field: 'freight_mobile',
      shown: delivery_mode === byForwarder,
      keyboard: 'phone-pad',
      required: Boolean(freight_department?.trim()),
      missing: '请输入货运部电话',
      wrong: Boolean(freight_department?.trim()) && !isPhone(freight_mobile?.trim()) && '货运部电话格式不对',
    },
    {
      kind: 'text',
      title: '车牌号',
      field: 'plate_number',
      shown: withPlate.includes(delivery_mode),
      required: false,
    },
    {
      kind: 'switch',
      title: '是否中转',
      field: 'isTransit',
      locked,
      follows: () => ({ transitDept: '', transitDeptId: '', transitDeptPhone: '' }),
    },
    {
      kind: 'pick',
      title: '中转部门',
      field: 'transitDept',
      shown: isTransit,
      missing: '请选择中转部门！',
      locked,
      pick: pickTransitDept,
    },
    {
      kind: 'text',
      title: '中转部门联系方式',
      field: 'transitDeptPhone',
      shown: isTransit,
      missing: '请输入中转部门联系方式！',
      locked,
    },
    {
      kind: 'choice',
      title: '紧急程度',
      field: 'urgency',
      options: withCurrent(urgency, form.urgency),
      chips: true,
      missing: '请选择紧急程度！',
    },
  ];
}
