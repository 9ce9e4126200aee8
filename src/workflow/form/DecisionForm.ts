import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { fetchHttpData } from '../fetchHttpData';
import { FormItemType, type FormItem } from '../fields/FormItem';
import { chosenText } from '../fields/shownValue';
import { workflowRequest } from '../protocol';
import type {
  FieldKey,
  FieldValues,
  InstanceForm,
  PreCheckResult,
  WorkflowNode,
  WorkflowParams,
  WorkflowUser,
} from '../records';
import {
  copyItems,
  nextItems,
  opinionItems,
  personItem,
  refusals,
  returnItems,
  type Decision,
} from './decisionItems';
import { WorkflowForm } from './WorkflowForm';

/** What somebody decides at a step: his opinion, then who is next or to whom it goes back, and who gets a copy. */
export abstract class DecisionForm<Form extends InstanceForm, Params extends WorkflowParams, State = {}>
  extends WorkflowForm<Form, Params, State>
  implements Decision
{
  protected preCheckData: PreCheckResult = {};

  result?: string;
  remark?: string;
  next_check?: WorkflowNode | WorkflowNode[];
  next_check_user?: Decision['next_check_user'];
  cc_user?: Decision['cc_user'];
  returnStep?: WorkflowNode;
  return_check_user?: Decision['return_check_user'];

  /** Stores a value among `values`, those of the sub-form or of a row, or else as a part of the decision. */
  protected abstract changeInput(
    value: unknown,
    key: FieldKey<Form> | keyof Decision,
    values?: FieldValues,
    item?: FormItem,
  ): Promise<void>;

  /** Whether the opinion sends the application back. */
  isRefusal(): boolean {
    return refusals.includes(this.result ?? '');
  }

  protected get currentNode(): WorkflowNode {
    return this.preCheckData.currentNode ?? {};
  }

  /** Where an approval can lead to. What is filled in at a step may rule some of them out. */
  protected get nextNodes(): WorkflowNode[] {
    return listOf(this.preCheckData.nextNodeList);
  }

  /** Where there is only one way to go on, nobody has to choose it. */
  protected takeOnlyWay() {
    const { resultList, returnNodeList } = this.preCheckData;
    const take = (key: keyof Decision, options: unknown[] | undefined, chosen: unknown) => {
      if (options?.length === 1 && !chosen) void this.changeInput(options[0], key);
    };
    take('result', resultList, this.result);
    if (this.isRefusal()) take('returnStep', returnNodeList, this.returnStep);
    else if (!this.params.apiVer) take('next_check', this.nextNodes, this.next_check);
  }

  // Items

  /** The items of the decision around the blocks of the sub-form, which a refusal leaves out. */
  protected decisionBlocks(subform: () => FormItem[][]): FormItem[][] {
    const { preCheckData } = this;
    const change = (value: unknown, key: keyof Decision) => void this.changeInput(value, key);
    const refuses = this.isRefusal();
    const opinion = opinionItems(preCheckData, this, change);
    const approvers: FormItem[] = [];
    const way: FormItem[] = [];
    if (refuses) way.push(...returnItems(preCheckData, this, change), ...this.returnUsers(change));
    else if (this.params.apiVer) this.buildCheckObjArr(null, preCheckData.nextNodeList, approvers);
    else if (preCheckData.nextNodeList?.length) way.push(...nextItems(this.nextNodes, this, change));
    way.push(...copyItems(preCheckData, this, change));
    for (const item of [...opinion, ...way]) this.runRules(item);
    return [opinion, ...(refuses ? [] : subform()), approvers, way].filter((block) => block.length);
  }

  /** In the path protocol a refusal goes to everybody at its node, so there is nobody to choose. */
  private returnUsers(change: (value: unknown, key: 'return_check_user') => void) {
    const { returnStep } = this;
    if (!this.params.apiVer || !returnStep?.checkUserList?.length) return [];
    const onSelect = (user: unknown) => change(user, 'return_check_user');
    return [personItem('审核人', returnStep, this.return_check_user, { onSelect, notRequired: true })];
  }

  /** An approver for each of several nodes that follow at once. Each node keeps its own copy in `next_check`. */
  protected buildCheckObjArr(_: unknown, nodes: WorkflowNode[] | undefined, items: FormItem[]): void {
    const slots = ((this.next_check as WorkflowNode[] | undefined) ??= []);
    listOf<WorkflowNode>(nodes).forEach((node, index) => {
      if (!this.takesPart(node)) return;
      if (slots[index]?.nodeId !== node.nodeId)
        slots[index] = { ...structuredClone(node), checkUserList: null };
      const slot = slots[index]!;
      const item = personItem(node.nodeName ?? '', node, slot.checkUserList?.[0], {
        blockTitle: '下一步',
        placeholder: '请选择审核人',
        onSelect: (user) => {
          slot.checkUserList = [user as WorkflowUser];
          this.redraw();
        },
      });
      items.push(this.runRules(item, slot));
    });
  }

  /** A transport contract is made only where the sub-form asks for one. */
  private takesPart({ nodeName }: WorkflowNode) {
    const need = this.values.nfNeedContract3910;
    return nodeName !== '办理运输合同' || (isDataValid(need) && chosenText(need) !== '不需要');
  }

  /** Where all candidates are chosen, they stay so. An item for an approver has the values of his node. */
  protected takeCandidates(item: FormItem<Form>, node: WorkflowNode) {
    if (item.checkMode !== 'candidate') return;
    Object.assign(item, { type: FormItemType.searchMultiSelect, doSearch: true, disabled: true });
    const everybody = () => structuredClone(listOf<WorkflowUser>(item.data));
    if (item.blockTitle === '下一步') {
      item.content = node.checkUserList ??= everybody();
      item.onSelect = (users) => {
        node.checkUserList = users as WorkflowUser[];
        this.redraw();
      };
    }
    if (item.title === '下一步审核人') item.content = this.next_check_user ??= everybody();
    if (item.title === '审核人') item.content = this.return_check_user ??= everybody();
  }

  // Sending

  /** What is worked out at a step holds up its approval alone. */
  protected override isDerived() {
    return this.isRefusal() || super.isDerived();
  }

  /** Where a decision is posted. With several next nodes it leaves them in `body`. */
  protected getOtherPostData(body: FieldValues, next: unknown, _current: WorkflowNode): string {
    const takingPart = (_: WorkflowNode, index: number) =>
      this.takesPart(this.preCheckData.nextNodeList?.[index] ?? {});
    if (Array.isArray(next)) body.nextNodeList = next.filter(takingPart);
    return workflowRequest(this.protocol, 'check', { data: {} }).address;
  }

  /** Whether the user says who is next. After a node of type 1 that is up to the service. */
  protected get namesApprover() {
    return this.currentNode.nodeType !== 1;
  }

  /** The chosen node with its chosen approver. */
  private nextNode(): WorkflowNode {
    const node = Array.isArray(this.next_check) ? {} : this.next_check;
    return { ...node, ...(this.namesApprover && { checkUserList: chosenUsers(this.next_check_user) }) };
  }

  /** Posts the decision with what was filled in at the step. What was chosen stays as it is, for another try. */
  protected postDecision(subformData: FieldValues) {
    const { templateId, apply_id: instanceId, result, returnStep } = this;
    const remark = this.remark?.trim();
    const refuses = this.isRefusal();
    const ccUserList = isDataValid(this.cc_user) ? this.cc_user : null;
    const currentNode = { ...this.currentNode, ccUserList };
    const body: FieldValues = {
      result,
      remark,
      templateId,
      instanceId,
      currentNode,
      ...(refuses ? { returnNode: { ...returnStep } } : { nextNode: this.nextNode() }),
      subformData,
      applicationFrom: 'app',
    };
    const address = this.getOtherPostData(body, this.next_check, currentNode);

    const returnUsers = chosenUsers(this.return_check_user);
    const returnNode = { ...returnStep, ...(returnUsers && { checkUserList: returnUsers }) };
    const checkParamDTO = {
      ccUserList,
      result,
      remark,
      ...(refuses ? { returnNode } : { nextNodeList: body.nextNodeList ?? [] }),
      subformData,
    };
    const { nodeId: currentNodeId } = this.params;
    const request = workflowRequest(this.protocol, 'check', {
      body,
      data: { templateId, instanceId, currentNodeId, form: this.rowData.form, checkParamDTO },
    });
    return fetchHttpData(address, this.tokenKey, 'post', '', request.body);
  }
}

/** One person or several, as the service takes them; null for nobody. */
const chosenUsers = (chosen: Decision['next_check_user']) => (isDataValid(chosen) ? [chosen].flat() : null);
