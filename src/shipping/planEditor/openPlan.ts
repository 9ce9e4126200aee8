import { failure, pending, success } from '@/base/outcome';
import { splitTime } from '@/base/tools/dateTexts';
import type { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { calculateTotalSum, shownTotals, withAmount } from '../kit/lines';
import { ShipPlanTools } from '../kit/ShipPlanTools';
import { findVehicle } from '../kit/vehicles';
import type { DropOption, PlanDetailRecord, PlanDraft, PlanLine, PlanTotals } from '../records';
import { emptyPlan, fromBidInfo, fromSaved, noTransfer, type BidInfo, type PlanForm } from './planForm';
import { dictClasses, planOptions, type DictOption, type PlanOptions } from './planOptions';

export type GivenTotals = { [Name in keyof PlanTotals]?: PlanTotals[Name] | null };

/** A plan as the editor finds it, with what there is to choose from. */
export interface OpenedPlan {
  options: PlanOptions;
  /** The days on which the goods can be loaded. */
  dates: string[];
  /** Where the goods can be transferred to. */
  bases: DropOption[];
  /** What is saved of it already: nothing of a new one. */
  saved?: PlanDetailRecord;
  form: PlanForm;
  lines: PlanLine[];
  totals: GivenTotals;
  /** Why nothing is known of the orders of a new plan. It can be filled in all the same. */
  problem?: string;
}

/** Nobody looks for a vehicle yet, so that all of it can be changed. */
export const isOpen = ({ saved }: Pick<OpenedPlan, 'saved'>) => !saved || Number(saved.status) === 1;

/** The second day that is offered leaves time to find a vehicle. */
function setBidInfo(plan: OpenedPlan): OpenedPlan {
  if (!isOpen(plan)) return plan;
  const { form, dates, options } = plan;
  const departureDate = form.departureDate || dates[1] || dates[0] || '';
  const findCarNum = form.findCarNum || options.carCounts[0]?.label || '';
  return { ...plan, form: { ...form, departureDate, findCarNum } };
}

async function getBidInfo(api: Api, draft: PlanDraft) {
  const { oeas = [], groups = [], gongdan = [], submitData = [], amountData = {}, fromOrign } = draft;
  const reply = await api.post<BidInfo | null>('getPreConfirmBidInfo', {
    orderList: oeas,
    oebLotList: gongdan,
    gysList: groups,
    isBorrow: fromOrign === 'joinStoragePlan',
  });
  const bid = (reply.ok && reply.data) || {};
  return success({
    dates: listOf(bid.loadDate),
    form: { ...emptyPlan, ...fromBidInfo(bid, draft) },
    lines: submitData,
    totals: amountData,
    problem: reply.ok ? undefined : reply.text,
  });
}

/** A saved plan names its vehicle, and only the list of vehicles knows what that holds. */
async function withCapacity(api: Api, form: PlanForm): Promise<PlanForm> {
  const { selCarType, isOtherCar } = form;
  if (!selCarType) return form;
  const known = await findVehicle(api, isOtherCar ? 'getZitiCar' : 'getCar', selCarType);
  return { ...form, selCarType: { ...selCarType, carTheory: known?.carTheory } };
}

async function fetchDetailData(api: Api, { rowId }: PlanDraft, bases: DropOption[]) {
  const reply = await api.get<PlanDetailRecord | null>('queryJhdDetail', { planOrderId: rowId });
  if (!reply.ok) return reply;
  // Saving would empty a plan of which nothing came.
  if (!reply.data) return failure('数据获取失败');
  const saved = reply.data;
  const lines = listOf(saved.detailsList).map(withAmount);
  const { mustFlSum, mustNumSum } = shownTotals(calculateTotalSum(lines, 'amount'));
  const { totalCube, totalAmount, totalDeficiency, totalGoodsFee } = saved;
  const totals = { mustFlSum, mustNumSum, totalCube, totalAmount, totalDeficiency, totalGoodsFee };
  const form = await withCapacity(api, fromSaved(saved, bases));
  return success({ dates: [], saved, form, lines, totals });
}

/** Asks for one thing after the other; where the lists can't be had the plan opens without them. */
export const openPlan = (api: Api, draft: PlanDraft) =>
  pending<OpenedPlan>(async () => {
    const dictionary = await api.post<DictOption[] | null>('getDictDrop', dictClasses);
    const offered = await api.get<string[] | null>('getDateDrop');
    const { product_base } = (await ShipPlanTools.getJidiDropData(draft.urls ?? {})) ?? {};
    const bases = [noTransfer, ...listOf(product_base)];
    const plan = await (draft.pagetype === 'add'
      ? getBidInfo(api, draft)
      : fetchDetailData(api, draft, bases));
    if (!plan.ok) return plan;
    const days = (offered.ok && offered.data) || [];
    const dates = (days.length ? days : plan.data.dates).map(splitTime);
    const options = planOptions((dictionary.ok && dictionary.data) || []);
    return success(setBidInfo({ ...plan.data, bases, dates, options }));
  });
