export const routes = {
  customerDetails: 'CustomerDetails',
  customerInfo: 'CustomerInfo',
  customerList: 'CustomerList',
  newCusDetails: 'NewCusDetails',
  relationInfo: 'RelationInfo',
} as const;
