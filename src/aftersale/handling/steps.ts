/** A step of handling a batch case. Its `state` decides what the user is asked for and which rules hold. */
export interface HandlingStep {
  /** The `aduit_label` of the cases that stand at it. */
  content: string;
  title: string;
  state: number;
}

/** In the order in which a case goes through them. */
export const handlingSteps: HandlingStep[] = [
  { content: '业务主管审核', title: '业务主管审核', state: 8 },
  { content: '基地售后处理', title: '基地售后处理', state: 2 },
  { content: '维修费用登记', title: '维修费用登记', state: 17 },
  { content: '费用承担确认', title: '费用承担确认', state: 5 },
  { content: '申请人评价', title: '申请人评价', state: 1 },
];
