import { failure, pending, success, type Outcome } from '@/base/outcome';
import type { Loadable } from '@/kit/Content';
import { Draft } from '@/kit/Draft';
import { listOf } from '@/kit/listOf';
import type { RowForm } from '@/ui/form/RowForm';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { ContractSubmitButton } from '@/ui/marks/ContractSubmitButton';
import { titleOf } from './contractRoutes';
import { noFiling } from './filings';
import { departmentBodies, withoutLostBody, type Body, type BodySource } from './ourBodies';
import type { CategoryNode, ContractParams, DictEntry, DraftKey } from './records';
import { asNew, withoutLineIds } from './storedRecord';

interface ContractSteps<Values> {
  /** What is wrong beside the rows. */
  check?(values: Values): string | false;
  /** What of the values is sent, where it is not all of them as they are. */
  body?(values: Values): object;
  /** Told after a new application was sent. */
  done?: string;
  /** Where a new application leads to, if not back to the list. */
  next?(contractNo: string, sent: object): void;
}

/** It has loaded, or failed. */
const settled = (list: Loadable) =>
  new Promise<void>((done) => {
    const look = () => list.phase !== 'loading' && done();
    list.subscribe(look);
    look();
  });

/** Told after a contract that a promise has to complete; see `promiseParams`. */
export const promiseFollows = '提交成功，请继续完成‘工程项目信息交底承诺书’填写';

/** The calls of the newer contract types. */
export const commonCalls = { detail: 'contractDetail', add: 'contractAdd', update: 'contractUpdate' };

/**
 * The form of a type of contract. It opens for a new application, to change or to look at a stored one, or to make a new
 * one out of that; a new one comes back as it was left. A form states its calls, its rows and its rules:
 *
 *     export class HireContract extends ContractForm<Hire> {
 *       calls = commonCalls;
 *       form = this.contract({ partyA: '', … }, () => [{ kind: 'text', title: '定作方', field: 'partyA' }, …]);
 *       submit = this.sendsContract(this.form);
 *     }
 */
export abstract class ContractForm<Values extends object> extends RowFormScreen<ContractParams> {
  protected override backend = 'sale' as const;
  override title = titleOf(this.params);
  override readOnly = this.params.code === 'see';

  /** Names in the endpoint table. */
  protected abstract readonly calls: { detail: string; add: string; update: string };
  abstract override readonly form: RowForm<Values>;
  /** `this.sendsContract(this.form)`. */
  protected abstract readonly submit: () => unknown;

  /** Where our contracting body comes from. */
  readonly bodySource: BodySource = departmentBodies;
  readonly ourBodies = this.loads<Body[]>(() => pending(async () => this.loadBodies()));
  /** The product categories, loaded when the first one is chosen. */
  readonly categories = this.loads(() => this.api.get<CategoryNode[]>('productNameInfo'), { later: true });

  /** The service knows the lines of a changed application by their ids. */
  protected readonly keepsLineIds: boolean = false;

  /** What `restored` reads: loaded, or failed, before it runs. */
  protected readonly lists: Loadable[] = [];

  protected draft?: Draft<Values>;
  /** What a draft never brings back. */
  private anew: Partial<Values> = {};
  private readonly record = this.loads(() => pending(() => this.takeRecord()));
  /** The application was filled in for another department. */
  private isMoved = false;
  private wasRefused = false;

  protected override opened() {
    // Somebody else may have dealt with it. The list then shows what is out of date.
    this.endsWith(() => (this.record.phase === 'failed' || this.wasRefused) && this.params.refresh?.());
  }

  protected override get sentFrom() {
    const { code, itemData } = this.params;
    return code === 'quote' ? `contract ${itemData?.contractNo}` : super.sentFrom;
  }

  private get isNew() {
    return (this.params.code ?? 'add') === 'add';
  }

  /** What the service wants in every record. */
  private get fixed() {
    const { salesDepartment, contractTypeId } = this.params;
    return { salesDepartment, contructTypeId: contractTypeId };
  }

  /** The list that would tell is missing, and each department has bodies of its own. */
  get isBodyInDoubt() {
    return this.isMoved && Boolean(this.bodySource.byDepartment) && !this.hasBodies;
  }

  private get hasBodies() {
    return !['loading', 'failed'].includes(this.ourBodies.phase);
  }

  /** What the form starts with, and its rows below the department. What is `anew` is never taken from a draft. */
  protected contract(
    start: Values,
    rows: (values: Values) => Row<Values>[],
    anew: Partial<Values> = {},
  ): RowForm<Values> {
    const { salesDepartment } = this.params;
    const form = this.rowForm<Values>({ ...start, ...this.fixed }, (values) => [
      { kind: 'show', title: '申请人所属部门', text: salesDepartment },
      ...rows(values),
    ]);
    form.isWhole = true;
    // Whoever opens a draft chooses his filing anew.
    this.anew = { ...('projectReportId' in start && noFiling), ...anew };
    return form;
  }

  /** Where the half-filled application lies on the phone. */
  protected async draftKey(): Promise<DraftKey> {
    return `saleParadigm${this.params.contractTypeId}`;
  }

  /** Works out derived values after a draft or a stored record. */
  protected restored(values: Values): Values {
    return values;
  }

  /**
   * Entries of a dictionary. Those that are built in stand in for a list that is empty or can't be had; `told` begins
   * what the user is told then.
   */
  protected dictionary(dictType: string, builtIn: string[] = [], told = '') {
    const standIn = builtIn.map((value) => ({ dictName: value, dictValue: value }));
    return this.loads<DictEntry[]>(() =>
      pending(async () => {
        const reply = await this.api.get<{ list?: DictEntry[] } | null>('businessDict', { dictType });
        if (!reply.ok && !standIn.length) return reply;
        if (!reply.ok && told) this.tell(told + reply.text);
        const list = reply.ok ? reply.data?.list : undefined;
        return success(list?.length ? list : standIn);
      }),
    );
  }

  /**
   * What the promise is opened with that completes a contract, which has just been sent:
   *
   *     done: promiseFollows,
   *     next: (contractNo, sent) => this.replace('projectPromise', this.promiseParams(2, contractNo, sent)),
   */
  protected promiseParams(dataType: 0 | 1 | 2, contractNo: string, sent: object): ContractParams {
    return {
      ...this.params,
      code: 'add',
      itemData: undefined,
      contractTypeId: 21,
      contractTypeName: '工程项目信息交底承诺书',
      chooserKey: undefined,
      bringData: { ...sent, contractNo, dataType },
    };
  }

  protected sendsContract(form: RowForm<Values>, { check, body, done, next }: ContractSteps<Values> = {}) {
    const { code, itemData, supplySituation, refresh, chooserKey } = this.params;
    const isEdit = code === 'edit';
    const recordOf = (values: Values) => {
      const { id, ...record }: Record<string, unknown> = { ...(body?.(values) ?? values) };
      const lines = this.keepsLineIds ? record : withoutLineIds(record);
      return { ...lines, ...this.fixed, supplySituation };
    };
    return this.sends<Values, unknown>(form, {
      check,
      wait: '提交中...',
      send: (values) =>
        isEdit
          ? this.api.post(this.calls.update, recordOf(values), {
              query: { contractNo: itemData?.contractNo },
            })
          : this.api.post(this.calls.add, recordOf(values)),
      done: isEdit ? '修改成功' : (done ?? '已提交'),
      otherwise: (code) => void (this.wasRefused = isEdit && code !== undefined),
      then: (contractNo, values) => {
        this.wasRefused = false;
        refresh?.();
        if (!next || isEdit) return this.backTo('saleParadigmIndex');
        // From there this application would go out once more.
        if (chooserKey) this.link.close(chooserKey);
        next(String(contractNo ?? ''), recordOf(values));
      },
    });
  }

  private async loadBodies(): Promise<Outcome<Body[]>> {
    const { url, byDepartment } = this.bodySource;
    if (!url) return success([]);
    const deptid = this.params.salesDepartmentId;
    const bodies = await this.api.get<Body[] | null>(url, byDepartment && { deptid });
    return bodies.ok ? success(listOf(bodies.data)) : bodies;
  }

  private async takeRecord(): Promise<Outcome<boolean>> {
    const { form, lists, ourBodies, params } = this;
    const taken = await (this.isNew ? this.takeDraft() : this.takeStored());
    if (!taken.ok) return taken;
    await Promise.all(lists.map(settled));
    this.isMoved = (form.values as Partial<typeof this.fixed>).salesDepartment !== params.salesDepartment;
    form.restore({ ...this.restored(form.values), ...this.fixed });
    this.dropLostBody();
    ourBodies.subscribe(this.dropLostBody);
    return success(true);
  }

  private async takeDraft() {
    const key = await this.draftKey();
    if (!this.here) return success(false);
    this.draft = this.uses(new Draft(this.form, key, { without: this.anew }));
    // What another form has brought along is newer than the draft.
    await (this.params.bringData ? this.draft.forget() : this.draft.restore());
    return success(true);
  }

  private async takeStored(): Promise<Outcome<unknown>> {
    const { code, itemData } = this.params;
    const stored = await this.api.get<Record<string, unknown> | null>(this.calls.detail, {
      contractNo: itemData?.contractNo,
    });
    if (!stored.ok) return stored;
    // An empty form would replace the application by nothing.
    if (!Object.keys(stored.data ?? {}).length) return failure('没有找到该合同申请的内容');
    this.form.restore((code === 'quote' ? asNew(stored.data!) : stored.data) as Partial<Values>);
    return stored;
  }

  /** A body of another department must not sign. Only a list that has arrived empties anything. */
  private dropLostBody = () => {
    const { bodySource, ourBodies, form } = this;
    if (this.readOnly || !this.hasBodies || !(this.isNew || this.isMoved)) return;
    const lost = withoutLostBody(bodySource, ourBodies.data ?? [], form.values as Record<string, unknown>);
    form.set({}, lost as Partial<Values>);
    this.isMoved = false;
  };

  protected override renderContent() {
    return this.renderLoadable(this.record, () => super.renderContent());
  }

  protected override renderFooter() {
    return !this.readOnly && <ContractSubmitButton onPress={() => void this.submit()} />;
  }
}
