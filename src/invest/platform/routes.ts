export const routes = {
  ContractSystemIndex: 'ContractSystemIndex',
  ContractSystemDetail: 'ContractSystemDetail',
} as const;
