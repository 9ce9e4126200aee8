export const routes = {
  CustomerManageList: 'CustomerManageList',
  marketInfoView: 'MarketInfoView',
  newCustomerAdd: 'NewCustomerAdd',
  newCustomerDetails: 'NewCustomerDetails',
} as const;
