import { dayBefore, timeBefore } from '../clock.ts';
import type { SporadicCaseRow } from '../../src/aftersale/cases/records.ts';
import type { Call } from '../call.ts';
import { pageOf, refuse } from '../service.ts';
import { filesOf } from '../system/files.ts';
import type { World } from '../world.ts';
import { isHandler } from './options.ts';
import { orderLines } from './orders.ts';

interface SporadicCase extends SporadicCaseRow {
  applyType: number;
  /** The `uid` of who declared it. */
  owner: string;
  /** How many of the three reviews are behind it. */
  passed: number;
}

const reviews = 3;
/** What was refused waits for its declarer. */
const mayReview = ({ passed, handleCheckResult }: SporadicCase) =>
  passed < reviews && !(passed === 0 && handleCheckResult === '不同意');

/** Waiting, between two reviews, repaired, accepted, and not accepted. */
const states: Partial<SporadicCase>[] = [
  { passed: 0 },
  { passed: 1, handleCheckResult: '同意' },
  { passed: reviews, completeTime: `${dayBefore(1)} 16:00:00` },
  {
    passed: reviews,
    completeTime: `${dayBefore(4)} 16:00:00`,
    checkTime: `${dayBefore(3)} 09:00:00`,
    checkBeforeAcceptance: '已解决',
    evaluateAttitude: 10,
    evaluateQuality: 8,
    evaluateSpeed: 8,
    evaluateOtherText: '师傅很耐心',
  },
  {
    passed: reviews,
    completeTime: `${dayBefore(9)} 16:00:00`,
    checkTime: `${dayBefore(8)} 09:00:00`,
    checkBeforeAcceptance: '未解决',
    evaluateAttitude: 6,
    evaluateQuality: 2,
    evaluateSpeed: 4,
    evaluateOtherText: '划痕仍然可见',
  },
];

function seed(world: World, index: number): SporadicCase {
  const state = states[index % states.length]!;
  return {
    applyId: `LX${20270401 + index}`,
    applyType: index % 8 === 7 ? 2 : 1,
    owner: 'u2',
    passed: 0,
    createDate: dayBefore(index + 1),
    applyUser: '陈国强',
    projectAddressProvince: '浙江省',
    projectAddressCity: '杭州市',
    projectAddressCounty: '余杭区',
    projectAddressDetail: `临平大道 ${100 + index} 号`,
    applyCount: '1',
    orderAmount: String(orderLines[index]!.order_count),
    classInfo: ['外观问题-门扇-划伤'],
    footnote: '门扇表面有划痕，约 20 厘米',
    handleRemark: '上门补漆',
    handleRemarkOther: '',
    images: [filesOf(world).sample('door').url],
    videos: '',
    nextCheckUser: { userName: '孙丽' },
    ...(state.passed && { problemAndOrder: [{ order_info: [orderLines[index]!] }] }),
    ...(state.passed === reviews && {
      handleCheckResult: '同意',
      sellingExpenses: '200',
      problemAndOrderReview: ['外观问题-门扇-划伤'],
      salesFinanceCheckData: { checkUser: '孙丽', result: '同意', costBearingMethod: '冲抵售后基金' },
    }),
    ...state,
  };
}

/** What is wrong stands in one place: a further feedback replaces what the one before said of it. */
const problemOf = ({ classInfo, footnote, orderAmount, handleRemark }: SporadicCaseRow) => ({
  classInfo,
  footnote,
  orderAmount,
  handleRemark,
});

const secondOf = ({ applyCount, images, videos }: SporadicCaseRow) => ({
  second_apply_count: applyCount,
  second_images: images,
  second_videos: videos,
});

export const sporadicCases = (world: World) => {
  const cases = () =>
    world.shelf('sporadic cases', () => Array.from({ length: 23 }, (_, index) => seed(world, index)));
  const find = ({ value }: Call) => cases().find(({ applyId }) => applyId === value('applyId'));

  const listed = (call: Call, isMine: (one: SporadicCase) => boolean) => {
    const [from, to] = [call.value('sDate'), call.value('eDate')];
    const rows = cases()
      .filter((one) => isMine(one) && String(one.applyType) === call.value('applyType'))
      .filter(({ createDate }) => createDate! >= from && (!to || createDate! <= to))
      .filter((one) => JSON.stringify(one).includes(JSON.stringify(call.value('searchKey')).slice(1, -1)))
      .map((one) => ({
        ...one,
        ...(isHandler(call.person) && mayReview(one) && { checkAuth: one.passed + 1 }),
      }));
    const { list, total } = pageOf(rows, call);
    return { list, count: total };
  };

  const change = (fields: (one: SporadicCase, data: any) => Partial<SporadicCase>) => (call: Call) => {
    const one = find(call);
    if (!one) return refuse('该申报不存在');
    Object.assign(one, fields(one, call.body.data));
    return undefined;
  };

  return {
    listOfHandler: (call: Call) => listed(call, () => true),
    getListOut: (call: Call) => listed(call, ({ owner }) => owner === call.person?.uid),

    cancelUrl: (call: Call) => {
      const one = find(call);
      if (!one || one.passed) return refuse('该申报已开始处理，不能取消');
      cases().splice(cases().indexOf(one), 1);
    },

    /** A new case, or another feedback on one that was not solved. */
    addOut: (call: Call) => {
      const { data } = call.body;
      if (data.applyId) {
        return change(({ second }) => ({
          ...problemOf(data),
          passed: 0,
          completeTime: '',
          checkTime: '',
          checkBeforeAcceptance: '',
          handleCheckResult: '',
          second: [...(second ?? []), secondOf(data)],
        }))(call);
      }
      const numbers = cases().map(({ applyId }) => Number(applyId.slice(2)));
      cases().unshift({
        ...data,
        applyId: `LX${Math.max(...numbers, 20270400) + 1}`,
        createDate: dayBefore(0),
        owner: call.person?.uid,
        passed: 0,
      });
      return undefined;
    },

    /** Corrects the last of what was declared. */
    updateUrl: change(({ second }, data) => ({
      ...(second?.length ? { ...problemOf(data), second: [...second.slice(0, -1), secondOf(data)] } : data),
      handleCheckResult: '',
    })),

    evaluateOut: change((_, { checkBeforeAcceptance, ...data }) => ({
      ...data,
      checkBeforeAcceptance: checkBeforeAcceptance === 1 ? '已解决' : '未解决',
      checkTime: timeBefore(),
    })),

    /**
     * The last review decides over the cost, and with it the repair is done. If it refuses, the cost is entered anew;
     * what the first one refuses goes back to its declarer.
     */
    reviewOut: change((one, { result, costBearingMethod, checkRemark, ...data }) => {
      if (data.handleCheckResult === '不同意') return { ...data, passed: 0 };
      const passed = one.passed + 1;
      const decided = { ...one.salesFinanceCheckData, result, costBearingMethod, checkRemark };
      if (result === '不同意') return { passed: one.passed - 1, salesFinanceCheckData: decided };
      return passed < reviews
        ? { ...data, passed }
        : { passed, salesFinanceCheckData: decided, completeTime: timeBefore() };
    }),
  };
};
