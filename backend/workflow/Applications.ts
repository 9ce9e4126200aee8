/*
 * Keeps the applications of one process in memory and moves them through its steps. A form enters
 * by `save`, alone or within `start`, and `decide` then leads it from step to step until one
 * without a `next` ends it. Changes by users pass through `act`, which finds the application and
 * asks `operationsOf` whether this user may do this now. Changes answer with a refusal or, mostly,
 * with null for success, and `start` and `modify` build on that. `note` logs what happened and
 * sets the time from which the next entry is measured.
 */
import type {
  Choice,
  OperateCode,
  PreCheckResult,
  TaskHistoryEntry,
  WorkflowInstanceRow,
  WorkflowNode,
  WorkflowUser,
} from '../../src/workflow/records.ts';
import { textsIn } from '../records.ts';
import { timeText } from '../clock.ts';
import { refuse, type Refusal } from '../service.ts';
import type { Decision, Design, Filled, Process, Sample, Step } from './Process.ts';

export const states = { toDo: -1, sent: 0, running: 1, refused: 2, passed: 3, cancelled: 4 };
export const stateNames = ['待审核', '审核中', '未通过', '已通过', '已取消'];

/** Where an application waits. A decision that is taken back restores it. */
interface Place {
  /**
   * One of the process's own step objects, not a copy: being at the start is tested by identity
   * with `first`.
   */
  step: Step;
  /**
   * Those who may decide now. Changes put a new array here and never alter the old one, so
   * `last.before` can hold on to it.
   */
  users: WorkflowUser[];
  status: number;
}

interface Application extends Place {
  id: number;
  form: Filled;
  applicant: WorkflowUser;
  /**
   * Oldest entry first; `urge` looks at the last one.
   */
  log: TaskHistoryEntry[];
  /** Who decided last, and where it stood before. */
  last?: { by: WorkflowUser; before: Place };
  /**
   * Time of the latest log entry, or of saving while there is none.
   */
  changedAt: Date;
}

export interface Search {
  /**
   * Counts from 1.
   */
  page: number;
  pageSize: number;
  /**
   * A state's number as text. Empty lets every state through, and "-1" asks for what waits for the
   * user.
   */
  status: string;
  words: string;
  /** Words that must stand in one of several fields. */
  inFields?: { words: string; fields: string[] }[];
  /** The name of their state, and the kind of product that they are about. */
  stateName?: string;
  /** Of claims: only changes of others, or none of these. */
  changeApply?: boolean;
  category?: string;
  /** Only applications with which the user had to do, or of which he got a copy. */
  part?: 'joined' | 'copied';
}

/**
 * Compares ids, since the same user can come as different objects.
 */
const has = (users: WorkflowUser[], { userId }: WorkflowUser) => users.some((user) => user.userId === userId);

/**
 * Leaves out days and hours that are zero, but not minutes: 1500 minutes give "1天1小时0分钟", and 46.2
 * give "47分钟".
 */
function lengthText(minutes: number) {
  const [days, hours] = [Math.floor(minutes / 1440), Math.floor((minutes % 1440) / 60)];
  return `${days ? `${days}天` : ''}${hours ? `${hours}小时` : ''}${Math.ceil(minutes % 60)}分钟`;
}

/** The applications of one process, and what may happen to them. */
export class Applications {
  private readonly all: Application[] = [];
  private readonly process: Process;
  private readonly steps: Step[];

  /**
   * Samples begin five hours apart, the last one five hours ago: with three of them, 15, 10 and 5
   * hours before now. `process` and `steps` must be set before the replay, which reads both.
   */
  constructor(process: Process, { steps, samples }: Design) {
    this.process = process;
    this.steps = steps;
    const start = Date.now() - samples.length * 5 * 3600_000;
    samples.forEach((sample, index) => this.play(sample, new Date(start + index * 5 * 3600_000)));
  }

  waitingFor = (user: WorkflowUser) => this.all.filter((one) => this.waits(one) && has(one.users, user));

  /**
   * Refused and passed applications count as well. These are the stored forms themselves, not
   * copies.
   */
  inForce = () => this.all.filter(({ status }) => status !== states.cancelled).map(({ form }) => form);

  /**
   * An unset filter lets everything through. `changeApply` is compared with undefined, because
   * false is a wish of its own: only claims without a change.
   */
  list(
    user: WorkflowUser,
    { page, pageSize, status, words, inFields = [], part, stateName, changeApply, category }: Search,
  ) {
    // The log names who acted by username, without an id, so taking part is matched by name;
    // copies list whole users and are matched by id.
    const took = {
      joined: ({ applicant, log }: Application) =>
        applicant.userId === user.userId || log.some(({ createUser }) => createUser === user.username),
      copied: ({ log }: Application) =>
        log.some(({ ccUserList }) => Array.isArray(ccUserList) && has(ccUserList, user)),
    };
    const found = this.all.filter(
      (one) =>
        (!part || took[part](one)) &&
        (!stateName || this.stateNameOf(one) === stateName) &&
        (changeApply === undefined || Boolean(one.form.extraIsChangeApply) === changeApply) &&
        (!category || (one.form.wfCategory as Choice | undefined)?.text === category) &&
        inFields.every(({ words, fields }) =>
          fields.some((name) => textsIn(one.form[name]).includes(words)),
        ) &&
        (!status ||
          (Number(status) === states.toDo
            ? this.waits(one) && has(one.users, user)
            : one.status === Number(status))) &&
        textsIn(one.form).includes(words),
    );
    // Page 2 with 10 per page takes the indexes 10 to 19. The count covers all that was found, not
    // just this page.
    const rows = found.slice((page - 1) * pageSize, page * pageSize);
    return { list: rows.map((one) => this.rowOf(one, user)), count: found.length };
  }

  detail = (id: string, user: WorkflowUser) => this.with(id, (one) => this.rowOf(one, user));

  history = (id: string) => this.with(id, ({ log }) => log);

  /** What can be decided at a step; without an application at the applicant's, for a new one. */
  preCheck(id: string, nodeId: string, user: WorkflowUser): PreCheckResult | Refusal {
    // An unknown or empty id isn't refused here: the answer then describes the first step, with
    // `user` as the applicant.
    const one = this.all.find((application) => String(application.id) === id);
    // Catches a screen that still shows a step already left. An empty node id becomes 0 and skips
    // this test.
    if (one && Number(nodeId) > 0 && Number(nodeId) !== one.step.nodeId)
      return refuse('该步骤已处理，请刷新');
    const { next, back, resultList, refusalLeadsOn, ...currentNode } = one?.step ?? this.first;
    // The copy keeps the shared steps of the process out of the caller's reach. Going back to the
    // first step means going to the applicant, so he is put in as its user.
    return structuredClone({
      currentNode,
      resultList,
      nextNodeList: next.map((to) => this.nodeOf(to)),
      returnNodeList: back.map((to) => ({
        ...this.nodeOf(to),
        ...(to === this.first.nodeId && { checkUserList: [one?.applicant ?? user] }),
      })),
    });
  }

  /**
   * Stores without asking `refuses`, which is up to `start`. The id counts on from the number of
   * applications: template 12 with three of them gives 12004, and its `billNo` ends in 004.
   */
  save(form: Filled, applicant: WorkflowUser, at = new Date()) {
    const id = this.process.templateId * 1000 + this.all.length + 1;
    const day = timeText(at).slice(0, 10).replaceAll('-', '');
    const one: Application = {
      id,
      // The department of the applicant, where the form leaves it open.
      form: {
        ...form,
        ...this.process.completes?.(form),
        applyDept: form.applyDept || applicant.dept,
        billNo: `${this.process.code}${day}${String(id).slice(-3)}`,
      },
      applicant,
      step: this.first,
      users: [applicant],
      status: states.sent,
      log: [],
      changedAt: at,
    };
    // Written after the form's own values, so that a form copied by `again` doesn't keep its
    // former creator and time.
    Object.assign(one.form, { createUser: applicant.username, createTime: timeText(at) });
    // Newest first, which is the order of the lists; `start` also relies on it to find what it has
    // just saved.
    this.all.unshift(one);
    return { instanceId: id, currentNodeId: one.step.nodeId };
  }

  /** The applicant saves what he has filled in. */
  handIn(form: Filled, applicant: WorkflowUser) {
    // Without a node from `sendsOn`, the application stays at the first step until the applicant
    // decides there himself.
    const to = this.process.sendsOn?.(form);
    return to ? this.start(form, applicant, to) : this.save(form, applicant);
  }

  /** Saves an application and sends it on at once. */
  start(form: Filled, applicant: WorkflowUser, to: WorkflowNode | undefined) {
    // Asked before saving, or the new form would be among the others that it is compared with.
    const reason = this.process.refuses?.(form, this.inForce());
    if (reason) return refuse(reason);
    const saved = this.save(form, applicant);
    const sent = this.decide(String(saved.instanceId), applicant, { result: '同意', to });
    // Null from `decide` means that it went through. Otherwise the application just saved, still
    // at the front, is removed, so a refused start leaves nothing behind.
    if (!sent) return saved;
    this.all.shift();
    return sent;
  }

  /** Starts another one with the values of an application, and these in their place. */
  again = (id: string, changes: Partial<Filled>, user: WorkflowUser) =>
    this.with(id, ({ form }) => {
      // Goes to the first way on from the start, and to no more than the first of the users named
      // there.
      const { nodeId, checkUserList } = this.nodeOf(this.first.next[0]!);
      const to = { nodeId, checkUserList: checkUserList?.slice(0, 1) };
      return this.start({ ...form, ...changes }, user, to);
    });

  /** Changes fields apart from the steps; false where it has no such application. */
  annotate(id: string, fields: Filled) {
    // Asks for no permission, writes no log entry and leaves `changedAt` alone.
    const one = this.all.find((application) => String(application.id) === id);
    if (one) Object.assign(one.form, fields);
    return Boolean(one);
  }

  modify = (id: string, form: Filled, user: WorkflowUser) =>
    this.act(id, user, 'edit', (one) => {
      Object.assign(one.form, form, this.process.completes?.(form));
      this.note(one, user, { taskName: '表单修改' });
      // The step allows "edit" only to the applicant at the start. Sending on passes through `act`
      // again, for "check"; null from it falls through to the ids, which then name the new step.
      const to = this.process.sendsOn?.(one.form);
      const refusal = to && this.decide(id, user, { result: '同意', to });
      return refusal ?? { instanceId: one.id, currentNodeId: one.step.nodeId };
    });

  /**
   * All checks come before the first change, so a refused decision leaves the application as it
   * was.
   */
  decide = (id: string, user: WorkflowUser, decision: Decision, at?: Date) =>
    this.act(id, user, 'check', (one) => {
      const { result, remark, to, subformData = {}, ccUserList } = decision;
      const { step } = one;
      // Covers "不同意" and "不通过" alike.
      const isNo = result.startsWith('不');
      const refused = isNo && !step.refusalLeadsOn;
      // The caller's node counts only if the step leads there: a "no" looks in `back`, anything
      // else in `next`. Without a node there is no target.
      const target = (isNo ? step.back : step.next).find((nodeId) => nodeId === to?.nodeId);
      if (!step.resultList.includes(result)) return refuse('请选择审核意见');
      if (!target) return refuse(refused ? '请选择退回步骤' : '请选择下一步');
      if (refused && !remark) return refuse('请填写退回原因');
      const next = this.stepOf(target);
      // Back at the start it is the applicant's turn, whatever users the caller named.
      const users = target === this.first.nodeId ? [one.applicant] : (to?.checkUserList ?? []);
      // A step without a `next` ends the process and so needs nobody to decide.
      if (next.next.length && !users.length) return refuse('请选择审核人');

      // Must be taken before the three assignments below, which overwrite what `takeBack`
      // restores.
      one.last = { by: user, before: { step, users: one.users, status: one.status } };
      one.step = next;
      one.users = users;
      // The end comes first, so a refusal that leads on to the last step also counts as passed.
      // Leaving the first step gives `sent`, and later approvals give `running`.
      one.status = !next.next.length
        ? states.passed
        : refused
          ? states.refused
          : step === this.first
            ? states.sent
            : states.running;
      // `keeps` may answer false or nothing, which `Object.assign` passes over. Its values win
      // over those of the subform.
      Object.assign(one.form, subformData, this.process.keeps?.(step.nodeId, decision));
      this.note(
        one,
        user,
        {
          taskName: refused ? '退回' : step === this.first ? '提交' : '审核',
          fromNodeId: step.nodeId,
          fromNodeName: step.nodeName,
          result: result === '不通过' ? '未通过' : result,
          remark,
          ccUserList,
          toNodeName: next.nodeName,
          nextUserList: users,
          subformData,
          subformFields: step.subformFields,
        },
        at,
      );
      return null;
    });

  /**
   * Final: a cancelled application allows no operation, not even a comment.
   */
  cancel = (id: string, user: WorkflowUser) =>
    this.act(id, user, 'cancel', (one) => {
      one.status = states.cancelled;
      one.users = [];
      this.note(one, user, { taskName: '取消' });
      return null;
    });

  takeBack = (id: string, user: WorkflowUser) =>
    this.act(id, user, 'takeBack', (one) => {
      // Brings back step, users and status; form and log stay. Dropping `last` then allows this
      // once per decision.
      Object.assign(one, one.last?.before);
      delete one.last;
      this.note(one, user, { taskName: '撤回' });
      return null;
    });

  urge = (id: string, user: WorkflowUser) =>
    this.act(id, user, 'urging', (one) => {
      // Only two reminders in a row are refused; any entry in between, even a comment, makes room
      // for another.
      if (one.log.at(-1)?.taskName === '催办') return refuse('已催办，请耐心等待');
      this.note(one, user, { taskName: '催办', nextUserList: one.users, toNodeName: one.step.nodeName });
      return null;
    });

  transfer = (id: string, user: WorkflowUser, to: WorkflowNode | undefined) =>
    this.act(id, user, 'transfer', (one) => {
      const users = to?.checkUserList ?? [];
      if (!users.length) return refuse('请选择转交人');
      one.users = users;
      // The step stays, but its users are new, so the decision that led here can no longer be
      // taken back.
      delete one.last;
      this.note(one, user, { taskName: '转交', toNodeName: one.step.nodeName, nextUserList: users });
      return null;
    });

  comment = (id: string, user: WorkflowUser, remark: string) =>
    this.act(id, user, 'comment', (one) => {
      this.note(one, user, { taskName: '评论', remark });
      return null;
    });

  private get first() {
    return this.steps[0]!;
  }

  /**
   * Expects a number that the design has; `next` and `back` must name existing steps.
   */
  private stepOf = (nodeId: number) => this.steps.find((step) => step.nodeId === nodeId)!;

  /**
   * Strips what only the process needs to know, leaving a plain node for the app.
   */
  private nodeOf(nodeId: number): WorkflowNode {
    const { next, back, resultList, refusalLeadsOn, subformFields, ...node } = this.stepOf(nodeId);
    return node;
  }

  private with<T>(id: string, read: (one: Application) => T): T | Refusal {
    const one = this.all.find((application) => String(application.id) === id);
    return one ? read(one) : refuse('申请不存在');
  }

  /**
   * Works out the permission anew at each call, by the same rule that fills `operateList` in a
   * row, so what is offered and what is accepted agree.
   */
  private act<T>(
    id: string,
    user: WorkflowUser,
    code: OperateCode,
    change: (one: Application) => T | Refusal,
  ) {
    return this.with(id, (one) =>
      this.operationsOf(one, user).includes(code) ? change(one) : refuse('当前状态不能执行该操作，请刷新'),
    );
  }

  /**
   * Refused ones still wait, since they went back to somebody.
   */
  private waits = ({ status }: Application) => status !== states.passed && status !== states.cancelled;

  /**
   * After saving, the applicant can check, edit, cancel and comment. Once it lies with somebody
   * else, he can take back, cancel, urge and comment. A passed one takes only comments.
   */
  private operationsOf(one: Application, user: WorkflowUser): OperateCode[] {
    if (one.status === states.cancelled) return [];
    if (!this.waits(one)) return ['comment'];
    const isMine = one.applicant.userId === user.userId;
    const isMyTurn = has(one.users, user);
    const atStart = one.step === this.first;
    const can: [OperateCode, boolean][] = [
      ['check', isMyTurn],
      ['edit', isMine && atStart],
      ['takeBack', one.last?.by.userId === user.userId],
      ['cancel', isMine],
      ['urging', isMine && !isMyTurn],
      ['transfer', isMyTurn && !atStart],
      ['comment', true],
    ];
    return can.filter(([, allowed]) => allowed).map(([code]) => code);
  }

  /**
   * Tells a form not yet sent from one that waits for its first approval, though both have the
   * status `sent`.
   */
  private stateNameOf = ({ status, step }: Application) =>
    status === states.sent && step === this.first ? '待填制' : stateNames[status];

  /**
   * `id`, `status` and `stateName` are set last, over fields of the same name in the form.
   */
  private rowOf(one: Application, user: WorkflowUser): WorkflowInstanceRow {
    const { id, status, form, step, users } = one;
    return {
      form: { ...form, id, status, stateName: this.stateNameOf(one) },
      currentNode: { nodeId: step.nodeId, nodeName: step.nodeName, checkUserList: users },
      operateList: this.operationsOf(one, user),
      type: form.wfType ?? form.transType,
    };
  }

  private note(one: Application, user: WorkflowUser, entry: TaskHistoryEntry, at = new Date()) {
    // The time used is measured from the previous change, so `changedAt` may move only after this.
    one.log.push({
      createUser: user.username,
      createTime: timeText(at),
      useTime: lengthText((at.getTime() - one.changedAt.getTime()) / 60_000),
      ...entry,
    });
    one.changedAt = at;
  }

  /**
   * Replays a sample through the same methods as a user's calls, with decisions 47 minutes apart:
   * the second falls 94 minutes after the start. One that `decide` refuses changes nothing, and
   * the replay goes on.
   */
  private play({ form, by, decisions, cancelled }: Sample, start: Date) {
    const id = String(this.save(form, by, start).instanceId);
    decisions.forEach((decision, index) => {
      const at = new Date(start.getTime() + (index + 1) * 47 * 60_000);
      this.decide(id, decision.by, decision.decision, at);
    });
    if (cancelled) this.cancel(id, by);
  }
}
