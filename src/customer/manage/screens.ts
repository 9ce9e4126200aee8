export { CustomerManageList } from './CustomerManageList';
export { MarketInfoView } from './MarketInfoView';
export { NewCustomerAdd } from './NewCustomerAdd';
export { NewCustomerDetails } from './NewCustomerDetails';
