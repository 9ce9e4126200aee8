import type { BusinessSection, StoreSection } from '../../src/customer/records.ts';
import type { Call } from '../call.ts';
import { refuse } from '../service.ts';
import { filesOf } from '../system/files.ts';
import type { World } from '../world.ts';
import { findCustomer, type DemoCustomer } from './customers.ts';
import {
  businessNatures,
  businessPremises,
  carModels,
  managementTypes,
  nameOf,
  productTypes,
  sellingBrands,
  storageTypes,
  storeTypes,
  visitPurposes,
} from './options.ts';

// The sections of a customer's file. Both generations of screens fill in the same ones.

const namesOf = (options: typeof productTypes, ids = '') =>
  ids
    .split(',')
    .map((id) => nameOf(options, id))
    .filter(Boolean);

const withStoreNames = (store: StoreSection) => ({
  ...store,
  storageTypeName: nameOf(storageTypes, store.storageType),
  storeTypeName: nameOf(storeTypes, store.storeType),
  productTypeName: namesOf(productTypes, store.productType),
});

export const storeForm = (store?: StoreSection) => ({
  storeroom_info: storageTypes,
  market_info: storeTypes,
  type_list: productTypes,
  info: store ? withStoreNames(store) : {},
});

export const businessForm = (business?: BusinessSection) => ({
  business_nature: businessNatures,
  car_model: carModels,
  selling_products: productTypes,
  selling_brands: sellingBrands,
  business_premises: businessPremises,
  management_type: managementTypes,
  info: business ?? {},
});

export const relationForm = ({ relations }: DemoCustomer) => ({
  purpose_list: visitPurposes,
  list: relations,
});

/** What the older details show of the sections: names in place of the ids. */
export const sectionsOf = ({ store, business, relations }: DemoCustomer) => ({
  market_info: store && {
    ...withStoreNames(store),
    productType: namesOf(productTypes, store.productType).join('、'),
  },
  business_info: business && {
    ...business,
    businessProductList: namesOf(productTypes, business.businessProduct).map((productName) => ({
      productName,
    })),
    businessBrandName: namesOf(sellingBrands, business.businessBrand),
  },
  relation_list: relations
    .map((visit) => ({ ...visit, visitWayName: nameOf(visitPurposes, visit.visitWay) }))
    .sort((a, b) => (b.visitTime ?? '').localeCompare(a.visitTime ?? '')),
});

/** Files in the order of their upload; a section names them by their number. */
const licencesOf = (world: World) => world.shelf('licences', () => [filesOf(world).sample('door').fileId]);

/** Pictures of the sections lie below this address. */
export const pictureBase = (world: World) => world.at('/file/api/file/view/fileId');

export const keepLicence = (world: World) => (call: Call) => {
  const picture = Buffer.from(call.value('base64'), 'base64');
  if (!picture.length) return refuse('没有收到图片');
  const file = new File([picture], '营业执照.jpg', { type: 'image/jpeg' });
  return { attachId: licencesOf(world).push(filesOf(world).keep(file).fileId) };
};

/**
 * Enters a section and gives its id. One that is there is only changed by who names it: another one for the same
 * customer would be a second record.
 */
const saveSection =
  (world: World, section: 'store' | 'business', read: (call: Call) => object) => (call: Call) => {
    const customer = findCustomer(world, call.value('customerId'));
    if (!customer) return refuse('客户不存在');
    const known = customer[section]?.id;
    if ((known ?? '') !== call.value('id')) return refuse('该客户的信息已存在，请刷新后修改');
    const { token: _, auditStatus: __, ...sent } = call.body;
    const id = known ?? `${section}-${customer.id}`;
    customer[section] = { ...sent, ...read(call), id };
    return { id };
  };

export const saveStore = (world: World) => saveSection(world, 'store', () => ({}));

export const saveBusiness = (world: World) =>
  saveSection(world, 'business', ({ body, value }) => {
    const stored = findCustomer(world, value('customerId'))?.business;
    return {
      attachUrl: licencesOf(world)[Number(value('attachId')) - 1],
      businessBrand: body.businessBrandArray?.join(',') ?? body.businessBrand,
      // The older screens don't know of these.
      businessPremises: body.businessPremises ?? stored?.businessPremises,
      managementType: body.managementType ?? stored?.managementType,
    };
  });
