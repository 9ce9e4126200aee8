import type { Outcome } from '@/base/outcome';
import type { ActionSteps, Question } from '@/kit/Actions';
import type { OneKeyKind, StockTypeSelection } from '../types';

interface Notice {
  /** What the user must know besides, whether or not his goods were taken. */
  error_msg?: string;
}

export interface Posting extends Pick<ActionSteps<void, Notice | null>, 'check' | 'ask' | 'wait'> {
  /** What is done. */
  word: string;
  send(): Promise<Outcome<Notice | null>>;
  then?(): unknown;
}

/** The steps that post goods, and show what the server has to say of them. */
export function posting(
  inform: (message: Question) => Promise<unknown>,
  { word, send, then, wait = '提交中', ...steps }: Posting,
): ActionSteps<void, Notice | null> {
  let notice: string | undefined;
  const showNotice = () => notice && void inform({ title: '提示', text: notice });
  return {
    ...steps,
    wait,
    send: async () => {
      const outcome = await send();
      notice = (outcome.data as Notice | null | undefined)?.error_msg;
      return outcome;
    },
    done: `${word}成功`,
    then: () => {
      showNotice();
      return then?.();
    },
    otherwise: showNotice,
  };
}

/** Where the one-key actions go. */
export interface OneKeyUrls {
  one_click_delivery_url?: string;
  one_click_sales_url?: string;
}

export const oneKeyWords = { 0: '一键出库', 1: '一键销售' } as const;

/** The kind of business as the one-key actions send it. */
export function infoOf(kind: OneKeyKind, selection: StockTypeSelection) {
  const { typeName: _, classId: _id, classType: _type, ...sale } = selection;
  if (kind === 1) return sale;
  const { customer_name: dept_name, incomeExpendCustomer: income_expend_customer, ...move } = sale;
  return { ...move, dept_name, income_expend_customer };
}
