/** Records of the customers' service that more than one screen reads. Fields keep the server's names. */

/** Ids come as numbers or as texts. */
export type Id = number | string;

export interface DeptBalance {
  deptname: string;
  balance: number;
}

/** A customer as the newer screens and their service know him. */
export interface CustomerRecord {
  /** Missing until he is saved. */
  id?: string;
  customerNo?: string;
  customerName?: string;
  customerType?: Id;
  typeName?: string;
  customerNature?: Id;
  natureName?: string;
  customerLevel?: Id;
  levelName?: string;
  customerDept?: Id;
  deptName?: string;
  handler?: string;
  handlerNo?: string;
  handlerId?: string;
  telephoneList?: string[];
  /** All numbers as one text. */
  telephone?: string;
  homeTelephone?: string;
  wechatId?: string;
  province?: string;
  city?: string;
  county?: string;
  addressDetail?: string;
  /** The whole of it as one text. */
  address?: string;
  economicRegion?: string;
  administrativeClassify?: string;
  businessPremises?: string;
  businessEntity?: string;
  cooperationType?: string;
  cooperationMethod?: string;
  /** The texts of the chosen options. */
  storeBrandList?: string[];
  storeBrand?: string;
  storeNameList?: string[];
  storeName?: string;
  accountBankPersonList?: string[];
  /** "1": the app doesn't change him. */
  insideCustomer?: string;
  /** Colours the state of his audit. */
  status?: Id;
  auditStatus?: Id;
  auditStatusName?: string;
  auditMemo?: string;
  balace?: DeptBalance[];
  /** Missing until the section is filled in. */
  storeId?: string;
  businessId?: string;
  balanceAuthority?: string;
}

/** A customer as the older screens and their service know him. */
export interface CustomerFile {
  id?: string;
  customerNo?: string;
  customerName?: string;
  customerType?: Id;
  customerTypeName?: string;
  customerNature?: Id;
  customerNatureName?: string;
  customerLevel?: Id;
  customerLevelName?: string;
  customerDept?: Id;
  customerDeptName?: string;
  handler?: string;
  phoneList?: string[];
  province?: string;
  city?: string;
  county?: string;
  addressDetail?: string;
  fullAddress?: string;
  economicRegion?: string;
  economicCircle?: string;
  /** How much of each section is there, up to 25. */
  completeMarket?: Id;
  completeBusiness?: Id;
  completeRelation?: Id;
  /** The percentage, where the three shares are missing. */
  schedule?: Id;
  isCompleteMarket?: boolean;
  isCompleteBusiness?: boolean;
  isCompleteRelation?: boolean;
}

export interface NamedOption {
  id: Id;
  name: string;
}

export interface LabelledOption {
  value: Id;
  label: string;
}

export interface DeptOption {
  deptId: Id;
  deptName: string;
}

export interface HandlerOption {
  userid: string;
  username: string;
}

/** What `costomerdefault` answers; each screen reads what it needs. */
export interface CustomerDefaults {
  nature?: NamedOption[];
  types?: NamedOption[];
  /** The states by which a list is narrowed. */
  dataState?: NamedOption[];
  customer_nature_list?: NamedOption[];
  customer_type_list?: NamedOption[];
  customer_level_list?: NamedOption[];
  info?: { deptment?: DeptOption[]; handler?: string };
}

/** The lists that go with a type of customer. */
export interface CustomerTypeParams {
  customerLevel?: LabelledOption[];
  administrativeClassify?: LabelledOption[];
  businessPremises?: LabelledOption[];
  businessEntity?: LabelledOption[];
  cooperationType?: LabelledOption[];
  cooperationMethod?: LabelledOption[];
  storeBrand?: LabelledOption[];
  /** The fields that this type must have, as `label`. */
  required?: { label: string }[];
}

/** Where a customer keeps and shows the doors. */
export interface StoreSection {
  id?: string;
  customerId?: string;
  storageType?: Id;
  storageArea?: Id;
  storeType?: Id;
  storeArea?: Id;
  storeBrand?: string;
  /** Ids, joined. */
  productType?: string;
  storeNum?: Id;
}

/** How a customer does his business. */
export interface BusinessSection {
  id?: string;
  customerId?: string;
  businessNature?: string;
  businessName?: string;
  /** The photo of the licence, and its name below `imageHeadUrl`. */
  attachId?: Id;
  attachUrl?: string;
  businessCar?: string;
  businessCarNum?: Id;
  /** Names, joined. */
  accountbBankPerson?: string;
  businessPersonNum?: Id;
  /** Ids, joined. */
  businessProduct?: string;
  businessBrand?: string;
  businessBrandText?: string;
  businessRatio?: Id;
  businessPremises?: string;
  managementType?: string;
}

/** A visit in the older file of a customer. */
export interface RelationRecord {
  visitTime?: string;
  visitWay?: Id;
  visitWayName?: string;
  visitUser?: string;
  remark?: string;
}
