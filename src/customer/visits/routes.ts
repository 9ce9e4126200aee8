export const routes = { visit: 'VisitList', visitDetail: 'VisitDetail' } as const;
