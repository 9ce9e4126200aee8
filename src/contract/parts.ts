export { commonCalls, ContractForm } from './ContractForm';
export { crmPictures, type CrmFields } from './crmPictures';
export { filingRows, noFiling, type FilingFields } from './filings';
export { goodsRows, goodsUnits, type Goods } from './goodsRows';
export { idCardRows, type IdCardFields } from './idCardRows';
export { copyRow } from './letters/letterRows';
export { companiesAs, ourBodyRows } from './ourBodies';
export { projectRows, type ProjectFields } from './projectRows';
export type { ContractMode, ContractParams } from './records';
