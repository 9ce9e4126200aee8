/*
 * Asks for a contract by which one of our companies works on a project for a customer, and sends
 * the form's values as they are. The project rows and the name row share projectNo and
 * projectName: a number fills the name, and the name can be typed where the number brings none.
 */
import { commonCalls, ContractForm } from '../ContractForm';
import { companiesAs, ourBodyRows } from '../ourBodies';
import { customerRow } from '../plainRows';
import { noProject, projectRows, type ProjectFields } from '../projectRows';
import { projectNameRow } from './partyRows';

interface Hire extends ProjectFields {
  /**
   * No row asks for it. It is filled by the choice of a project, which sets those fields that the
   * form holds.
   */
  projectAddress: string;
  partyA: string;
  partyB: string;
  customerName: string;
  signAddress: string;
  servicePrice: string;
}

/** A customer has one of our companies do work for a project. */
export class HireContract extends ContractForm<Hire> {
  protected override calls = commonCalls;
  override bodySource = companiesAs('partyB');

  override form = this.contract(
    {
      ...noProject,
      projectAddress: '',
      partyA: '',
      partyB: '',
      customerName: '',
      signAddress: '',
      servicePrice: '',
    },
    () => {
      // Taken apart so that the customer can stand between the company and the signing place.
      const [contractor, place] = ourBodyRows(this, 'partyB', {
        title: '承揽方 (乙方) ',
        missing: '请输入承揽方 (乙方)',
      });
      return [
        ...projectRows(this),
        { kind: 'text', title: '定作方 (甲方)', field: 'partyA', missing: '请选择定作方 (甲方)' },
        contractor,
        customerRow,
        place,
        projectNameRow(this),
        // Some write it out, such as "十万元".
        { kind: 'text', title: '服务价款', field: 'servicePrice' },
      ];
    },
  );

  protected override submit = this.sendsContract(this.form);
}
