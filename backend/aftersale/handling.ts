import { timeBefore } from '../clock.ts';
import type { BatchCaseRecord } from '../../src/aftersale/cases/records.ts';
import type { StepLoadReply } from '../../src/aftersale/handling/StepLoadReply.ts';
import { handlingSteps, stepStates, type HandlingStep } from '../../src/aftersale/handling/steps.ts';
import type { Call } from '../call.ts';
import { on, refuse } from '../service.ts';
import { holds } from '../terms.ts';
import { copyUsers, reviewers } from './options.ts';

interface HandledCase extends BatchCaseRecord {
  /** How many steps of handling are behind it. */
  passed: number;
  /** The newest first. */
  log: { step_text: string; create_time: string; content: Record<string, unknown> }[];
}

/** What was recorded last under a name. */
const recorded = ({ log }: HandledCase, name: string) =>
  log.map(({ content }) => content[name]).find((value) => value !== undefined && value !== null);

/** Not every case has to take all steps. */
const isSkipped = (one: HandledCase, { state }: HandlingStep) =>
  (state === stepStates.entrustedRepair && !String(recorded(one, 'chuli_way')).startsWith('委托')) ||
  (state === stepStates.salesShare && !Number(recorded(one, 'total_sell_fee')));

/** Who does not agree sends a case back. */
export function takeStep(one: HandledCase, { body: { data }, person }: Call) {
  if (String(data.step_id) !== String(one.passed + 1)) return refuse('该步骤已处理');
  const content = { ...data, create_user: person?.name };
  one.log.unshift({ step_text: handlingSteps[one.passed]!.title, create_time: timeBefore(), content });
  const way = data.result === '不同意' ? -1 : 1;
  do one.passed += way;
  while (handlingSteps[one.passed] && isSkipped(one, handlingSteps[one.passed]!));
  one.passed = Math.max(0, one.passed);
  return undefined;
}

const bases = ['永康基地', '武义基地', '齐河基地'].map((basename, index) => ({
  baseid: index + 1,
  basename,
}));

/** What can be chosen at the step at which a case stands, and what is known of it so far. */
export function choicesFor(one: HandledCase): StepLoadReply {
  const step = handlingSteps[one.passed];
  const before = one.log.find(({ step_text }) => step_text === step?.title)?.content;
  const details = recorded(one, 'detailsOfQualityProblems') as BatchCaseRecord['detailsOfQualityProblems'];
  const declared = one.second_class_info ?? one.detailsOfQualityProblems;
  return {
    oldCheckInfo: {
      apply_count: one.apply_count,
      estimated_loss: one.estimated_loss,
      ...before,
      // What was wrong is declared; what was done about it nobody knows yet.
      detailsOfQualityProblems: details ?? declared?.map((detail) => ({ ...detail, description: '' })),
      produce_fee: Number(recorded(one, 'total_produce_fee') ?? 0),
      sell_fee: Number(recorded(one, 'total_sell_fee') ?? 0),
    },
    resultList: ['同意', '不同意'],
    chuliWayList: ['生产部门维修', '委托销售部门处理', '委托其他基地维修部门处理', '其他'],
    base_info: bases,
    next_check_user: reviewers,
    next_check_user_5: reviewers.slice(0, 1),
    next_check_user_2: reviewers.slice(1, 2),
    next_check_user_4: reviewers.slice(2),
    entrust_dept_list_2: ['华东销售部', '工程一部'],
    entrust_dept_list_4: ['武义基地售后部'],
    cc_user_2: copyUsers,
    responsibilityLinkList: ['生产', '运输', '安装', '销售'],
    apply_user_dept: one.dept,
  };
}

export const ccUserList = on({ wrong: holds('applyId', 'receiveBaseId') }, ({ value }) =>
  copyUsers.filter((_, index) => index % bases.length === Number(value('receiveBaseId')) - 1),
);
