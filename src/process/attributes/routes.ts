export const routes = {
  ApplyAttributeIndex: 'ApplyAttributeIndex',
  ApplyAttributeAdd: 'ApplyAttributeAdd',
  ApplyAttributeApproval: 'ApplyAttributeApproval',
  ApplyAttributeDetail: 'ApplyAttributeDetail',
} as const;
