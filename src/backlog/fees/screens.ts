export { JiyaFeeAdd } from './JiyaFeeAdd';
export { JiyaFeeDetail } from './JiyaFeeDetail';
export { JiyaFeeExplain } from './JiyaFeeExplain';
export { JiyaFeeIndex } from './JiyaFeeIndex';
export { JiyaProAdd } from './JiyaProAdd';
export { JiyaScanRecord } from './JiyaScanRecord';
export { JiyaSelCode } from './JiyaSelCode';
