export { NonCentralizedAdd } from './NonCentralizedAdd';
export { NonCentralizedApproval } from './NonCentralizedApproval';
export { NonCentralizedDetail } from './NonCentralizedDetail';
export { NonCentralizedIndex } from './NonCentralizedIndex';
