export { AccepPrompt } from './AccepPrompt';
export { Certificate } from './Certificate';
export { Intermediary } from './Intermediary';
export { JoinContract } from './JoinContract';
export { PaymentNoti } from './PaymentNoti';
export { ProjectCooperation } from './ProjectCooperation';
export { StoreAgent } from './StoreAgent';
export { SupplyInstallNoModel } from './SupplyInstallNoModel';
