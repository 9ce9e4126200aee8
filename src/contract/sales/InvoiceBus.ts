import { ContractForm } from '../ContractForm';
import { crmPictures, type CrmFields } from '../crmPictures';
import { goodsRows, goodsUnits } from '../goodsRows';
import { ourBodyRows } from '../ourBodies';
import { optionalText, specialInstructions } from '../plainRows';
import { bankRows, noBank, type BankFields } from './bankRows';
import { entryOf } from './deliveryRows';
import { incompleteGoods, sizedGoods, sizedRows, type SizedGoods } from './salesGoods';
import { noSite, placeGap, siteRows, type SiteFields } from '../siteRows';
import { noSupporting, supportingRows, withSupporting, type SupportingFields } from './supportingProducts';
import { noTaxes, taxRows, type TaxFields } from './taxRows';
import { thicknessNotice } from './thicknessRows';

interface InvoicedGoods extends SizedGoods {
  /** The service wants it in the first line. */
  showProductNameView?: boolean;
}

interface Invoice extends TaxFields, SiteFields, BankFields, SupportingFields, CrmFields {
  partyA: string;
  ourMainBody: string;
  customerName: string;
  formRemarkMshd: string;
  formRemarkMbhd: string;
  formRemarkMkhd: string;
  businessAddressOfPartyA: string;
  contractInvoiceForms: InvoicedGoods[];
  deliveryMethod: string;
  specialInstructions: string;
}

/** A contract about goods that we invoice for a partner. */
export class InvoiceBus extends ContractForm<Invoice> {
  protected override calls = { detail: 'getInvoiceDetail', add: 'addIvoice', update: 'updateInvoice' };
  private readonly methods = this.dictionary('DELIVERY_METHOD', ['需方自提', '汽运（费用由需方承担）']);

  override form = this.contract(
    {
      partyA: '',
      ourMainBody: '',
      customerName: '',
      ...noTaxes,
      ...noSite,
      formRemarkMshd: '',
      formRemarkMbhd: '',
      formRemarkMkhd: '',
      ...noBank,
      businessAddressOfPartyA: '',
      ...noSupporting,
      contractInvoiceForms: [{ ...sizedGoods, unit: '樘', showProductNameView: false }],
      deliveryMethod: '',
      specialInstructions: '',
      crmChangeImageList: [],
    },
    (values) => [
      { kind: 'text', title: '合作方', field: 'partyA' },
      ourBodyRows(this)[0],
      { kind: 'text', title: '上账客户名称', field: 'customerName' },
      ...taxRows(values),
      ...siteRows(this, { gap: placeGap }),
      thicknessNotice(this),
      optionalText('门扇厚度备注', 'formRemarkMshd'),
      optionalText('面板厚度备注', 'formRemarkMbhd'),
      optionalText('门框厚度备注', 'formRemarkMkhd'),
      ...bankRows,
      optionalText('营业地址', 'businessAddressOfPartyA'),
      ...supportingRows(this),
      ...goodsRows(this, {
        field: 'contractInvoiceForms',
        line: sizedGoods,
        units: goodsUnits,
        rows: () => sizedRows(),
        incomplete: incompleteGoods,
      }),
      { ...entryOf(this.methods, values.deliveryMethod), title: '交货方式', field: 'deliveryMethod' },
      specialInstructions,
      ...crmPictures(),
    ],
  );

  protected override restored = withSupporting;
  protected override submit = this.sendsContract(this.form);
}
