import { ContractForm } from '../ContractForm';
import { ourBodyRows } from '../ourBodies';
import { customerRow } from '../plainRows';
import { addressRows, closingRows, noLetter, type LetterFields } from './letterRows';

interface Cooperation extends LetterFields {
  customerName: string;
}

const calls = {
  project: { detail: 'getProject', add: 'addProject', update: 'updateProject' },
  lock: { detail: 'getLock', add: 'addLock', update: 'updateLock' },
};

/** Asks others on a building site to work with us: about the doors ("project"), or about their locks alone. */
export class ProjectCooperation extends ContractForm<Cooperation> {
  protected override calls = this.params.type === 'project' ? calls.project : calls.lock;

  override form = this.contract({ ...noLetter, customerName: '' }, () => [
    ...addressRows(this),
    ourBodyRows(this, 'ourMainBody', { missing: '请选择主体' })[0],
    customerRow,
    ...closingRows(),
  ]);

  protected override submit = this.sendsContract(this.form);
}
