export interface PaymentProgressStep {
  /** The state of a request that it stands for. */
  state: number | string;
  state_name?: string;
  /** 1 = the request has come so far. */
  is_finish?: number | string;
}

/** A payment request on its way from the application to the money. */
export interface PaymentRequestRecord {
  id: number | string;
  /** 0 = just made. */
  state: number | string;
  state_name?: string;
  request_name?: string;
  price?: number | string;
  request_date?: string;
  request_user?: string;
  remark?: string;
  data_num?: string;
  data_give_date?: string;
  checked_price?: number | string;
  check_date?: string;
  submit_date?: string;
  return_date?: string;
  /** The signed document. */
  sign_url?: string;
  progress?: PaymentProgressStep[] | null;
}

const inStates =
  (...states: number[]) =>
  ({ state }: PaymentRequestRecord) =>
    states.includes(Number(state));

export const isNew = inStates(0);
/** All steps are behind it. */
export const isThrough = ({ progress }: PaymentRequestRecord) => Number(progress?.at(-1)?.is_finish) === 1;

/** What can be done with a request: its name, its endpoint, and when it is its turn. */
export const requestActions = {
  sign: { title: '签字审定', endpoint: 'request_sign_url', mayRun: inStates(1, 2) },
  notice: { title: '通知开票', endpoint: 'request_approval_url', mayRun: inStates(4, 5) },
};
export type RequestAction = keyof typeof requestActions;
