export const routes = {
  InvestIndex: 'InvestIndex',
  InvestProduct: 'InvestProduct',
  InvestWebViewIntro: 'InvestWebViewIntro',
} as const;
