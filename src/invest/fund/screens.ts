export { InvestBrundApply } from './InvestBrundApply';
export { InvestBrundApplyDetail } from './InvestBrundApplyDetail';
export { InvestBrundApplyList } from './InvestBrundApplyList';
