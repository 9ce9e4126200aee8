import type { MediaItem } from '@/ui/media/mediaItem';
import { orderInQuery } from '../calls';
import type { BusinessSection, Id, NamedOption } from '../records';
import { newer, older, type FileSectionParams, type ManagedSectionParams } from './generations';
import { storedLicence, storeLicence } from './licence';
import { idsOf, joined, split, type Ticked } from './lists';
import { chips, count, opens, SectionForm } from './SectionForm';

interface BusinessReply {
  business_nature?: NamedOption[];
  car_model?: NamedOption[];
  selling_products?: NamedOption[];
  selling_brands?: NamedOption[];
  business_premises?: NamedOption[];
  management_type?: NamedOption[];
  info?: BusinessSection;
}

interface Business {
  businessName: string;
  businessNature: string;
  businessCar: string;
  businessCarNum: Id;
  businessPersonNum: Id;
  businessRatio: Id;
  businessProduct: Ticked[];
  licence: MediaItem[];
  brands: Ticked[];
  /** A brand that is not among the options. */
  businessBrandText: string;
  /** Whose names the customer's bank accounts are in. */
  accountbBankPerson: string[];
  businessPremises?: string;
  managementType?: string;
}

const noCar = '无';
const twice = '存在重复户名！';

/** What must be filled in before there is another name. */
function gapIn(names: string[]) {
  const position = names.findIndex((name) => !name.trim());
  return position >= 0 && `请将户名${position + 1}补充完整`;
}

const repeats = (names: string[]) => {
  const given = names.map((name) => name.trim()).filter(Boolean);
  return new Set(given).size < given.length;
};

/** How a customer does his business: licence, vehicles, accounts, staff, and what he sells. */
abstract class BusinessForm<Params extends object> extends SectionForm<Params, BusinessReply> {
  override title = '经营概况信息';
  protected override calls = {
    detail: 'businessDetailUrl',
    save: 'addBusinessUrl',
    options: 'selling_products',
  } as const;

  protected override form = this.rowForm<Business>(
    {
      businessName: '',
      businessNature: '',
      businessCar: '',
      businessCarNum: '',
      businessPersonNum: '',
      businessRatio: '',
      businessProduct: [],
      licence: [],
      brands: [],
      businessBrandText: '',
      accountbBankPerson: [''],
    },
    ({ businessCar, businessCarNum, businessPersonNum, businessRatio, accountbBankPerson: names }) => {
      const options = this.entry.data;
      const named = { ...chips, kind: 'choice', label: 'name', keeps: 'name' } as const;
      const { hasPremises } = this.generation;
      return [
        { kind: 'heading', title: '经营证照' },
        {
          ...named,
          title: '性质:',
          note: '（选填）',
          field: 'businessNature',
          options: options?.business_nature,
          required: false,
        },
        { kind: 'text', title: '证照:', field: 'businessName', hint: '选填', maxLength: 50, required: false },
        {
          kind: 'files',
          title: '上传营业执照图片',
          note: '（选填）',
          field: 'licence',
          max: 1,
          picker: { pickOption: { enableBase64: true } },
          store: (photo) => storeLicence(photo, this.sendPhoto),
          required: false,
        },
        {
          ...named,
          title: '经营场所:',
          field: 'businessPremises',
          options: options?.business_premises,
          shown: hasPremises,
        },
        {
          ...named,
          title: '经营类型:',
          field: 'managementType',
          options: options?.management_type,
          shown: hasPremises,
        },
        { kind: 'heading', title: '送货车辆' },
        {
          ...named,
          title: '车型:',
          field: 'businessCar',
          options: options?.car_model,
          follows: (car) => ({ businessCarNum: car === noCar ? '0' : '' }),
        },
        {
          ...count('车辆数量', businessCarNum),
          title: '数量',
          field: 'businessCarNum',
          maxLength: 10,
          ...opens(!['', noCar].includes(businessCar)),
        },
        { kind: 'heading', title: '银行账户信息' },
        {
          kind: 'texts',
          title: '户名',
          field: 'accountbBankPerson',
          hint: '选填',
          maxLength: 29,
          required: false,
          wrong: repeats(names) && twice,
          notYet: repeats(names) ? twice : gapIn(names),
          left: this.checkName,
        },
        {
          ...count('经营人员数量', businessPersonNum),
          title: '经营人员数量:',
          field: 'businessPersonNum',
          maxLength: 10,
        },
        {
          ...chips,
          kind: 'choices',
          title: '在售产品',
          note: '（必填 可多选）',
          field: 'businessProduct',
          options: options?.selling_products,
        },
        {
          ...chips,
          kind: 'choices',
          title: '在售品牌',
          note: '（必填 可多选）',
          field: 'brands',
          options: options?.selling_brands,
        },
        {
          kind: 'text',
          field: 'businessBrandText',
          hint: '请输入其它品牌',
          maxLength: 50,
          required: false,
        },
        {
          ...count('销售占比', businessRatio),
          title: '我司销售占比(金额):',
          field: 'businessRatio',
          hint: '选填',
          maxLength: 10,
          required: false,
        },
      ];
    },
  );

  private sendPhoto = (base64: string) =>
    this.api.post<{ attachId?: Id } | null>(
      'updataImage',
      {
        aliasName: this.generation.photoName,
        base64,
        username: this.generation.customer(this.params).name,
      },
      this.generation.photo,
    );

  private checkName = (left: string) => {
    const names = this.form.values.accountbBankPerson;
    if (left && names.filter((name) => name.trim() === left).length > 1) this.tell(twice);
  };

  protected override submit = this.saves(
    this.form,
    ({ businessProduct, licence, brands, accountbBankPerson, ...business }) => ({
      ...business,
      businessProduct: joined(idsOf(businessProduct)),
      attachId: joined(licence.map((photo) => (photo as { attachId?: Id }).attachId)),
      ...this.generation.brands(idsOf(brands)),
      accountbBankPerson: joined(accountbBankPerson),
    }),
  );

  protected override opened() {
    const { info = {} } = this;
    this.form.restore({
      businessName: info.businessName,
      businessNature: info.businessNature,
      businessCar: info.businessCar,
      businessCarNum: info.businessCarNum,
      businessPersonNum: info.businessPersonNum,
      businessRatio: info.businessRatio,
      businessProduct: split(info.businessProduct),
      licence: storedLicence(info, this.endpoints?.imageHeadUrl),
      brands: split(info.businessBrand),
      businessBrandText: info.businessBrandText,
      accountbBankPerson: split(info.accountbBankPerson),
      businessPremises: info.businessPremises,
      managementType: info.managementType,
    });
  }
}

export class BusinessInfo extends BusinessForm<FileSectionParams> {
  protected override backend = orderInQuery;
  protected override generation = older;
}

export class NewBusinessInfo extends BusinessForm<ManagedSectionParams> {
  protected override backend = 'customer' as const;
  protected override generation = newer;
}
