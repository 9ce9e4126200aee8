import { ContractForm, promiseFollows } from '../ContractForm';
import { crmPictures, type CrmFields } from '../crmPictures';
import { filingRows, noFiling, type FilingFields } from '../filings';
import { goodsRows, goodsUnits } from '../goodsRows';
import { idCardRows, type IdCardFields } from '../idCardRows';
import { transportModes } from '../options';
import { ourBodyRows } from '../ourBodies';
import { asNew } from '../storedRecord';
import { deliveryPlaces, deliveryRows, noLists, type DeliveryFields } from './deliveryRows';
import { specialInstructions } from '../plainRows';
import { noRates, rateRows, type RateFields } from './rateRows';
import { sizedGoods, sizedRows, type SizedGoods } from './salesGoods';
import { taxedPriceRow, type TaxedFields } from './taxRows';
import { noThickness, thicknessRows } from './thicknessRows';

interface Agency extends IdCardFields, TaxedFields, FilingFields, DeliveryFields, RateFields, CrmFields {
  customerName: string;
  customerIdnum: string;
  ourMainBody: string;
  otherName: string;
  otherContractName: string;
  otherContractNo: string;
  projectName: string;
  projectProvince: string;
  projectCity: string;
  projectArea: string;
  agentSalesForms: SizedGoods[];
  transportMode: string;
  specialInstructions: string;
}

const measured = { '': '门扇' };

/** An agreement to sell for a private customer to a third party, with or without a project. A promise follows. */
export class AgentSales extends ContractForm<Agency> {
  protected override calls = { detail: 'getAgentDetail', add: 'addAgent', update: 'updateAgent' };
  private readonly hasProject = this.params.type !== 'noProject';
  readonly places = this.dictionary('DELIVERY_LOCATION', deliveryPlaces, noLists);
  readonly modes = this.dictionary('TRANSPORT_MODE', transportModes, noLists);

  override form = this.contract(
    {
      customerName: '',
      customerIdnum: '',
      isIncludeTaxes: '',
      ourMainBody: '',
      otherName: '',
      otherContractName: '',
      otherContractNo: '',
      projectName: '',
      ...noFiling,
      projectProvince: '',
      projectCity: '',
      projectArea: '',
      ...noThickness(measured),
      agentSalesForms: [{ ...sizedGoods, unit: '樘' }],
      deliveryLocation: '',
      transportMode: '',
      freightPayer: '',
      ...noRates,
      specialInstructions: '',
      crmChangeImageList: [],
    },
    (values) => [
      { kind: 'text', title: '客户姓名', field: 'customerName' },
      ...idCardRows(this, 'customerIdnum'),
      taxedPriceRow(values),
      ourBodyRows(this)[0],
      { kind: 'text', title: '第三方名称', field: 'otherName' },
      { kind: 'text', title: '第三方合同名称', field: 'otherContractName' },
      { kind: 'text', title: '第三方合同编号', field: 'otherContractNo' },
      ...(this.hasProject
        ? [{ kind: 'text', title: '工程名称', field: 'projectName' } as const, ...filingRows(this)]
        : []),
      {
        kind: 'region',
        title: '工程地址',
        field: ['projectProvince', 'projectCity', 'projectArea'],
        hint: '请选择省市区',
        required: false,
      },
      ...thicknessRows(this, measured),
      ...goodsRows(this, {
        field: 'agentSalesForms',
        line: sizedGoods,
        units: goodsUnits,
        rows: () => sizedRows('规格（mm）'),
        words: { unitPrice: { title: '单价（元）' }, amount: '金额（元）' },
      }),
      ...deliveryRows(this, 'transportMode'),
      ...rateRows(values),
      specialInstructions,
      ...(this.hasProject ? crmPictures() : []),
    ],
  );

  protected override submit = this.sendsContract(this.form, {
    body: ({ projectName, crmChangeImageList, ...agency }) =>
      asNew(this.hasProject ? { ...agency, projectName, crmChangeImageList } : agency),
    done: promiseFollows,
    next: (contractNo, sent) => {
      const { customerName, otherName } = this.form.values;
      const known = { ...sent, customerContactName: customerName, partyA: otherName };
      this.replace('projectPromise', this.promiseParams(1, contractNo, known));
    },
  });
}
