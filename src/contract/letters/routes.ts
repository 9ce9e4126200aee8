export const routes = {
  joinContract: 'JoinContract',
  intermediary: 'Intermediary',
  accepPrompt: 'AccepPrompt',
  projectCooperation: 'ProjectCooperation',
  paymentNoti: 'PaymentNoti',
  certificate: 'Certificate',
  supplyInstallNoModel: 'SupplyInstallNoModel',
  storeAgent: 'StoreAgent',
} as const;
