import { isDataValid } from '@/base/isDataValid';
import { today } from '@/base/tools/days';
import { sum } from '@/kit/money';
import {
  itemRules,
  WorkflowApprovalForm,
  type Choice,
  type ApprovalParams,
  type FieldValues,
  type FormItem,
  type ListBoxInfo,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { dateProblem, daysOf, type Period } from './periods';
import { qualityProcess, type Case, type Responsibility } from './quality';
import { repairProblem } from './repairs';
import { askForProblem, levelOf, optionsRequest } from './rules';

export interface CaseApprovalParams extends ApprovalParams {
  /** The kind of product that the list is for. */
  applyType?: string | number;
}

const fees = ['nfTravelFee', 'nfMaterialFee', 'nfLaborFee', 'nfFreightFee', 'nfOtherFee'];

/** The steps that tell what was repaired. */
const repairSteps = [2208, 2209, 2210];

/** The step that decides who repairs, and the way on for each answer. */
const methodStep = 2205;
const ownRepair = { method: '生产部门维修', leadsTo: '售后服务处理', others: '委托' };

/** Where a step begins with what was applied for. */
const appliedFor: Record<string, keyof Case | undefined> = {
  nfEstimatedLosses2203: 'estimatedLosses',
  nfProblemLevel2203: 'problemLevel',
  nfProblemDetail: 'problemDetail',
};

/** What somebody decides on a quality case. */
export class AfterSaleNewApproval extends WorkflowApprovalForm<Case, CaseApprovalParams> {
  protected override process = qualityProcess(this.params.templateId);
  protected override readonly postsForm: boolean = true;
  protected override readonly longestText: number = 128;
  protected readonly optionRequests: Parameters<typeof optionsRequest>[0] = {
    lb_product_category: 'category',
    nf_receive_base2203: 'category',
    lb_problem: 'category',
    lb_key_products: 'category',
    wf_after_sales_dept: 'alone',
    nf_problem_level2203: 'later',
    nf_responsibility_detail: 'later',
  };
  protected readonly periods: Period[] = [
    { start: 'nfProcessingStartDate', end: 'nfProcessingEndDate', cycle: 'nfProcessingCycle' },
    { start: 'nfProcessingStartDate2202', end: 'nfProcessingEndDate2202' },
  ];
  /** A repair is entered once it has ended. */
  protected readonly endsByToday: boolean = true;
  /** A repair that begins and ends on one day takes one. */
  protected readonly countsFirstDay: boolean = true;

  private get applied(): Case {
    return this.rowData.form ?? {};
  }

  // Loading

  protected override getFieldHttpParams(field: WorkflowTemplateField) {
    const { templateId } = this;
    return optionsRequest(this.optionRequests, field, { templateId, applyType: this.params.applyType });
  }

  protected override getRowDataKey(
    { showColumn }: WorkflowTemplateField,
    _: FieldValues,
    source: FieldValues,
  ) {
    const saved = source[showColumn] as { data?: unknown } | undefined;
    const isFilled = isDataValid(showColumn === 'nfProblemDetail' ? saved?.data : saved);
    return isFilled ? undefined : appliedFor[showColumn];
  }

  protected override async getRowDataState(source: Case, fields: WorkflowTemplateField[] = []) {
    const asksWho = fields.some(({ showColumn }) => showColumn === 'nfResponsibilityDetail');
    if (this.hasNode && asksWho && source.nfResponsibility) {
      const details = await this.loadDetails(source.nfResponsibility);
      if (details.ok) this.offerDetails(details.data);
    }
    await super.getRowDataState(source, fields);
  }

  // Who answers for it

  private loadDetails(by?: Responsibility) {
    const data = {
      templateId: this.templateId,
      showColumn: 'nfResponsibilityDetail',
      dictType: by?.dictType,
    };
    return this.api.post<unknown[] | null>('nf_responsibility_detail', { data });
  }

  private offerDetails(details: unknown[] | null) {
    const field = this.subformFields.find(({ showColumn }) => showColumn === 'nfResponsibilityDetail');
    if (field) field.fieldOptionalValue = details ?? [];
  }

  /** Who answers for it is chosen once his details are known. */
  private changeResponsibility(by?: Responsibility) {
    const { subFormFiled: values } = this;
    return this.derive(
      'responsibility',
      () => this.loadDetails(by),
      (details) => {
        if (by?.text !== values.nfResponsibility?.text) values.nfResponsibilityDetail = undefined;
        values.nfResponsibility = by;
        this.offerDetails(details);
      },
      { mayFail: true },
    );
  }

  // Items

  protected override get itemRules() {
    const { fields, types } = super.itemRules;
    const { radio, file } = itemRules.types;
    return { types: { ...types, file }, fields: { ...fields, lb_product_category: radio } };
  }

  protected override buildEvent(item: FormItem<Case>, values: Case, inListBox = false) {
    super.buildEvent(item, values, inListBox);
    askForProblem(item, this.applied.businessNature);
    const { nfAfterSalesMethod2205: method, nfResponsibility } = this.subFormFiled;
    if (item.postLabel === 'nfEntrustedDept2205') {
      item.checkIsHidden = () => method?.text === ownRepair.method;
    }
    if (item.postLabel === 'nfResponsibilityDetail') {
      const { templateId } = this;
      const requestParams = { templateId, showColumn: item.postLabel, dictType: nfResponsibility?.dictType };
      Object.assign(item, { requestType: 'post', postContainData: true, requestParams });
    }
    if (item.postLabel === 'nfEstimatedLosses2203') {
      item.onFocus = () => this.expect('level');
      item.onBlur = () => void this.calLosses();
    }
  }

  private calLosses() {
    const { nfEstimatedLosses2203: losses, nfProblemLevel2203: level } = this.subFormFiled;
    const nature = this.applied.businessNature;
    return this.derive(
      'level',
      () => levelOf(this.api, this.urls.nf_problem_level2203, { nature, losses, level }),
      (found) => (this.subFormFiled.nfProblemLevel2203 = found),
      { mayFail: true },
    );
  }

  protected override get nextNodes() {
    const nodes = super.nextNodes;
    if (Number(this.currentNode.nodeId) !== methodStep) return nodes;
    const { method, leadsTo, others } = ownRepair;
    const word = this.subFormFiled.nfAfterSalesMethod2205?.text === method ? leadsTo : others;
    return nodes.filter(({ nodeName }) => nodeName?.includes(word));
  }

  // Changes

  protected override async changeInput(
    ...[value, key, values, item]: Parameters<WorkflowApprovalForm<Case>['changeInput']>
  ) {
    const name: string = key;
    if (name === 'nfResponsibility') return void (await this.changeResponsibility(value as Responsibility));
    if (name === 'nfAfterSalesMethod2205') {
      if ((value as Choice | undefined)?.text === this.subFormFiled.nfAfterSalesMethod2205?.text) return;
      // The other way on has other steps.
      this.next_check = undefined;
      this.next_check_user = undefined;
    }
    await super.changeInput(value, key, values, item);
    if (fees.includes(name)) this.calFee();
  }

  private calFee() {
    const parts = fees.map((fee) => this.values[fee]);
    if (parts.some((part) => Number.isNaN(Number(part ?? 0)))) return;
    this.values.nfTotalRepairFee = sum(parts);
    this.redraw();
  }

  protected override takePicked(value: unknown, key: string, values: FieldValues) {
    const period = this.periods.find(({ start, end }) => key === start || key === end);
    const latest = this.endsByToday ? today() : undefined;
    const problem = period && dateProblem(period, key, String(value), values, latest);
    if (problem) return this.tell(problem);
    if (period?.cycle) {
      const days = daysOf(period, { ...values, [key]: value });
      // As a number, none at all would be sent as empty.
      if (days !== undefined) values[period.cycle] = String(days + (this.countsFirstDay ? 1 : 0));
    }
    super.takePicked(value, key, values);
  }

  // Sending

  protected override get namesApprover() {
    return true;
  }

  protected override otherItemCheck({ nfActualRepairNumber }: Case, { nfProblemDetail }: ListBoxInfo<Case>) {
    const approvesRepair = repairSteps.includes(Number(this.currentNode.nodeId)) && !this.isRefusal();
    const problem =
      approvesRepair &&
      nfProblemDetail &&
      repairProblem(nfActualRepairNumber, nfProblemDetail, this.applied.businessNature);
    if (problem) void this.inform({ text: problem, ok: '关闭' });
    return !problem;
  }
}
