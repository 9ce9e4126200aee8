export const routes = { newsList: 'NewsListIndex', newsDetail: 'NewsDetail' } as const;
