export { BatchCaseDetailPage } from './BatchCaseDetailPage';
export { SporadicCaseDetailPage } from './SporadicCaseDetailPage';
