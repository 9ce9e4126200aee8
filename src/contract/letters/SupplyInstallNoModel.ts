/*
 * Form for a project that another party builds under the company's name. Quantities are asked for
 * three kinds of product, whose rows are generated from one table instead of written out. Once the
 * contract is sent, the user is told that a promise follows and is taken to that form, which gets
 * the new contract's number and the values just sent.
 */
import { storeAttachment } from '@/ui/media/storeAttachment';
import type { MediaItem } from '@/ui/media/mediaItem';
import type { Row } from '@/ui/form/rows';
import { ContractForm, promiseFollows } from '../ContractForm';
import { crmPictures, type CrmFields } from '../crmPictures';
import { ourBodyRows } from '../ourBodies';
import { customerRow } from '../plainRows';
import { noSite, siteRows, type SiteFields } from '../siteRows';

/**
 * The keys are a product's name with "Unit" or "Num" behind it. quantityRows puts the same names
 * together, so a product added to the table needs its two keys here.
 */
const noQuantities = {
  entranceDoorsUnit: '',
  entranceDoorsNum: '',
  publicAreaUnit: '',
  publicAreaNum: '',
  otherUnit: '',
  otherNum: '',
};

type Quantities = typeof noQuantities;

interface Affiliation extends SiteFields, CrmFields, Quantities {
  partyA: string;
  ourMainBody: string;
  customerName: string;
  totalMoney: string;
  attachment: MediaItem[];
}

/**
 * "as const" keeps the names exact, which lets the compiler check the composed fields against
 * Quantities. "told" is for a product whose messages spell it differently from its title.
 */
const products = [
  { name: 'entranceDoors', title: '入户门' },
  { name: 'publicArea', title: '公区门' },
  { name: 'other', title: '其它产品', told: '其他产品' },
] as const;

/**
 * Built once when the module loads, as these rows depend on no value of the form. Each product
 * gives three: its title, the unit and the amount. For "other" the fields are otherUnit and
 * otherNum, and the messages say "其他产品" under a title of "其它产品".
 */
const quantityRows = products.flatMap(({ name, title, ...product }): Row<Quantities>[] => {
  const told = 'told' in product ? product.told : title;
  return [
    { kind: 'show', title: '产品类别', text: title },
    {
      kind: 'choice',
      title: '计量单位',
      field: `${name}Unit`,
      options: ['樘', '㎡'],
      chips: true,
      missing: `请选择${told}-计量单位`,
    },
    {
      kind: 'number',
      title: '计量合同量',
      field: `${name}Num`,
      decimals: 2,
      hint: '输入计量合同量',
      missing: `请输入${told}-合同量`,
    },
  ];
});

/** A project that somebody else builds under our name. The promise about it follows. */
export class SupplyInstallNoModel extends ContractForm<Affiliation> {
  protected override calls = {
    detail: 'getSupplyAffiliationDetail',
    add: 'addSupplyAffiliation',
    update: 'updateSupplyAffiliation',
  };

  override form = this.contract(
    {
      partyA: '',
      ourMainBody: '',
      customerName: '',
      ...noSite,
      crmChangeImageList: [],
      ...noQuantities,
      totalMoney: '',
      attachment: [],
    },
    () => [
      { kind: 'text', title: '发包方', field: 'partyA' },
      ourBodyRows(this)[0],
      customerRow,
      ...siteRows(this, { isNeeded: true }),
      ...crmPictures(),
      ...quantityRows,
      { kind: 'number', title: '总计金额(元)', field: 'totalMoney', decimals: 2, hint: '请输入总计金额' },
      {
        kind: 'files',
        title: '挂靠工程合同',
        field: 'attachment',
        max: 5,
        // The address for uploads is read from params when a file is stored, not when the form is
        // built.
        store: (file, position) => storeAttachment(this.params.urls.uploadUrl, file, position),
        picker: { fileType: 'all', hideAddText: true },
      },
    ],
  );

  /**
   * done is the message after sending, and next opens the promise in place of this form.
   */
  protected override submit = this.sendsContract(this.form, {
    done: promiseFollows,
    next: (contractNo, sent) => this.replace('projectPromise', this.promiseParams(2, contractNo, sent)),
  });
}
