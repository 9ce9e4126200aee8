export { CustomerDetails } from './CustomerDetails';
export { CustomerInfo } from './CustomerInfo';
export { CustomerList } from './CustomerList';
export { NewCusDetails } from './NewCusDetails';
export { RelationInfo } from './RelationInfo';
