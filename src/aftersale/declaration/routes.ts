export const routes = { AfterSaleAdd: 'AfterSaleAdd' } as const;
