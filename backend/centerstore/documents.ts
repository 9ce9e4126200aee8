/*
 * Keeps the papers of each shipping plan in a collection of its own, 'planAttachments', apart from
 * the plans and joined to them by `planno`. The collection is seeded from the plans that exist at
 * that moment. Listing first takes in plans made since and then filters; committing finds only
 * plans that are already in the collection.
 */
import { dayBefore, timeBefore, timeOn } from '../clock.ts';
import type { PlanAttachmentsRecord } from '../../src/centerstore/documents/planAttachments.ts';
import { records } from '../records.ts';
import { refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { plansOf } from './plans.ts';

interface StoredPlan extends PlanAttachmentsRecord {
  planno: string;
  /**
   * Seeded by position, five to a day: the plan at index 7 gets `dayBefore(1)` at 12:20:00.
   */
  createTime: string;
  vehicle: string;
}

type Plan = ReturnType<ReturnType<typeof plansOf>['all']>[number];

const headOf = (plan: Plan) => ({
  planno: plan.planno!,
  customerName: plan.customer_name,
  createByname: plan.create_byname,
  officeName: plan.office_name,
});

/** Five plans a day, the newest first. */
const seed = (world: World) => (): StoredPlan[] =>
  plansOf(world)
    .all()
    .map((plan, index) => ({
      ...headOf(plan),
      createTime: timeOn(dayBefore(Math.floor(index / 5)), `1${index % 5}:20:00`),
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
    // An empty search text is contained in every string, so it filters nothing. A full time sorts
    // after its bare date, which keeps the first day in. The end is compared by date alone to keep
    // the last day in, and is skipped when empty because no date sorts before ''.
    only: ({ planno, createTime, vehicle }, { value }) =>
      planno.includes(value('planno')) &&
      vehicle.includes(value('vehicle')) &&
      createTime >= value('startDate') &&
      (!value('endDate') || createTime.slice(0, 10) <= value('endDate')),
  });
  /** Plans that an office has made since have no papers yet. */
  const takeInNewPlans = () => {
    const known = new Set(plans.all().map(({ planno }) => planno));
    // Only unknown numbers pass, so listing twice adds nothing the second time.
    const added = plansOf(world)
      .all()
      .filter(({ planno }) => !known.has(planno!));
    const createTime = timeBefore();
    // Puts the new plans in front in their own order. This relies on `all()` handing out the
    // stored list itself.
    plans
      .all()
      .unshift(...added.map((plan) => ({ ...headOf(plan), createTime, vehicle: plan.plate_number ?? '' })));
  };

  return {
    getplanattachmentslist: (call) => {
      takeInNewPlans();
      return plans.list(call);
    },
    commitplanattachments: ({ body }) => {
      for (const { planno, fileList, hasChanged } of body.list as StoredPlan[]) {
        const plan = plans.all().find((one) => one.planno === planno);
        if (!plan) return refuse(`计划单${planno}不存在`);
        if (!hasChanged) return refuse(`计划单${planno}没有修改`);
        // One file without a `fileId` refuses the paper. An empty list passes and clears the
        // files.
        if (fileList!.some((file) => typeof file === 'string' || !file.fileId)) return refuse('图片未上传');
        plan.fileList = fileList;
      }
    },
  };
});
