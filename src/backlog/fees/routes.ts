export const routes = {
  JiyaFeeIndex: 'JiyaFeeIndex',
  JiyaFeeAdd: 'JiyaFeeAdd',
  JiyaFeeDetail: 'JiyaFeeDetail',
  JiyaFeeExplain: 'JiyaFeeExplain',
  JiyaProAdd: 'JiyaProAdd',
  JiyaScanRecord: 'JiyaScanRecord',
  jiyaSelCode: 'JiyaSelCode',
} as const;
