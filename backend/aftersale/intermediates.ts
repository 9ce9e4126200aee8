/*
 * Runs the after-sales cases for what the factory makes for itself, from application to end.
 * stepId tells where a case stands: 1 is back with the applicant, 2 to 7 are the reviews in steps,
 * 8 is ended. moveTo changes it together with the step's name, the awaited user and the result, so
 * that these agree. The handlers share one array on the world's shelf: addApply puts a case at
 * step 2, preCheck gives the choices there, check records a decision and moves the case on, and
 * rightsOf tells what a user may do with it.
 */
import { dayBefore, timeBefore } from '../clock.ts';
import type {
  AfterSaleDoorMiddleCaseRow,
  AppendInfo,
  CaseRights,
  DoorMiddleLogEntry,
  Manager,
} from '../../src/aftersale/intermediate/records.ts';
import type { Call } from '../call.ts';
import type { Person } from '../people.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { anyHow, inQuery } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';
import type { World } from '../world.ts';

interface Case extends AfterSaleDoorMiddleCaseRow {
  log: DoorMiddleLogEntry[];
  /** What each step recorded when it was taken last, for another look at it. */
  checked: Record<number, object>;
}

interface Step {
  id: number;
  name: string;
  /**
   * The flags that rightsOf sets to 1 for the user whom the case waits for at this step.
   */
  rights: (keyof CaseRights)[];
}

/** Who heads a department may be after-sales manager as well. */
const steps: Step[] = [
  { id: 2, name: '部门主管审核', rights: ['checkDeptManager', 'checkAfterSalesManager'] },
  { id: 3, name: '售后主管审核', rights: ['checkAfterSalesManager'] },
  { id: 4, name: '受托部门主管审核', rights: ['checkEntrustedDeptManager'] },
  { id: 5, name: '生产服务处理', rights: ['checkProductionService'] },
  { id: 6, name: '生产主管审核', rights: ['checkProductionManagers'] },
  { id: 7, name: '申请部门主管确认', rights: ['checkApplyDeptManager'] },
];
/**
 * Names for the ids 2 to 7, taken by position: a step that is added or moved in steps has to be
 * added or moved here too.
 */
const [firstReview, manager, entrusted, production, productionManager, applicantsManager] = steps.map(
  ({ id }) => id,
);
/**
 * One above the last id in steps, because nextStep reaches it by adding 1 to 7.
 */
const ended = 8;

const entrustedToApplicant = '委托立项部门处理';

const surnames = '王李张刘陈杨黄赵吴周徐孙马朱胡林郭何高罗郑梁谢宋唐许邓冯韩曹';
const names = ['建国', '丽华', '志强', '晓燕', '海涛'];
/** More than a form loads at once. The demo's own people come first. */
const managersOf = (world: World): Manager[] => [
  ...world.people
    .filter(({ role }) => role === 'staff')
    .map(({ uid, name }) => ({ userId: uid, userName: name })),
  ...Array.from({ length: 140 }, (_, index) => ({
    userId: `m${index}`,
    userName: `${surnames[index % surnames.length]}${names[Math.floor(index / surnames.length)]}`,
  })),
];

const choices = (className: string, values: string[]) => ({
  className,
  list: values.map((value) => ({ value })),
});

/**
 * The keys also fill 产品大类 in dropList, so the name chosen there finds its small classes here.
 */
const smallClasses: Record<string, string[]> = {
  钢板: ['冷轧板', '镀锌板', '覆膜板'],
  锁具: ['锁体', '锁芯', '面板'],
  '涂料 & 胶水': ['底漆', '面漆', '填缝胶'],
  填充物: ['蜂窝纸', '珍珠岩板', '岩棉'],
};

const dropList = [
  choices('流程状态', ['全部', '待审核', '已通过', '不同意']),
  choices('质量问题分类', ['尺寸偏差', '表面缺陷', '性能不合格', '数量短缺']),
  choices('需求售后处理方式', ['退货', '换货', '返工', '让步接收']),
  choices('售后处理部门', ['制造一部', '制造二部', '采购部', '锁具分厂']),
  choices('产品大类', Object.keys(smallClasses)),
];

const stepOf = ({ stepId }: Case) => steps.find(({ id }) => id === stepId);

/** Moves a case to a step, where somebody waits for it or nobody any more. */
function moveTo(one: Case, stepId: number, checkUser = '', checkResult = '待审核') {
  // Steps 1 and 8 have no entry in steps, so their names come from here.
  const stepCheckName = steps.find(({ id }) => id === stepId)?.name ?? (stepId === 1 ? '立项申请' : '已结束');
  Object.assign(one, { stepId, stepCheckName, checkUser, checkResult });
}

/** Where the others stand that are there from the start. */
const places: [stepId: number, checkUser: string, checkResult?: string][] = [
  [firstReview!, '周敏'],
  [manager!, '孙丽'],
  [production!, '周敏'],
  [1, '', '不同意'],
  [ended, '', '已通过'],
];

/** Who has taken the steps behind a case, and what he recorded there. */
const taken: [stepId: number, checkUser: string, appendInfo?: AppendInfo][] = [
  [firstReview!, '周敏'],
  [manager!, '孙丽', { handlingMethod: '生产服务处理' }],
  [
    production!,
    '周敏',
    {
      handlingMethod3: '更换',
      productCategoryBig1: '锁具',
      productCategorySmall1: '锁体',
      productModel1: 'ZT-60 / 右开',
      applyCount1: '6',
      applyUnit1: '套',
      qualityProblem1: '性能不合格',
      footnote1: '更换回弹弹簧',
      travelLoss3: '0',
      materialLoss3: '180',
      artificialLoss3: '120',
      freightLoss3: '0',
      otherLoss3: '0',
      actualLoss3: '300',
      feeDept: '锁具分厂',
    },
  ],
  [productionManager!, '孙丽'],
  [applicantsManager!, '周敏'],
];

/**
 * Makes up the log that an example at stepId has behind it. At 5 these are the entries for 2 and
 * 3, at 8 all five, at 1 none. Each names the user of the following entry as the next one. Step 4
 * does not occur, as the manager in taken chose 生产服务处理.
 */
const approvalsOf = (index: number, stepId: number): DoorMiddleLogEntry[] =>
  taken
    .filter(([id]) => id < stepId)
    .map(([id, checkUser, appendInfo], position) => ({
      taskName: steps.find((step) => step.id === id)!.name,
      checkTime: `${dayBefore(index)} 1${position}:20:00`,
      checkUser: `${checkUser}(1001)`,
      checkResult: '同意',
      nextCheckUser: { userName: taken[position + 1]?.[1] },
      appendInfo,
    }));

/**
 * Goes through the five places in turn: index 0 waits at step 2, index 3 was refused, index 4 is
 * ended. Index 1 is traced and repaired, so it gets a project and its losses; index 4 is traced
 * but not repaired and gets an estimated loss instead.
 */
function seed(world: World, index: number): Case {
  const [stepId, checkUser, checkResult] = places[index % places.length]!;
  const isTraced = index % 3 === 1;
  const isRepaired = index % 2 ? '是' : '否';
  const one: Case = {
    applyId: `ZJ${20270140 - index}`,
    stepId,
    applyUserName: index % 4 ? '周敏' : '孙丽',
    applyUserPhone: index % 4 ? '13800000001' : '13800000004',
    applyDeptName: '质检部',
    applyDate: dayBefore(index + 1),
    afterSalesDept: '锁具分厂',
    complaintType: isTraced ? '中间产品质量追溯' : '来料检验、使用过程中',
    productCategoryBig: '锁具',
    productCategorySmall: '锁体',
    productModel: 'ZT-60 / 右开',
    applyCount: String(20 + index),
    applyUnit: '套',
    qualityProblem: '性能不合格',
    footnote: '锁舌回弹无力，抽检 20 套有 6 套不合格',
    images: (['door', 'site'] as const).map((name) => filesOf(world).sample(name).url),
    videos: index % 2 ? '' : filesOf(world).sample('video').url,
    copyUser: '孙丽',
    copyUserOpt: index % 2 ? '刘芳' : '',
    ...(isTraced && { isRepaired }),
    ...(isTraced && isRepaired === '是'
      ? {
          projectName: '滨江云邸',
          doorProjectNum: 'LX2026-118',
          doorComplaint: '门锁打不开',
          doorRepairedDate: dayBefore(index + 9),
          travelLoss: '100',
          materialLoss: '',
          artificialLoss: '20.5',
          freightLoss: '0',
          otherLoss: '3',
        }
      : { estimatedLoss: '1200', askHandlingMethod: '换货' }),
    log: approvalsOf(index, stepId),
    checked: {},
  };
  moveTo(one, stepId, checkUser, checkResult);
  // A refused case stands at step 1, for which approvalsOf gives an empty log, so the refusal that
  // sent it there is added here.
  if (checkResult === '不同意') {
    one.log = [
      {
        taskName: steps[0]!.name,
        checkTime: `${dayBefore(index)} 10:20:00`,
        checkUser: '孙丽(1021)',
        checkResult: '不同意',
        checkRemark: '请补充检验记录',
      },
    ];
  }
  return one;
}

/** The next step, by what was decided at this one. */
function nextStep(one: Case, { handlingMethod }: AppendInfo = {}) {
  // Only the manager's decision branches: from 3 a case goes to 4 if the applicant's department is
  // entrusted, otherwise straight to 5. The other steps go up by one, as from 4 to 5, or from 7 to
  // 8, the end.
  if (one.stepId === manager) return handlingMethod === entrustedToApplicant ? entrusted! : production!;
  return one.stepId + 1;
}

/** After-sales of what the factory makes for itself, with a token of its own. */
export const intermediates = service(
  '/aftersale/middle',
  { token: inQuery, system: 'afterSaleDoorMiddle' },
  (world) => {
    const cases = () =>
      world.shelf('intermediate cases', () => Array.from({ length: 34 }, (_, index) => seed(world, index)));
    const find = ({ value }: Call) => cases().find(({ applyId }) => applyId === value('applyId'));

    /** What somebody may do with a case. Its applicant has it as long as nobody has agreed to it. */
    const rightsOf = (one: Case, person?: Person): CaseRights => {
      // True for the applicant at step 1 or 2; from 3 on he can neither change nor cancel the
      // case. Users are compared by name, since that is what a case stores of them.
      const isOwn = one.applyUserName === person?.name && one.stepId <= firstReview!;
      const isReviewer = one.checkUser === person?.name;
      return {
        cancelApplicant: Number(isOwn),
        updateApplicant: Number(isOwn),
        ...Object.fromEntries((isReviewer ? (stepOf(one)?.rights ?? []) : []).map((right) => [right, 1])),
      };
    };

    // Writes a declaration into a new or an existing case and puts it at the first review. Users
    // arrive as objects but are stored by name. The second copy user may be missing; the next
    // reviewer may not, as his name says whom the case waits for.
    const enter = (one: Case, { nextCheckUser, copyUserL, copyUserOptL, ...declared }: any) => {
      Object.assign(one, declared, {
        copyUser: copyUserL?.userName,
        copyUserOpt: copyUserOptL?.userName ?? '',
      });
      moveTo(one, firstReview!, nextCheckUser.userName);
    };

    return {
      entry: tokenOf(
        'afterSaleDoorMiddle',
        ({ name: userName, phone }) => ({
          urls: world.urls('/aftersale/middle'),
          tokenInfo: { deptName: '质检部', userName, phone },
        }),
        inQuery,
      ),

      // Small classes depend on the chosen big one, so they are asked for separately; an unknown
      // name gives an empty list.
      dropDown: ({ value }) =>
        value('contentType') === '产品小类'
          ? [choices('产品小类', smallClasses[value('contentName')] ?? [])]
          : dropList,

      deptManagers: (call) => {
        const found = managersOf(world).filter(({ userName }) => userName.includes(call.value('keyword')));
        return call.value('page') ? pageOf(found, call).list : found;
      },

      pageList: (call) => {
        const state = call.value('stepState');
        // log and checked are taken off before the search, so a keyword matches only what the row
        // itself holds.
        const rows = cases()
          .filter((one) => state === '全部' || one.checkResult === state)
          .map(({ log, checked, ...one }) => one)
          .filter((one) => Object.values(one).some((field) => String(field).includes(call.value('keyword'))));
        const { list, total } = pageOf(rows, call);
        // Rights depend on who asks and are added after the search, so a keyword can't match them.
        // The cast holds because rightsOf reads only fields that the row still has.
        const withRights = (row: AfterSaleDoorMiddleCaseRow) => ({
          ...row,
          appAuths: rightsOf(row as Case, call.person),
        });
        return { list: list.map(withRights), count: total };
      },

      addApply: (call) => {
        const { person, body } = call;
        // Counts from the highest number, not from the length, because cancelled cases shorten the
        // list: after ZJ20270140 comes ZJ20270141.
        const numbers = cases().map(({ applyId }) => Number(applyId.slice(2)));
        const one = {
          applyId: `ZJ${Math.max(...numbers) + 1}`,
          applyUserName: person?.name,
          applyUserPhone: person?.phone,
          applyDeptName: '质检部',
          log: [],
          checked: {},
        } as unknown as Case;
        enter(one, body.data);
        cases().unshift(one);
      },

      updateApply: (call) => {
        const one = find(call);
        // A refused case at step 1 passes as well; enter then sends it to the first review again,
        // with its log kept.
        if (!one || one.stepId > firstReview!) return refuse('该申请已开始审核，不能修改');
        return enter(one, call.body.data);
      },

      cancelApply: (call) => {
        const one = find(call);
        if (!one || one.stepId > firstReview!) return refuse('该申请已开始审核，不能取消');
        cases().splice(cases().indexOf(one), 1);
        return undefined;
      },

      preCheck: (call) => {
        const one = find(call);
        // stepId is the step that the caller believes to be due. If the case has moved on
        // meanwhile, he is refused rather than given the choices of another step.
        if (!one || String(one.stepId) !== call.value('stepId')) return refuse('该步骤已处理');
        const managers = managersOf(world);
        // oldCheckData is what check recorded when the case was last at this step, and undefined
        // if it has recorded nothing there.
        return {
          oldCheckData: one.checked[one.stepId],
          result: ['同意', '不同意'],
          handlingMethod:
            one.stepId === manager
              ? ['生产服务处理', entrustedToApplicant]
              : ['返工', '更换', '退货', '报废'],
          // The last one hands it on to nobody.
          nextCheckUserList: one.stepId < steps.at(-1)!.id ? managers.slice(0, 20) : [],
          nextCheckUserList1: managers.filter((_, index) => index % 2 === 0).slice(0, 8),
          entrustedDept: ['质检部', '制造一部', '制造二部'],
        };
      },

      check: (call) => {
        const one = find(call);
        const { stepId, checkForm } = call.body.data;
        if (!one || one.stepId !== stepId) return refuse('该步骤已处理');
        const { checkResult, checkRemark, nextCheckUser, appendInfo } = checkForm;
        one.log.push({
          taskName: one.stepCheckName,
          checkTime: timeBefore(),
          checkUser: `${call.person?.name}(1001)`,
          checkResult,
          checkRemark,
          nextCheckUser,
          appendInfo,
        });
        // Filed under the step that is being left. This and the log entry, which uses
        // stepCheckName, have to be written before moveTo changes both.
        one.checked[one.stepId] = { checkResult, checkRemark, ...appendInfo };
        const next = nextStep(one, appendInfo);
        // A refusal at any step sends the case back to step 1, where it waits for no reviewer,
        // whatever next says.
        if (checkResult === '不同意') moveTo(one, 1, '', '不同意');
        else moveTo(one, next, nextCheckUser.userName, next === ended ? '已通过' : '待审核');
        return undefined;
      },

      logs: (call) => find(call)?.log ?? [],

      postImgUrl: on(anyHow, ({ files: [file] }) =>
        file ? filesOf(world).keep(file) : refuse('没有收到文件'),
      ),
    };
  },
);
