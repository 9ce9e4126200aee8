export { VisitDetail } from './VisitDetail';
export { VisitList } from './VisitList';
