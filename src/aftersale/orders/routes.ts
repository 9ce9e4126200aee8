export const routes = { SelectOrderList: 'SelectOrderList' } as const;
