export { RiskDetail } from './RiskDetail';
export { RiskPreview } from './RiskPreview';
export { RiskSearch } from './RiskSearch';
