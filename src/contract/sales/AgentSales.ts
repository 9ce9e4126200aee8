import { ContractForm, promiseFollows } from '../ContractForm';
import { crmPictures, type CrmFields } from '../crmPictures';
import { filingRows } from '../filings';
import { goodsRows, goodsUnits } from '../goodsRows';
import { transportModes } from '../options';
import { asNew } from '../storedRecord';
import { deliveryPlaces, deliveryRows, noLists, type DeliveryFields } from './deliveryRows';
import { specialInstructions } from '../plainRows';
import { noRates, rateRows, type RateFields } from './rateRows';
import { noResale, resaleRows, type ResaleFields } from './resaleRows';
import { sizedGoods, sizedRows, type SizedGoods } from './salesGoods';
import { noThickness, thicknessRows } from './thicknessRows';

interface Agency extends ResaleFields, DeliveryFields, RateFields, CrmFields {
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
      ...noResale,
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
      ...resaleRows(this, '第三方合同'),
      ...(this.hasProject
        ? [{ kind: 'text', title: '工程名称', field: 'projectName' } as const, ...filingRows(this)]
        : []),
      {
        kind: 'region',
        title: '工程地址',
        field: ['projectProvince', 'projectCity', 'projectArea'],
        hint: '选择省市区',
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
