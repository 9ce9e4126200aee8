import { accessoryRow } from '../accessoryRow';
import { ContractForm } from '../ContractForm';
import { crmPictures, type CrmFields } from '../crmPictures';
import { goodsRows, goodsUnits } from '../goodsRows';
import { idCardRows, type IdCardFields } from '../idCardRows';
import { ourBodyRows } from '../ourBodies';
import { transportModes } from '../options';
import { deliveryPlaces, deliveryRows, noLists, projectPlace, type DeliveryFields } from './deliveryRows';
import { optionalText, specialInstructions } from '../plainRows';
import { incompleteGoods, treatedGoods, treatedRows, type TreatedGoods } from './salesGoods';
import { noSite, placeGap, siteRows, type SiteFields } from '../siteRows';
import { noSupporting, supportingRows, withSupporting, type SupportingFields } from './supportingProducts';
import { noPersonTaxes, personTaxRows, taxRows, type PersonTaxFields, type TaxFields } from './taxRows';
import { noThickness, thicknessRows } from './thicknessRows';

interface Sale
  extends IdCardFields, TaxFields, PersonTaxFields, SiteFields, DeliveryFields, SupportingFields, CrmFields {
  partyB: string;
  idcardPartyB: string;
  ourMainBody: string;
  customerName?: string;
  transport: string;
  depositProportion?: string;
  contactAddressPartyB: string;
  contactPhonePartyB: string;
  contactUserPartyB: string;
  includingAccessories: string;
  notIncludingAccessories: string;
  contractSalesForms: TreatedGoods[];
  specialInstructions: string;
}

const measured = { mshd: '门扇', mbhd: '面板', bbhd: '背板', mkhd: '门框' };

/** A contract to sell doors, to a company or to a private person. */
export class ProductSale extends ContractForm<Sale> {
  protected override calls = { detail: 'getSalesDetail', add: 'addProduct', update: 'updateSales' };
  private readonly isPerson = this.params.type === 'person';
  readonly places = this.dictionary('DELIVERY_LOCATION', deliveryPlaces, noLists);
  readonly modes = this.dictionary('TRANSPORT_MODE', transportModes, noLists);

  override form = this.contract(
    {
      partyB: '',
      idcardPartyB: '',
      ourMainBody: '',
      customerName: '',
      ...noPersonTaxes,
      ...noSite,
      ...noThickness(measured),
      ...noSupporting,
      contractSalesForms: [{ ...treatedGoods, unit: '樘' }],
      deliveryLocation: '',
      transport: '',
      freightPayer: '',
      depositProportion: '',
      contactAddressPartyB: '',
      contactPhonePartyB: '',
      contactUserPartyB: '',
      includingAccessories: '',
      notIncludingAccessories: '',
      specialInstructions: '',
      crmChangeImageList: [],
    },
    (values) => [
      { kind: 'text', title: '合作方', field: 'partyB' },
      ...(this.isPerson
        ? idCardRows(this, 'idcardPartyB', {
            title: '合作方身份证号',
            missing: '身份证号有误,请输入正确的合作方身份证号',
          })
        : []),
      ourBodyRows(this)[0],
      { kind: 'text', title: '上账客户名称', field: 'customerName', shown: !this.isPerson },
      ...(this.isPerson ? personTaxRows(values) : taxRows(values)),
      ...siteRows(this, { isNeeded: values.deliveryLocation === projectPlace, gap: placeGap }),
      ...thicknessRows(this, measured),
      ...(this.isPerson ? [] : supportingRows(this)),
      ...goodsRows(this, {
        field: 'contractSalesForms',
        line: treatedGoods,
        units: goodsUnits,
        rows: () => treatedRows(),
        incomplete: incompleteGoods,
      }),
      ...deliveryRows(this, 'transport'),
      { kind: 'text', title: '定金比例', field: 'depositProportion', shown: !this.isPerson },
      optionalText('合作方联系地址', 'contactAddressPartyB'),
      optionalText('合作方联系电话', 'contactPhonePartyB', 'phone-pad'),
      optionalText('合作方联系人', 'contactUserPartyB'),
      accessoryRow(this, 'includingAccessories', '合同单价包含配件'),
      optionalText('不包含配件', 'notIncludingAccessories'),
      specialInstructions,
      ...crmPictures(),
    ],
  );

  protected override restored = withSupporting;

  protected override submit = this.sendsContract(this.form, {
    body: ({ accProducts, ...sale }) =>
      // A private person is his own customer.
      this.isPerson ? { ...sale, customerName: sale.partyB } : { ...sale, accProducts },
  });
}
