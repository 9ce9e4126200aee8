export const routes = { newsDetail: 'NewsDetail' } as const;
