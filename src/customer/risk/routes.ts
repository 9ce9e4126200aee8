export const routes = {
  risk: 'RiskSearch',
  riskDetail: 'RiskDetail',
  riskPreView: 'RiskPreview',
} as const;
