/*
 * Answers the calls about sample doors delivered to construction projects: filtered lists, a
 * detail, and the report of what became of a sample. `seed` makes the rows and `records` holds
 * them, so a report entered by `updateSample` shows in later lists and details. Whether a sample
 * is overdue is not stored: `isOverdue` works it out from state, age and report for each answer.
 * `isWanted` serves both the sample list and the project list, which keeps their filters alike.
 */
import { dayBefore, timeBefore } from '../clock.ts';
import type { Call } from '../call.ts';
import { records } from '../records.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';

/**
 * These two texts are at once the stored state, the choices that `getDropDown` offers and what
 * `isOverdue` compares with, so a state must be set through these constants.
 */
const keepTracking = '请持续跟踪';
const noTracking = '不用跟踪';

const named = (...names: string[]) => names.map((name) => ({ name }));

/**
 * Runs in step with `towns`: both are read with `project % 6`, so index 3 puts a project in 武汉
 * under 武汉经营部. Reordering one list alone breaks the pairs.
 */
const agencies = ['杭州经营部', '金华经营部', '成都经营部', '武汉经营部', '西安经营部', '南京经营部'];
const depts = ['工程一部', '工程二部', '战略客户部'];
const customers = ['浙江宏达置业有限公司', '金华城投集团', '成都锦江建设有限公司', '武汉东湖新城开发公司'];
const doors = [
  ['入户门', '甲级', '2050×960', '红古铜'],
  ['防火门', '乙级', '2100×900', '仿铜'],
  ['子母门', '甲级', '2050×1200', '黑胡桃'],
] as const;
const towns = ['杭州', '金华', '成都', '武汉', '西安', '南京'];
const estates = ['云栖花园', '锦绣江南', '滨江壹号', '翡翠公馆', '未来社区', '星河湾'];

/** What a sample can serve for, with what can come of it. */
const options = [
  {
    name: '是',
    children: [
      { name: '投标样品', children: named('已中标', '未中标', '等待中') },
      { name: '封样', children: named('已中标', '未中标', '等待中') },
    ],
  },
  {
    name: '否',
    children: [
      { name: '送检', children: named('检测通过', '检测未通过', '等待中') },
      { name: '样板间', children: named('验收通过', '验收未通过', '等待中') },
    ],
  },
];

type Result = Record<string, string | null>;

interface Sample {
  id: number;
  projectName: string;
  /** How many days ago it was delivered. */
  age: number;
  trackStatus: string;
  orderAgency: string;
  orderDept: string;
  clientName: string;
  /**
   * Null until somebody reports. An object here, whatever it says, ends the overdue warning.
   */
  handleInfo: Result | null;
  updated: string;
}

/**
 * The numbers agree with each other: 320 placed and 540 open make the 860 won. With
 * `isCompleteOrder` at 否 the sample is not settled, yet its report keeps it from being overdue.
 */
const won = (): Result => ({
  isSample: '是',
  isTender: '是',
  usageType: '投标样品',
  result: '已中标',
  winningDate: dayBefore(40),
  winningNum: '860',
  winningAmount: '129.5',
  isSign: '是',
  signDate: dayBefore(20),
  signNum: '860',
  signAmount: '129.5',
  isCompleteBatch: '否',
  orderPlaced: '320',
  noOrder: '540',
  isCompleteOrder: '否',
});

/** Of the first project there are more than fit on a page: one delivered lately, one a while ago, one that has won. */
const seed = () =>
  Array.from({ length: 92 }, (_, project) =>
    Array.from({ length: project === 0 ? 26 : 1 + (project % 3) }, (__, place): Omit<Sample, 'id'> => {
      // In the first project place 2 is 60 days old but has a report, so it is not overdue; places
      // 1 and 3, at 25 and 45 days without one, are.
      const hasWon = place === 2;
      return {
        projectName: `${towns[project % 6]}${estates[(project + Math.floor(project / 6)) % 6]}${project + 1}期`,
        age: project % 4 ? 15 : [10, 25, 60, 45][place % 4]!,
        trackStatus: project % 7 === 5 ? noTracking : keepTracking,
        orderAgency: agencies[project % 6]!,
        orderDept: depts[place % 3]!,
        clientName: customers[(project + place) % 4]!,
        handleInfo: hasWon ? won() : null,
        updated: `${dayBefore(hasWon ? 5 : 9)} 09:30:00`,
      };
    }),
  )
    .flat()
    .map((sample, index): Sample => ({ ...sample, id: index + 1 }));

/** Nobody has said for three weeks what became of it. */
const isOverdue = ({ trackStatus, age, handleInfo }: Sample) =>
  trackStatus === keepTracking && age > 21 && !handleInfo;

/** What is known of a whole project, or of a sample that went nowhere, needs no tracking any more. */
const isSettled = ({ isSample, isCompleteOrder }: Result) => isSample === '否' || isCompleteOrder === '是';

/** The sample doors that went out to construction projects. */
export const tracking = service('/samples', { token: inPath, system: 'yp' }, (world) => {
  // An empty value lets a sample pass. The state must match whole, while a part of the department
  // is enough, and `expire` narrows the rows just when it is 1.
  const isWanted = (sample: Sample, { value }: Call) =>
    ['', sample.trackStatus].includes(value('trackStatus')) &&
    sample.orderDept.includes(value('orderDept')) &&
    (value('expire') !== '1' || isOverdue(sample));

  // The filters are named because without them each field would have to match whole, and
  // `orderDept` could no longer be asked for by a part. The search reads the row as `view` sends
  // it, so `clientName` also finds an order number.
  const samples = records<Sample, object>(world, 'samples', seed, {
    search: 'clientName',
    filters: ['projectName', 'orderAgency'],
    only: isWanted,
    reply: ['list', 'count'],
    view: (sample) => ({
      id: sample.id,
      work_order_number: `YP${String(270000 + sample.id)}`,
      tracking_state: sample.trackStatus,
      expire: isOverdue(sample) ? '1' : '0',
      project_number: sample.id % 5 ? `XM${String(1000 + sample.id)}` : '',
      order_number: `DD2027${String(sample.id).padStart(5, '0')}`,
      customer_name: sample.clientName,
      update_date: sample.updated,
    }),
  });

  return {
    mainenter: tokenOf('yp', () => ({ url: world.urls('/samples') })),
    getDropDown: () => ({
      trackStatusList: named(keepTracking, noTracking),
      orderAgencyList: named(...agencies),
    }),
    getProjectName: on({ token: inQuery }, (call) => {
      const searched = call.value('projectName');
      const found = samples
        .all()
        .filter((sample) => sample.projectName.includes(searched) && isWanted(sample, call));
      // The set leaves one entry a name, in the order of the samples. One overdue sample among
      // those found marks its whole project.
      const projects = [...new Set(found.map(({ projectName }) => projectName))].map((project_name) => ({
        project_name,
        expire: found.some((sample) => sample.projectName === project_name && isOverdue(sample)) ? '1' : '0',
      }));
      const { list, total: count } = pageOf(projects, call);
      return { list, count };
    }),
    getSample: on({ token: inQuery }, samples.list),
    getDetail: (call) => {
      const [sample] = samples.named(call);
      if (!sample) return refuse('该样品不存在');
      const { id, age, trackStatus, handleInfo, orderDept } = sample;
      // The door follows from the id, so a sample shows the same one each time: id 4 gives 4 % 3 =
      // 1, the 防火门.
      const [productType, dangci, guige, huase] = doors[id % 3]!;
      return {
        productInfo: {
          productType,
          dangci,
          guige,
          huase,
          orderDept,
          productionDept: '永康一厂',
          businessMan: '周敏',
          orderCategory: '工程样品',
          deliveryDate: dayBefore(age),
          deliveryNum: 1 + (id % 4),
          trackingState: trackStatus,
          abnormalWarning: isOverdue(sample) ? `已出库${age}天，超期未确认商务结果` : '',
        },
        isTender: options,
        handleInfo,
      };
    },
    updateSample: (call) => {
      const [sample] = samples.named(call);
      if (!sample) return refuse('该样品不存在');
      const { id: _, deliveryDate: __, ...result } = call.body.data;
      // The new report replaces the old one whole; fields left out are lost. It must be in place
      // for later answers to drop the warning, and a settled one also stops the tracking, which
      // nothing here starts again.
      sample.handleInfo = result;
      sample.updated = timeBefore();
      if (isSettled(result)) sample.trackStatus = noTracking;
    },
  };
});
