import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import type { CustomerRecord, CustomerTypeParams, Id } from '../records';

/** What users fill in of a customer. */
export interface NewCustomer {
  customerDept: Id;
  deptName: string;
  handlerNo: string;
  handler: string;
  customerNature: Id;
  customerType: Id;
  typeName: string;
  customerLevel: Id;
  levelName: string;
  customerName: string;
  telephoneList: string[];
  wechatId: string;
  province: string;
  city: string;
  county: string;
  addressDetail: string;
  administrativeClassify: Id;
  economicRegion: string;
  businessPremises: Id;
  businessEntity: Id;
  /** The texts of the options, as the record has them. */
  storeBrandList: string[];
  cooperationType: Id;
  cooperationMethod: Id;
  storeNameList: string[];
}

export const blank: NewCustomer = {
  customerDept: '',
  deptName: '',
  handlerNo: '',
  handler: '',
  customerNature: '',
  customerType: '',
  typeName: '',
  customerLevel: '',
  levelName: '',
  customerName: '',
  telephoneList: [''],
  wechatId: '',
  province: '',
  city: '',
  county: '',
  addressDetail: '',
  administrativeClassify: '',
  economicRegion: '',
  businessPremises: '',
  businessEntity: '',
  storeBrandList: [],
  cooperationType: '',
  cooperationMethod: '',
  storeNameList: [''],
};

/** A record may hold a single text in place of a list, and a phone number as a number. */
const filledIn = (value?: string[] | string) => [value ?? []].flat().filter(isDataValid).map(String);
const orOneEmpty = (texts: string[]) => (texts.length ? texts : ['']);

/** What a stored customer is changed from. */
export const valuesOf = (customer: CustomerRecord) => ({
  customerDept: customer.customerDept,
  deptName: customer.deptName,
  handlerNo: customer.handlerNo,
  handler: customer.handler,
  customerNature: customer.customerNature,
  customerType: customer.customerType,
  typeName: customer.typeName,
  customerLevel: customer.customerLevel,
  levelName: customer.levelName,
  customerName: customer.customerName,
  telephoneList: orOneEmpty(filledIn(customer.telephoneList)),
  wechatId: customer.wechatId,
  province: customer.province,
  city: customer.city,
  county: customer.county,
  addressDetail: customer.addressDetail,
  administrativeClassify: customer.administrativeClassify,
  economicRegion: customer.economicRegion,
  businessPremises: customer.businessPremises,
  businessEntity: customer.businessEntity,
  storeBrandList: filledIn(customer.storeBrandList),
  cooperationType: customer.cooperationType,
  cooperationMethod: customer.cooperationMethod,
  storeNameList: orOneEmpty(filledIn(customer.storeNameList)),
});

/** What is sent: the values, and what the record has beside them. */
export const bodyOf = (values: NewCustomer, customer: CustomerRecord) => ({
  id: customer.id || undefined,
  auditStatus: customer.auditStatus ?? undefined,
  handlerId: customer.handlerId ?? '',
  customerDept: values.customerDept,
  handlerNo: values.handlerNo,
  handler: values.handler,
  economicRegion: values.economicRegion,
  customerNature: values.customerNature,
  customerType: values.customerType,
  customerLevel: values.customerLevel,
  customerName: values.customerName,
  homeTelephone: customer.homeTelephone ?? '',
  telephoneList: [...new Set(values.telephoneList)],
  province: values.province,
  city: values.city,
  county: values.county,
  addressDetail: values.addressDetail,
  insideCustomer: '0',
  wechatId: values.wechatId,
  // An optional choice that was taken back has no value at all.
  cooperationType: values.cooperationType ?? '',
  businessPremises: values.businessPremises ?? '',
  businessEntity: values.businessEntity ?? '',
  cooperationMethod: values.cooperationMethod ?? '',
  storeBrandList: values.storeBrandList,
  administrativeClassify: values.administrativeClassify,
  storeNameList: values.storeNameList,
  accountBankPersonList: filledIn(customer.accountBankPersonList),
});

/** The fields with one of the options that the type of a customer offers. */
export type OfferedField =
  | 'customerLevel'
  | 'administrativeClassify'
  | 'businessPremises'
  | 'businessEntity'
  | 'cooperationType'
  | 'cooperationMethod';

/**
 * Another type has other options: what it doesn't offer goes, what it does stays. For the type that is stored, a list
 * without options says nothing.
 */
export function keepOffered(
  values: NewCustomer,
  lists: CustomerTypeParams,
  isOther: boolean,
): Partial<NewCustomer> {
  const optionsOf = (field: OfferedField | 'storeBrand') => {
    const options = listOf(lists[field]);
    return options.length || isOther ? options : undefined;
  };
  const kept = (field: OfferedField) => {
    const options = optionsOf(field);
    const isOffered = !options || options.some(({ value }) => String(value) === String(values[field]));
    return isOffered ? values[field] : '';
  };
  const [levels, brands] = [optionsOf('customerLevel'), optionsOf('storeBrand')];
  const level = levels?.find(({ value }) => String(value) === String(values.customerLevel));
  return {
    customerLevel: kept('customerLevel'),
    levelName: levels ? (level?.label ?? '') : values.levelName,
    administrativeClassify: kept('administrativeClassify'),
    businessPremises: kept('businessPremises'),
    businessEntity: kept('businessEntity'),
    cooperationType: kept('cooperationType'),
    cooperationMethod: kept('cooperationMethod'),
    storeBrandList: values.storeBrandList.filter(
      (brand) => !brands || brands.some(({ label }) => label === brand),
    ),
  };
}
