import type { Row } from '@/ui/form/rows';
import type { ContractForm } from '../ContractForm';
import { noFiling } from '../filings';
import { idCardRows, type IdCardFields } from '../idCardRows';
import { ourBodyRows } from '../ourBodies';
import { taxedPriceRow, type TaxedFields } from './taxRows';

/** What a form starts with whose private customer sells to a third party. */
export const noResale = {
  customerName: '',
  customerIdnum: '',
  isIncludeTaxes: '',
  ourMainBody: '',
  otherName: '',
  otherContractName: '',
  otherContractNo: '',
  projectName: '',
  ...noFiling,
};

export type ResaleFields = Omit<typeof noResale, keyof TaxedFields> & TaxedFields & IdCardFields;

/** The customer, and the third party with its contract. */
export const resaleRows = (host: ContractForm<any>, contract: string): Row<ResaleFields>[] => [
  { kind: 'text', title: '客户姓名', field: 'customerName' },
  ...idCardRows(host, 'customerIdnum'),
  taxedPriceRow(host.form.values),
  ourBodyRows(host)[0],
  { kind: 'text', title: '第三方名称', field: 'otherName' },
  { kind: 'text', title: `${contract}名称`, field: 'otherContractName' },
  { kind: 'text', title: `${contract}编号`, field: 'otherContractNo' },
];
