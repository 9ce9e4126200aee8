export const routes = {
  applyMoneyList: 'ApplyMoneyList',
  doApplyMoney: 'DoApplyMoney',
  ChanZhiList: 'ChanZhiList',
  moneymanager: 'MoneyManager',
  visaManage: 'VisaManage',
  addVisa: 'AddVisa',
  reimbursement: 'Reimbursement',
  paymentManagement: 'PaymentManagement',
  PaymentManageDetail: 'PaymentManageDetail',
} as const;
