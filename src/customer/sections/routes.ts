/**
 * Maps the route keys of the sections to their screens' names.
 */
export const routes = {
  marketInfo: 'MarketInfo',
  NewMarketInfo: 'NewMarketInfo',
  businessInfo: 'BusinessInfo',
  NewBusinessInfo: 'NewBusinessInfo',
} as const;
