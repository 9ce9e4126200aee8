import type { WorkflowUser } from '../../src/workflow/records.ts';
import type { World } from '../world.ts';
import type { Filled, Sample, Step } from './Process.ts';
import { colleague, demoUsers, inDepartment } from './staff.ts';

type Check = Partial<Step> & { nodeName: string };

/**
 * The steps of a process without branches: the applicant, those who check it one after the other, the end. They are
 * numbered in their order, unless a check has a number of its own.
 */
export function straightWay(world: World, templateId: number, checks: Check[]): Step[] {
  const first = templateId * 100 + 1;
  const ids = checks.map(({ nodeId }, index) => nodeId ?? first + index + 1);
  const end = templateId * 100 + 99;
  const next = (index: number) => [ids[index] ?? end];
  return [
    { nodeId: first, nodeName: '发起申请', next: next(0), back: [], resultList: ['同意'] },
    ...checks.map((check, index) => ({
      next: next(index + 1),
      back: [first],
      resultList: ['同意', '不同意'],
      refuseRemarkRequire: 1,
      checkUserList: inDepartment(world, '华东销售部'),
      ...check,
      nodeId: ids[index]!,
    })),
    { nodeId: end, nodeName: '流程结束', next: [], back: [], resultList: [] },
  ];
}

interface Samples {
  count: number;
  formOf(by: WorkflowUser, index: number): Filled;
  /** What is filled in at a step. */
  subformAt?(nodeId: number): Record<string, unknown> | undefined;
  /** The service sends on what is saved: at the applicant's step there is only what came back to it. */
  sentOn?: boolean;
}

/** Applications in every state on such a way. Those of others wait for 周敏, her own for 孙丽. */
export function samplesAlong(
  world: World,
  steps: Step[],
  { count, formOf, subformAt, sentOn }: Samples,
): Sample[] {
  const { zhou, sun } = demoUsers(world);
  return Array.from({ length: count }, (_, index) => {
    const by = [zhou, sun, colleague(index)][index % 3]!;
    const checker = by === zhou ? sun : zhou;
    const turn = Math.trunc(index / 3);
    const come = sentOn ? 1 + (turn % (steps.length - 1)) : (turn + 1) % steps.length;
    const decisions = steps.slice(0, come).map(({ nodeId }, place) => {
      const to = steps[place + 1]!;
      const checkUserList = to.next.length ? [checker] : [];
      const subformData = subformAt?.(nodeId);
      return {
        by: place ? checker : by,
        decision: { result: '同意', to: { nodeId: to.nodeId, checkUserList }, subformData },
      };
    });
    const isRefused = index % 7 === 4 && come > 0 && come < steps.length - 1;
    const refusal = { result: '不同意', remark: '请补充资料', to: { nodeId: steps[0]!.nodeId } };
    return {
      by,
      form: formOf(by, index),
      decisions: isRefused ? [...decisions, { by: checker, decision: refusal }] : decisions,
      cancelled: index % 11 === 10,
    };
  });
}
