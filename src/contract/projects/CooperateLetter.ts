import { commonCalls, ContractForm } from '../ContractForm';
import { companiesAs, ourBodyRows } from '../ourBodies';
import { noProject, projectRows, type ProjectFields } from '../projectRows';
import { projectNameRow } from './partyRows';

interface Cooperation extends ProjectFields {
  partyA: string;
  signAddress: string;
  partyB: string;
}

/** One of our companies and a partner agree on a project. */
export class CooperateLetter extends ContractForm<Cooperation> {
  protected override calls = commonCalls;
  override bodySource = companiesAs('partyA');

  override form = this.contract({ ...noProject, partyA: '', signAddress: '', partyB: '' }, () => [
    ...projectRows(this),
    ...ourBodyRows(this, 'partyA', { title: '甲方' }),
    { kind: 'text', title: '乙方', field: 'partyB' },
    // A number may stand for a project without a name.
    { ...projectNameRow(this), filled: true },
  ]);

  protected override submit = this.sendsContract(this.form, {
    body: (letter) => ({ ...letter, customerName: letter.partyB }),
  });
}
