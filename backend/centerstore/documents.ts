import type { PlanAttachmentsRecord } from '../../src/centerstore/documents/planAttachments.ts';
import { dayBefore } from '../order/orders.ts';
import { records } from '../records.ts';
import { refuse, service } from '../service.ts';
import { timeOn } from '../stock/bookings.ts';
import { filesOf } from '../system/files.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { offices } from './offices.ts';

interface StoredPlan extends PlanAttachmentsRecord {
  planno: string;
  createTime: string;
  vehicle: string;
}

const customers = ['余杭旗舰店', '恒泰门业', '锦江安居门业', "O'Neil 门业 & 装饰"];

/** Five plans a day, the newest first. */
const seed = (world: World) => (): StoredPlan[] =>
  Array.from({ length: 46 }, (_, index) => ({
    planno: `XQ20270101${String(46 - index).padStart(3, '0')}`,
    createTime: timeOn(dayBefore(Math.floor(index / 5)), `1${index % 5}:20:00`),
    customerName: customers[index % 4],
    createByname: '周敏',
    officeName: offices[index % 3]!.office_name,
    vehicle: `浙G${60100 + (index % 12)}`,
    associationList: index % 3 ? [] : [filesOf(world).sample('door')],
    fileList: index % 2 ? [filesOf(world).sample('site')] : [],
  }));

/** The signed papers of the shipping plans. */
export const documents = service('/centerstore', { token: inQuery }, (world) => {
  const plans = records(world, 'planAttachments', seed(world), {
    key: 'planno',
    search: 'customerName',
    filters: [],
    only: ({ planno, createTime, vehicle }, { value }) =>
      planno.includes(value('planno')) &&
      vehicle.includes(value('vehicle')) &&
      createTime >= value('startDate') &&
      (!value('endDate') || createTime.slice(0, 10) <= value('endDate')),
  });
  return {
    getplanattachmentslist: plans.list,
    commitplanattachments: ({ body }) => {
      for (const { planno, fileList } of body.list as StoredPlan[]) {
        const plan = plans.all().find((one) => one.planno === planno);
        if (!plan) return refuse(`计划单${planno}不存在`);
        if (fileList!.some((file) => typeof file === 'string' || !file.fileId)) return refuse('图片未上传');
        plan.fileList = fileList;
      }
    },
  };
});
