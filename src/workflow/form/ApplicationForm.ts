import { isDataValid } from '@/base/isDataValid';
import { inTurn, success, type Outcome } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { getCheckNode } from '../checkNode';
import { chosenText } from '../fields/shownValue';
import { callWorkflow, loadTemplate } from '../protocol';
import type {
  FieldValues,
  InstanceForm,
  ListBoxInfo,
  PreCheckResult,
  WorkflowNode,
  WorkflowParams,
  WorkflowTemplateField,
} from '../records';
import { missingDefaults } from './items';
import { isPreCheckEmpty, loadCopyUsers, loadNodes, noPreCheck } from './loading';
import { restoreForm } from './restore';
import { WorkflowForm } from './WorkflowForm';

type FieldMap = NonNullable<WorkflowParams['dropDownDataMap']>;

export interface ApplyParams extends WorkflowParams {
  /** Its map goes before `dropDownDataMap`. */
  item?: { dataFileds?: FieldMap };
  /** The application in `rowData` is sent once more, as a new one. */
  isAgainUp?: boolean;
  /** Takes the form of a template whose id begins with "local". */
  otherUrl?: string;
  callback?(saved?: InstanceForm): void;
}

/** What an application begins with: the fields of its template, who can act next, and what was saved before. */
export abstract class ApplicationForm<
  Form extends InstanceForm,
  Params extends ApplyParams,
  State = {},
> extends WorkflowForm<Form, Params, State> {
  /**
   * The application goes on as soon as it is sent. Its next step, approver and copy recipients are fields of this form.
   * Without it they are chosen on the approval that follows a save.
   */
  protected readonly sendsAtOnce: boolean = false;
  /** The user, and this form's own fields for the next step. */
  protected readonly userInfo = { ...getCheckNode(), ...structuredClone(this.params.userInfo) };
  protected readonly isEdit = isDataValid(this.apply_id);
  protected readonly isAgainUp = Boolean(this.params.isAgainUp);
  protected readonly dropDownDataMap: FieldMap =
    this.params.item?.dataFileds ?? this.params.dropDownDataMap ?? {};
  /** This form's own copy of the template's fields, with the options that it loaded. */
  protected dropDownData: WorkflowTemplateField[] = [];
  protected preCheckData?: PreCheckResult;

  /** What is filled in. */
  protected form = {} as Form;
  /** Defaults are given once: what the user empties stays empty. */
  protected inited = false;
  /** What was chosen stays, also where it is no longer offered. */
  protected readonly keepsChoices: boolean = false;
  /** The fields whose option is no longer offered. */
  private withdrawn: WorkflowTemplateField[] = [];

  protected override get values() {
    return this.form as FieldValues;
  }

  protected override get sentFrom() {
    return this.isAgainUp ? `application ${this.templateId} ${this.rowData.form?.id}` : super.sentFrom;
  }

  protected get isLocal() {
    return this.templateId.startsWith('local');
  }

  /** A saved application is changed, and not sent again as a new one. */
  protected get changesSaved() {
    return this.isEdit && !this.isAgainUp;
  }

  protected override begin() {
    this.reset();
    super.begin();
  }

  /** What a new form starts with. */
  protected initStateData(): { form: Form; listBoxInfo?: ListBoxInfo<Form> } {
    return { form: {} as Form };
  }

  protected reset() {
    Object.assign(this, { listBoxInfo: {}, inited: false }, this.initStateData());
    this.redraw();
  }

  protected override fillDefaults() {
    if (this.inited) return;
    for (const { key, text } of missingDefaults(this.dropDownData, this.values)) this.values[key] = text;
    this.inited = true;
  }

  protected override getContent() {
    return this.blocksOf(this.dropDownData);
  }

  protected override getData(): Promise<Outcome<unknown>> {
    return inTurn(
      () => this.loadFields(),
      () => this.getSelectData(),
      async () => success(await this.getRowDataState()),
    );
  }

  private async loadFields() {
    const { templateId, dropDownDataMap } = this;
    if (!dropDownDataMap[templateId] && !this.isLocal) {
      const fields = await loadTemplate(this.protocol, templateId, this.apply_id);
      if (!fields.ok) {
        this.tell(`获取模版信息失败：${fields.text}`);
        return fields;
      }
      dropDownDataMap[templateId] = fields.data;
    }
    this.dropDownData = structuredClone(listOf(dropDownDataMap[templateId]));
    return success(null);
  }

  /** What the service says of the step, and the options of the fields. */
  protected async getSelectData(): Promise<Outcome<unknown>> {
    if (this.isLocal) return success(null);
    return inTurn(
      async () => (this.params.apiVer ? success(null) : this.preCheck()),
      () => this.checkFieldValue(this.dropDownData),
    );
  }

  private async preCheck() {
    const { templateId, apply_id: instanceId, rowData } = this;
    const nodeId = rowData.currentNode?.nodeId ?? -1;
    const reply = await callWorkflow<PreCheckResult | null>(this.protocol, 'preCheck', {
      query: { templateId, ...(this.changesSaved && { instanceId, nodeId }) },
      data: {},
    });
    if (!reply.ok) return reply;
    // A form that is only saved can do without.
    if (this.sendsAtOnce && isPreCheckEmpty(reply.data)) return noPreCheck;
    this.preCheckData = reply.data ?? {};
    const { returnNodeList, nextNodeList } = this.preCheckData;
    const currentNode = this.preCheckData.currentNode ?? {};
    const atStart = this.isFirstNode(currentNode);
    const people = await inTurn(
      ...(atStart
        ? [
            () => this.checkFieldListData(returnNodeList, 'return'),
            () => this.checkFieldListData(nextNodeList, 'next'),
          ]
        : []),
      () => loadCopyUsers(this.api, currentNode, this.urls),
    );
    if (atStart) this.offerCopyUsers(currentNode);
    return people;
  }

  protected offerCopyUsers({ ccUserList }: WorkflowNode) {
    if (!ccUserList?.length) return;
    const { curccUser } = this.userInfo;
    curccUser.fieldOptionalValue = ccUserList;
    if (this.sendsAtOnce) this.dropDownData.push(curccUser);
  }

  /** Completes the people of nodes. The next ones become the options of the approval step. */
  protected async checkFieldListData(nodes: WorkflowNode[] | undefined, kind: 'return' | 'next') {
    const loaded = await loadNodes(this.api, nodes);
    const first = nodes?.[0];
    if (!loaded.ok || !first || kind === 'return') return loaded;
    const { checkNext, checkUser } = this.userInfo;
    Object.assign(checkNext, { fieldOptionalValue: nodes, labelName: 'nodeName' });
    if (first.checkUserList?.length) this.offerApprovers(first);
    if (this.sendsAtOnce) this.dropDownData.push(checkNext, checkUser);
    return loaded;
  }

  protected offerApprovers({ checkUserList, checkUserExternalUrl }: WorkflowNode) {
    this.urls.wf_trans_check_user = checkUserExternalUrl;
    const { checkUser } = this.userInfo;
    Object.assign(checkUser, { fieldOptionalValue: checkUserList, labelName: 'username' });
  }

  /** Puts the values of a saved application into the form. */
  protected async getRowDataState(): Promise<void> {
    if (!this.isEdit && !this.isAgainUp) return;
    const saved = (this.rowData.form ?? {}) as FieldValues;
    const { type } = this.rowData;
    this.followCustomerSource(saved.customerSource);
    const { form, listBoxInfo, withdrawn } = await restoreForm(saved, this.dropDownData, {
      optionsOf: (field, values) => this.getOptionsFormExternalUrl(field, values),
      keepChoices: this.keepsChoices,
    });
    const kind = this.dropDownData.find(({ fieldLabel }) => fieldLabel === 'wf_type');
    if (kind && isDataValid(type)) form[kind.showColumn] = type;
    this.withdrawn = withdrawn.filter((field) => field !== kind);
    this.tellWithdrawn(this.withdrawn);
    this.form = { ...form, id: saved.id } as Form;
    this.listBoxInfo = listBoxInfo as ListBoxInfo<Form>;
  }

  /** Whether the form may choose by itself. In the place of an option that was withdrawn the user chooses another one. */
  protected takesPreset(key: string) {
    return !isDataValid(this.values[key]) && !this.withdrawn.some(({ showColumn }) => showColumn === key);
  }

  /** Customers come from the customer system, or from the projects. */
  protected followCustomerSource(source: unknown) {
    const field = this.dropDownData.find(({ showColumn }) => showColumn === 'customerName');
    const { fromCustomer, fromProject } = this.eventsOf(field ?? {});
    const address = { 客户系统: fromCustomer, 工程项目: fromProject }[chosenText(source) ?? ''];
    // The options that came with the field may be those of the other source.
    if (field && address) Object.assign(field, { url: address, fieldOptionalValue: undefined });
  }
}
