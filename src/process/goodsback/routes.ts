export const routes = {
  TakeBackGoodsIndex: 'TakeBackGoodsIndex',
  TakeBackGoodsAddWorkflow: 'TakeBackGoodsAddWorkflow',
  TakeBackGoodsInput: 'TakeBackGoodsInput',
  TakeBackGoodsImport: 'TakeBackGoodsImport',
  TakeBackGoodsApprvol: 'TakeBackGoodsApprvol',
  TakeBackGoodsDetail: 'TakeBackGoodsDetail',
} as const;
