export { BusinessInfo, NewBusinessInfo } from './BusinessForm';
export { MarketInfo, NewMarketInfo } from './StoreForm';
