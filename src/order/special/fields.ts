/** The fields of an order line, as the detail shows them and the form asks for them. */

export const orderFields = [
  { title: '订单号-项次', name: 'orderNumber' },
  { title: '客户', name: 'customer' },
] as const;

/** They come with the order. */
export const givenFields = [
  { title: '制造部', name: 'orderProductDept' },
  { title: '片区', name: 'area' },
  { title: '订货部门', name: 'orderDeptName' },
  { title: '项目信息', name: 'projectInfo' },
] as const;

export const quantityFields = [
  { title: '申请开工数量', name: 'applyNumber', least: 1 },
  { title: '在产订单量', name: 'nowProductNumber', least: 0 },
  { title: '库房结存量', name: 'balanceNumber', least: 0 },
] as const;
