import { listOf } from '@/kit/listOf';
import { FormItemType, type FormItem } from '../fields/FormItem';
import { chosenText } from '../fields/shownValue';
import type { PreCheckResult, WorkflowNode, WorkflowUser } from '../records';

/** What the user decides at a step, as far as he has. */
export interface Decision {
  result?: string;
  remark?: string;
  /** The next node; in the action protocol one for each that follows. */
  next_check?: WorkflowNode | WorkflowNode[];
  /** One person, or all candidates. */
  next_check_user?: WorkflowUser | WorkflowUser[];
  cc_user?: WorkflowUser[];
  returnStep?: WorkflowNode;
  return_check_user?: WorkflowUser | WorkflowUser[];
  /** Whether the opinion sends the application back. */
  isRefusal(): boolean;
}

/** The opinions that do so in most processes. */
export const refusals = ['不同意', '不通过'];

type Change = (value: unknown, key: keyof Decision) => void;

const base = { showOrHide: 4, isHasRightIcon: true, tokenHeader: true } as const;

const selectOf = (
  title: string,
  labelName: string,
  content: unknown,
  settings: Partial<FormItem>,
): FormItem => ({
  ...base,
  type: FormItemType.select,
  title,
  labelName,
  content,
  value: chosenText(content, labelName),
  placeholder: `请选择${title}`,
  ...settings,
});

/** Chooses one of the people of a node. */
export const personItem = (
  title: string,
  node: WorkflowNode,
  chosen: Decision['next_check_user'],
  settings: Partial<FormItem>,
) =>
  selectOf(title, 'username', chosen, {
    data: listOf(node.checkUserList),
    url: node.checkUserExternalUrl,
    checkMode: node.checkMode,
    notRequired: !listOf(node.checkUserList).length,
    ...settings,
    // The end of a process waits for nobody.
    ...(!listOf(node.checkUserList).length &&
      !node.checkUserExternalUrl && { disabled: true, placeholder: '-' }),
  });

/** The result and what the user has to say to it. */
export function opinionItems(
  { resultList, currentNode }: PreCheckResult,
  decision: Decision,
  change: Change,
): FormItem[] {
  const { agreeRemarkRequire, refuseRemarkRequire } = currentNode ?? {};
  const { result, remark } = decision;
  const needsRemark = decision.isRefusal() ? refuseRemarkRequire : result && agreeRemarkRequire;
  const results: FormItem = {
    ...base,
    type: FormItemType.chips,
    title: '审核意见',
    data: resultList,
    content: result,
    onSelect: (value) => change(value, 'result'),
  };
  const remarks: FormItem = {
    ...base,
    type: FormItemType.textArea,
    title: '会签意见',
    placeholder: '请输入会签意见',
    content: remark,
    notRequired: Number(needsRemark) !== 1,
    onChangeText: (value) => change(value, 'remark'),
  };
  return resultList?.length ? [results, remarks] : [remarks];
}

const nodeItem = (
  title: string,
  nodes: WorkflowNode[] | undefined,
  chosen: WorkflowNode | undefined,
  onSelect: (node: unknown) => void,
) => selectOf(title, 'nodeName', chosen, { data: nodes, showSearchBox: false, onSelect });

/** The one node that follows, and who acts there. */
export function nextItems(nodes: WorkflowNode[], decision: Decision, change: Change): FormItem[] {
  const node = decision.next_check as WorkflowNode | undefined;
  const items = [nodeItem('下一步', nodes, node, (chosen) => change(chosen, 'next_check'))];
  if (node?.checkUserList?.length && node.nodeId !== -1) {
    const onSelect = (user: unknown) => change(user, 'next_check_user');
    items.push(personItem('下一步审核人', node, decision.next_check_user, { onSelect }));
  }
  return items;
}

/** The node to which a refusal goes back. */
export const returnItems = ({ returnNodeList }: PreCheckResult, { returnStep }: Decision, change: Change) =>
  returnNodeList?.length
    ? [
        {
          ...nodeItem('退回到', returnNodeList, returnStep, (chosen) => change(chosen, 'returnStep')),
          placeholder: '请选择退回到哪一级',
        },
      ]
    : [];

export function copyItems(
  { currentNode }: PreCheckResult,
  { cc_user }: Decision,
  change: Change,
): FormItem[] {
  const people = listOf(currentNode?.ccUserList);
  if (!people.length) return [];
  return [
    {
      ...base,
      type: FormItemType.multiSelect,
      // Under which the form finds the address of a search.
      fieldLabel: 'wf_trans_curcc_user',
      title: '抄送人',
      placeholder: '请选择抄送人',
      labelName: 'username',
      data: people,
      content: cc_user,
      notRequired: Number(currentNode?.ccRequire) !== 1,
      onSelect: (users) => change(users, 'cc_user'),
    },
  ];
}
