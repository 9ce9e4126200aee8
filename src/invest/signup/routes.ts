export const routes = {
  InvestSignup: 'InvestSignup',
  MyInvestSignInfo: 'MyInvestSignInfo',
  MyInvestSignInfoDetail: 'MyInvestSignInfoDetail',
} as const;
