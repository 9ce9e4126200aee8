/*
 * Asks for an agreement on the risks of a project between one of our companies, a partner and a
 * private person, and sends it. The kind of performance bond decides under which name its amount
 * is asked for, though both kinds share one field. On sending, the third party is entered as the
 * customer.
 */
import { commonCalls, ContractForm } from '../ContractForm';
import { companiesAs, ourBodyRows } from '../ourBodies';
import { noProject, projectRows, type ProjectFields } from '../projectRows';
import { noParties, projectNameRow, thirdPartyRows, type Parties } from './partyRows';

interface Liability extends ProjectFields, Parties {
  engineeringContractor: string;
  otherContractName: string;
  otherContractNo: string;
  /**
   * Holds the label of the chosen kind itself, so a stored value has to equal one of the two
   * constants below to be recognised.
   */
  performanceBondType: string;
  performanceBondMoney: string;
  earnestMoney: string;
  marketDevelopment: string;
}

/**
 * Serves as option, stored value and title of the amount at once. Rewording it would leave stored
 * contracts of this kind under the title of the deposit, which also stands while nothing is
 * chosen.
 */
const guarantee = '开立保函金额';
const deposit = '履约保证金金额';

/** A partner and a private person answer to one of our companies for the risks of a project. */
export class RiskLiabilityCollective extends ContractForm<Liability> {
  protected override calls = commonCalls;
  override bodySource = companiesAs('partyA');

  override form = this.contract(
    {
      ...noProject,
      ...noParties,
      engineeringContractor: '',
      otherContractName: '',
      otherContractNo: '',
      performanceBondType: '',
      performanceBondMoney: '',
      earnestMoney: '',
      marketDevelopment: '',
    },
    ({ performanceBondType }) => [
      ...projectRows(this),
      ...ourBodyRows(this, 'partyA', { title: '甲方' }),
      { kind: 'text', title: '乙方', field: 'partyB' },
      ...thirdPartyRows,
      projectNameRow(this),
      { kind: 'text', title: '工程发包人', field: 'engineeringContractor' },
      { kind: 'text', title: '工程发包合同名称', field: 'otherContractName' },
      { kind: 'text', title: '工程合同编号', field: 'otherContractNo' },
      {
        kind: 'choice',
        title: '履约保证金类型',
        field: 'performanceBondType',
        options: [guarantee, deposit],
        chips: true,
      },
      // All amounts are texts, such as "5万".
      {
        kind: 'text',
        title: performanceBondType === guarantee ? guarantee : deposit,
        field: 'performanceBondMoney',
      },
      { kind: 'text', title: '需缴纳保证金', field: 'earnestMoney' },
      { kind: 'text', title: '市场开发费', field: 'marketDevelopment' },
    ],
  );

  protected override submit = this.sendsContract(this.form, {
    // No row asks for a customer. The name typed as 丙方 is sent a second time as customerName.
    body: (liability) => ({ ...liability, customerName: liability.partyC }),
  });
}
