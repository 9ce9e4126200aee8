/*
 * Builds one form for a customer's storeroom and shop and fits it to two sets of opening
 * parameters. The rows are worked out from the current values and the loaded options, so picking a
 * kind of storeroom or shop opens or locks the rows that depend on it. What was stored is restored
 * into the form on opening, and on submit the product types are folded into one text while the
 * base class adds the ids. The two exported classes supply just the backend and the generation.
 */
import { orderInQuery } from '../calls';
import { missing } from '../kit/missing';
import type { Id, NamedOption, StoreSection } from '../records';
import { newer, older, type FileSectionParams, type ManagedSectionParams } from './generations';
import { idsOf, joined, split, type Ticked } from './lists';
import { chips, count, opens, SectionForm } from './SectionForm';

interface StoreReply {
  storeroom_info?: NamedOption[];
  market_info?: NamedOption[];
  type_list?: NamedOption[];
  info?: StoreSection;
}

interface Store {
  storeType: Id;
  storeArea: Id;
  storeNum: Id;
  storeBrand: string;
  /**
   * Holds whole options once they are ticked but bare ids when restored; idsOf reduces both to ids
   * before sending.
   */
  productType: Ticked[];
  storageType: Id;
  storageArea: Id;
}

/**
 * Both are compared through String(), because an id may be a number: a tapped option is sent as 3,
 * not '3'.
 */
const noStoreroom = '3';
const noShop = '4';

/** The warehouse of a customer, and the shop in which he shows the doors. */
abstract class StoreForm<Params extends object> extends SectionForm<Params, StoreReply> {
  override title = '门市库房信息';
  protected override calls = {
    detail: 'marketDetailUrl',
    save: 'addMarketUrl',
    options: 'storeroom_info',
  } as const;

  protected override form = this.rowForm<Store>(
    {
      storeType: '',
      storeArea: '',
      storeNum: '',
      storeBrand: '',
      productType: [],
      storageType: '',
      storageArea: '',
    },
    ({ storeType, storeArea, storeNum, storageType, storageArea }) => {
      const options = this.entry.data;
      // Nothing chosen yet counts as no storeroom, so the area stays locked: undefined becomes ''
      // and is locked, 3 becomes '3' and is locked, 1 is open.
      const hasStoreroom = !['', noStoreroom].includes(String(storageType ?? ''));
      const hasShop = !['', noShop].includes(String(storeType ?? ''));
      return [
        { kind: 'heading', title: '库房门市信息' },
        {
          ...chips,
          kind: 'choice',
          title: '库房信息:',
          field: 'storageType',
          options: options?.storeroom_info,
          label: 'name',
          keeps: 'id',
          // The locked area gets '0', which still passes as filled in; another kind clears it, so
          // no old figure stays.
          follows: (id) => ({ storageArea: String(id) === noStoreroom ? '0' : '' }),
        },
        {
          ...count('库房面积', storageArea),
          title: '库房面积（㎡）:',
          field: 'storageArea',
          maxLength: 8,
          ...opens(hasStoreroom),
        },
        {
          ...chips,
          kind: 'choice',
          title: '门市信息:',
          field: 'storeType',
          options: options?.market_info,
          label: 'name',
          keeps: 'id',
          // Switching between two real kinds of shop also empties all four fields.
          follows: (id) =>
            String(id) === noShop
              ? { storeArea: '0', storeBrand: '0', productType: ['0'], storeNum: '0' }
              : { storeArea: '', storeBrand: '', productType: [], storeNum: '' },
        },
        {
          ...count('门市面积', storeArea),
          title: '门市面积（㎡）',
          field: 'storeArea',
          maxLength: 8,
          ...opens(hasShop),
        },
        { kind: 'heading', title: '门市样品陈设概述' },
        {
          kind: 'text',
          title: '主要品牌:',
          field: 'storeBrand',
          hint: '必填',
          missing,
          maxLength: 50,
          ...opens(hasShop),
        },
        {
          kind: 'choices',
          title: '产品类型:',
          note: hasShop ? '（必填 可多选）' : '',
          field: 'productType',
          hint: '必填',
          options: options?.type_list,
          chips: true,
          missing,
          ...opens(hasShop),
        },
        {
          ...count('产品数量', storeNum),
          title: '数量:',
          field: 'storeNum',
          maxLength: 8,
          ...opens(hasShop),
        },
      ];
    },
  );

  /**
   * Has to stand below form, since field initialisers run in order. The ids ['1', '4'] travel as
   * '1,4'; with none ticked, joined gives undefined.
   */
  protected override submit = this.saves(this.form, ({ productType, ...store }) => ({
    ...store,
    productType: joined(idsOf(productType)),
  }));

  protected override opened() {
    // Before the section is first stored there is no info, and each field is restored as
    // undefined.
    const { info = {} } = this;
    this.form.restore({
      storeType: info.storeType,
      storeArea: info.storeArea,
      storeNum: info.storeNum,
      storeBrand: info.storeBrand,
      productType: split(info.productType),
      storageType: info.storageType,
      storageArea: info.storageArea,
    });
  }
}

export class MarketInfo extends StoreForm<FileSectionParams> {
  protected override backend = orderInQuery;
  /**
   * Set after StoreForm's own fields, which works because saves reads it inside callbacks only.
   */
  protected override generation = older;
}

export class NewMarketInfo extends StoreForm<ManagedSectionParams> {
  protected override backend = 'customer' as const;
  protected override generation = newer;
}
