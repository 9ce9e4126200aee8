import type { Row } from '@/ui/form/rows';
import { vehiclesOf } from '../kit/vehicles';
import { isOpen, type OpenedPlan } from './openPlan';
import type { PlanForm } from './planForm';
import { labelsOf } from './planOptions';

/** "8:30" as the server keeps it. */
const clockTime = (time: string) => {
  const [, hours, minutes, seconds = '00'] = /^(\d{1,2}):(\d{2})(?::(\d{2}))?$/.exec(time) ?? [];
  return hours ? `${hours.padStart(2, '0')}:${minutes}:${seconds}` : time;
};

/** When a plan is loaded, and on which vehicle. */
export function loadingRows({ isOtherCar }: PlanForm, plan: OpenedPlan): Row<PlanForm>[] {
  const { dates, options, bases, saved } = plan;
  const locked = !isOpen(plan);
  const isNew = !saved;
  const isFollowing = saved?.isCarFollowing === '是';
  return [
    { kind: 'heading', title: '装货信息' },
    dates.length
      ? { kind: 'choice', title: '装货日期', field: 'departureDate', options: dates, locked }
      : { kind: 'date', title: '装货日期', field: 'departureDate', locked },
    {
      kind: 'choice',
      title: '到厂时间',
      field: 'arriveDate',
      options: labelsOf(options.arrivalTimes).map(clockTime),
      required: false,
      locked,
    },
    {
      kind: 'choice',
      title: '找车要求',
      field: 'carRemark',
      options: labelsOf(options.carRemarks),
      required: false,
      locked,
    },
    {
      kind: 'choice',
      title: '找车数量',
      field: 'findCarNum',
      options: labelsOf(options.carCounts),
      required: false,
      locked,
    },
    { kind: 'show', title: '跟车', text: saved?.followingInvoiceNum || '是', shown: isFollowing },
    {
      kind: 'switch',
      title: '自备车辆',
      field: 'isOtherCar',
      shown: isNew,
      // Each has its own vehicles.
      follows: () => ({ selCarType: undefined }),
    },
    {
      kind: 'choice',
      title: isOtherCar ? '车型' : '发货车辆',
      field: 'selCarType',
      from: vehiclesOf(isOtherCar ? 'getZitiCar' : 'getCar'),
      label: 'car',
      locked,
    },
    {
      kind: 'text',
      title: '车牌号',
      field: 'licensePlate',
      hint: '输入车牌号',
      maxLength: 11,
      shown: Boolean(isOtherCar),
      locked,
    },
    {
      kind: 'text',
      title: '司机姓名',
      field: 'driverName',
      hint: '输入司机姓名',
      maxLength: 11,
      shown: Boolean(isOtherCar),
      locked,
    },
    {
      kind: 'text',
      title: '司机电话',
      field: 'driverTel',
      hint: '输入司机电话',
      keyboard: 'phone-pad',
      maxLength: 11,
      shown: Boolean(isOtherCar),
      locked,
    },
    { kind: 'text', title: '装货地址', field: 'fromDetail', required: false, locked },
    {
      kind: 'choice',
      title: '运费',
      field: 'deliveryWay',
      options: labelsOf(options.freightWays),
      required: false,
      locked,
    },
    {
      kind: 'choice',
      title: '转基地',
      field: 'convertBase',
      options: bases,
      label: 'label',
      first: true,
      required: false,
    },
    {
      kind: 'text',
      title: '备注信息',
      field: 'jhdRemark',
      hint: '输入计划单备注信息',
      multiline: true,
      required: false,
    },
  ];
}
