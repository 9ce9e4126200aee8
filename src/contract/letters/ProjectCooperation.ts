import { ContractForm } from '../ContractForm';
import { filingRows, noFiling, type FilingFields } from '../filings';
import { ourBodyRows } from '../ourBodies';
import { customerRow, specialInstructions } from '../plainRows';
import { contactRows, copyRow, type ContactFields } from './letterRows';

interface Cooperation extends FilingFields, ContactFields {
  sender: string;
  ccArr: string[];
  projectName: string;
  ourMainBody: string;
  customerName: string;
  dateOfIssue: string;
  specialInstructions: string;
}

const calls = {
  project: { detail: 'getProject', add: 'addProject', update: 'updateProject' },
  lock: { detail: 'getLock', add: 'addLock', update: 'updateLock' },
};

/** Asks others on a building site to work with us: about the doors ("project"), or about their locks alone. */
export class ProjectCooperation extends ContractForm<Cooperation> {
  protected override calls = this.params.type === 'project' ? calls.project : calls.lock;

  override form = this.contract(
    {
      sender: '',
      ccArr: [''],
      projectName: '',
      ...noFiling,
      ourMainBody: '',
      customerName: '',
      dateOfIssue: '',
      ourContactUser: '',
      ourContactPhone: '',
      specialInstructions: '',
    },
    (values) => [
      { kind: 'text', title: '主送单位', field: 'sender' },
      copyRow(values),
      { kind: 'text', title: '项目名称', field: 'projectName' },
      ...filingRows(this),
      ourBodyRows(this, 'ourMainBody', { missing: '请选择主体' })[0],
      customerRow,
      { kind: 'date', title: '发函日期', field: 'dateOfIssue' },
      ...contactRows,
      specialInstructions,
    ],
  );

  protected override submit = this.sendsContract(this.form);
}
