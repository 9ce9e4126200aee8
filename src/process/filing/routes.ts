export const routes = {
  NonCentralizedIndex: 'NonCentralizedIndex',
  NonCentralizedAdd: 'NonCentralizedAdd',
  NonCentralizedApproval: 'NonCentralizedApproval',
  NonCentralizedDetail: 'NonCentralizedDetail',
} as const;
