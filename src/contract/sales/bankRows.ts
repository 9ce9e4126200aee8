import type { Row } from '@/ui/form/rows';
import { optionalText } from '../plainRows';

export const noBank = { openingBankOfPartyA: '', accountNameOfPartyA: '', accountNumberOfPartyA: '' };

export type BankFields = typeof noBank;

/** Where the partner has his account. */
export const bankRows: Row<BankFields>[] = [
  optionalText('开户银行', 'openingBankOfPartyA'),
  optionalText('开户名称', 'accountNameOfPartyA'),
  optionalText('银行账号', 'accountNumberOfPartyA', 'numeric'),
];
