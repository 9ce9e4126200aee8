import { commonCalls, ContractForm, promiseFollows } from '../ContractForm';
import { crmPictures, type CrmFields } from '../crmPictures';
import { goodsRows, goodsUnits } from '../goodsRows';
import { ourBodyRows } from '../ourBodies';
import { specialInstructions } from '../plainRows';
import type { ProcessGroup } from './ProcessPicker';
import { processRows, type ProcessFields } from './processRows';
import { incompleteGoods, treatedGoods, treatedRows, type TreatedGoods } from './salesGoods';
import { noSite, placeGap, siteRows, type SiteFields } from '../siteRows';
import { noTaxes, taxRows, type TaxFields } from './taxRows';
import { noThickness, thicknessRows, type Door } from './thicknessRows';

interface DirectSale extends TaxFields, SiteFields, ProcessFields, CrmFields {
  partyA: string;
  ourMainBody: string;
  customerName: string;
  productForms: TreatedGoods[];
  deliveryMethod: string;
  duration: string;
  deposit: string;
  exFactoryPayment: string;
  settlementFunds: string;
  earnestMoney: string;
  consignee: string;
  contactInformation: string;
  email: string;
  specialInstructions: string;
}

const measured = { leaf: '门扇', leafPlate: '面板', backPlate: '背板', framePlate: '门框' };
const doors: Door[] = ['Fhm', 'Vkq', 'Gzm'];
const methods = ['客户自提', '汽运（费用由需方承担）'];
const line: TreatedGoods = { ...treatedGoods, unit: '樘' };

/** A sale to a project that buys for itself. The promise about that project follows. */
export class ProductSaleDirectProject extends ContractForm<DirectSale> {
  protected override calls = commonCalls;
  readonly processes = this.loads<ProcessGroup[]>(() => this.api.get('processInfo'));

  override form = this.contract(
    {
      partyA: '',
      ourMainBody: '',
      customerName: '',
      ...noTaxes,
      ...noSite,
      ...noThickness(measured, doors),
      productForms: [line],
      deliveryMethod: '',
      duration: '',
      deposit: '',
      exFactoryPayment: '',
      settlementFunds: '',
      earnestMoney: '',
      consignee: '',
      contactInformation: '',
      email: '',
      processInclude: '',
      processNotInclude: '',
      specialInstructions: '',
      crmChangeImageList: [],
    },
    (values) => [
      { kind: 'text', title: '合作方', field: 'partyA' },
      ourBodyRows(this)[0],
      { kind: 'text', title: '上账客户名称', field: 'customerName' },
      ...taxRows(values, false),
      ...siteRows(this, { needsFiling: true, gap: placeGap }),
      ...thicknessRows(this, measured, doors),
      ...goodsRows(this, {
        field: 'productForms',
        line,
        units: goodsUnits,
        rows: () => treatedRows(),
        incomplete: incompleteGoods,
      }),
      { kind: 'choice', title: '交货方式', field: 'deliveryMethod', options: methods, required: false },
      { kind: 'text', title: '工期', field: 'duration' },
      { kind: 'text', title: '订金比例', field: 'deposit' },
      { kind: 'text', title: '出厂款比例', field: 'exFactoryPayment' },
      { kind: 'text', title: '结算款比例', field: 'settlementFunds' },
      { kind: 'text', title: '质保金比例', field: 'earnestMoney' },
      { kind: 'text', title: '需方收货人', field: 'consignee' },
      { kind: 'text', title: '需方联系方式', field: 'contactInformation' },
      { kind: 'text', title: '需方联系邮箱', field: 'email', keyboard: 'email-address' },
      ...processRows(this),
      specialInstructions,
      ...crmPictures(),
    ],
  );

  protected override submit = this.sendsContract(this.form, {
    done: promiseFollows,
    next: (contractNo, sent) => this.replace('projectPromise', this.promiseParams(0, contractNo, sent)),
  });
}
