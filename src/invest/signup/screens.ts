export { InvestSignup } from './InvestSignup';
export { MyInvestSignInfo } from './MyInvestSignInfo';
export { MyInvestSignInfoDetail } from './MyInvestSignInfoDetail';
