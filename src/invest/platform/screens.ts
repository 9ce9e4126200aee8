export { ContractSystemDetail } from './ContractSystemDetail';
export { ContractSystemIndex } from './ContractSystemIndex';
