/** What the confirmation does with an order. */
export interface ConfirmMode {
  title: string;
  /** Takes the order. */
  endpoint: string;
  /** What its button says. */
  button: string;
  /** Told after success. */
  done: string;
  /** What a refusal of the service refers to. */
  action: string;
  /** The part of the order's head that the request for its options leaves out. */
  without?: 'oea01' | 'customer_phone';
  /** The order waits on the server for this confirmation. */
  isPending?: true;
  /** It changes an order: nothing is chosen that the order did not hold, and its detail pages hear of it. */
  isChange?: true;
  isCheck?: true;
  /** The lines of an older order become lines of their own. */
  isAgain?: true;
  /** Asks for the order's project anew before anything else. */
  asksProject?: true;
}

const newOrder: ConfirmMode = {
  title: '确认订单',
  endpoint: 'order_createOrder',
  button: '提交订单',
  done: '下单成功',
  action: '下单',
};
const again: ConfirmMode = { ...newOrder, isAgain: true };

const modes: Record<string, ConfirmMode> = {
  qr: { ...newOrder, endpoint: 'order_confirmOrder', without: 'customer_phone', isPending: true },
  addAgain: { ...again, asksProject: true },
  edit: {
    title: '确认修改订单',
    endpoint: 'order_modifyOrder',
    button: '确定',
    done: '编辑订单成功',
    action: '下单',
    without: 'oea01',
    isChange: true,
    asksProject: true,
  },
  check: {
    title: '审核修改订单',
    endpoint: 'order_waitconfirmordercheck',
    button: '确定',
    done: '审核订单成功',
    action: '审核操作',
    without: 'oea01',
    isChange: true,
    isCheck: true,
  },
};

export const modeOf = (code?: string | null) => (code ? (modes[code] ?? again) : newOrder);
