import {
  commonCalls,
  companiesAs,
  ContractForm,
  crmPictures,
  goodsRows,
  goodsUnits,
  idCardRows,
  ourBodyRows,
  projectRows,
  type CrmFields,
  type Goods,
  type IdCardFields,
  type ProjectFields,
} from '@/contract/parts';

interface WorkLine extends Goods {
  specifications: string;
}

interface Work extends ProjectFields, IdCardFields, CrmFields {
  projectAddress: string;
  partyA: string;
  customerIdnum: string;
  partyB: string;
  signAddress: string;
  formList: WorkLine[];
}

const line: WorkLine = { productType: '', specifications: '', unit: '', quantity: '', unitPrice: '' };

/** A form of all the blocks that contracts share. */
export class WorkContract extends ContractForm<Work> {
  protected override calls = commonCalls;
  override bodySource = companiesAs('partyB');

  override form = this.contract(
    {
      projectSource: '',
      projectNo: '',
      projectName: '',
      projectAddress: '',
      partyA: '',
      customerIdnum: '',
      partyB: '',
      signAddress: '',
      formList: [{ ...line, unit: '樘' }],
      crmChangeImageList: [],
    },
    ({ projectName, projectAddress }) => [
      ...projectRows(this),
      { kind: 'show', title: '工程名称', text: projectName },
      { kind: 'show', title: '工程地址', text: projectAddress },
      { kind: 'text', title: '定作方', field: 'partyA' },
      ...idCardRows(this, 'customerIdnum'),
      ...ourBodyRows(this, 'partyB', { title: '承揽方' }),
      ...goodsRows(this, {
        field: 'formList',
        line,
        units: goodsUnits,
        rows: () => [{ kind: 'text', title: '规格', field: 'specifications' }],
      }),
      ...crmPictures(),
    ],
  );

  protected override submit = this.sendsContract(this.form);
}
