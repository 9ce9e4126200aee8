import type { CustomerFile, Id } from '../records';

/** What users fill in of a customer, under the names by which it is sent. */
export interface BaseData {
  customerDept: Id;
  customerDeptName: string;
  handler: string;
  economicRegion: string;
  economicCircle: string;
  customerNature: Id;
  customerType: Id;
  customerLevel: Id;
  customerName: string;
  phone: string[];
  province: string;
  city: string;
  county: string;
  addressDetail: string;
}

export const blank: BaseData = {
  customerDept: '',
  customerDeptName: '',
  handler: '',
  economicRegion: '',
  economicCircle: '',
  customerNature: '',
  customerType: '',
  customerLevel: '',
  customerName: '',
  phone: [''],
  province: '',
  city: '',
  county: '',
  addressDetail: '',
};

/** What a stored customer is changed from. */
export const valuesOf = (customer: CustomerFile): Partial<BaseData> => ({
  customerDept: customer.customerDept,
  customerDeptName: customer.customerDeptName,
  handler: customer.handler,
  economicRegion: customer.economicRegion,
  economicCircle: customer.economicCircle,
  customerNature: customer.customerNature,
  customerType: customer.customerType,
  customerLevel: customer.customerLevel,
  customerName: customer.customerName,
  // They may come as numbers.
  phone: customer.phoneList?.length ? customer.phoneList.map(String) : undefined,
  province: customer.province,
  city: customer.city,
  county: customer.county,
  addressDetail: customer.addressDetail,
});

/** What is sent of it. A choice that was taken back has no value at all. */
export const bodyOf = (
  { customerDeptName: _, customerDept, customerNature, ...customer }: BaseData,
  id?: string,
) => ({
  id: id || undefined,
  ...customer,
  customerDept: customerDept ?? '',
  customerNature: customerNature ?? '',
});
