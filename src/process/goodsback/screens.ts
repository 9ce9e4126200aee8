export { TakeBackGoodsAddWorkflow } from './TakeBackGoodsAddWorkflow';
export { TakeBackGoodsApprvol } from './TakeBackGoodsApprvol';
export { TakeBackGoodsDetail } from './TakeBackGoodsDetail';
export { TakeBackGoodsImport } from './TakeBackGoodsImport';
export { TakeBackGoodsIndex } from './TakeBackGoodsIndex';
export { TakeBackGoodsInput } from './TakeBackGoodsInput';
