/*
 * Holds example applications for letters, payments, authorizations and some contracts, put
 * together from shared pieces and the project data of the sales examples. Within a record a later
 * spread or field replaces an earlier one of the same name, so the order matters. Entries without
 * a status get 0 from begin. Contract numbers come from the position in the joined list of all
 * examples, so an entry inserted here shifts the numbers of those after it. The whole list is
 * cloned for a world, which leaves these objects unchanged.
 */
import type { StoredApplication } from '../applications.ts';
import { filing, ourMainBody, project } from './sales.ts';

/**
 * For types 11 and 12 otherPartyOf arrives at this name, since their records have neither partners
 * nor partyA or partyB.
 */
const customerName = '永康市恒达门业专卖店';

/** Its photos come from the service. */
const knownCard = '99010119900307004X';

/**
 * Types 6, 7 and 8 build on this; only 7 and 8 add the customer. The date is fixed and does not
 * move with the clock.
 */
const letter = {
  sender: '杭州滨江建设集团',
  ccArr: ['滨江监理公司', '江南物业'],
  projectName: project.projectName,
  ...filing,
  ourMainBody,
  dateOfIssue: '2027-02-01',
  ourContactUser: '周敏',
  ourContactPhone: '057986661234',
  specialInstructions: '',
};

/**
 * Type 12 uses it as it is, and type 5 adds a project and its filing. The remuneration is half of
 * the profit: 86000.5 / 2 = 43000.25. The card lookup answers this number with 何晓芸, so the
 * intermediary and the account name have to stay the same as there.
 */
const intermediation = {
  intermediary: '何晓芸',
  idcard: knownCard,
  ourMainBody,
  customerName,
  thirdParty: '金华宏远置业',
  companyProfit: '86000.5',
  remuneration: '43000.25',
  unit: '㎡',
  accountNameOfPartyB: '何晓芸',
  accountNumberOfPartyB: '0120203309000123456',
  openingBankOfPartyB: '中国工商银行永康支行',
};

/**
 * The account belongs to our own company. Type 9 adds a person, whose name is also the
 * customerCompany; type 11 adds a shop with a different company.
 */
const payment = {
  ourMainBody,
  openingBank: '中国农业银行永康支行',
  accountName: ourMainBody,
  accountNumber: '0193330104000098765',
  dateOfIssue: '2027-02-01',
};

/**
 * The address is taken out because authorizations call it projectAddr; spreading the whole project
 * would send it under both names. The project itself is not changed.
 */
const { projectAddress, ...site } = project;

/**
 * Types 16 and 17 hold this same object, and structuredClone keeps it one object in the copy as
 * well. A change made inside one record would therefore show in both; update avoids that by
 * replacing the record as a whole. Type 18 gets a copy in which the fields of the filing are
 * blank.
 */
const authorization = {
  authorizer: '张建国',
  ourMainBody,
  customerName,
  authorizedPerson: '陈国强',
  authorizedPersonIdnum: '91330784MA2E12345X',
  buildCompany: '杭州滨江建设集团',
  ...site,
  projectAddr: projectAddress,
  authorizationStartDate: '2027-01-01',
  authorizationEndDate: '2027-12-31',
};

/** One of each form, and of each of its variants. */
export const letters: StoredApplication[] = [
  {
    contructTypeId: 1,
    status: 1,
    record: {
      partyB: '金华宏远置业',
      customerName,
      ...project,
      projectContractName: '滨江花园1期入户门工程合同',
      projectContractNo: 'HY2027021',
      projectContractConstruction: '杭州滨江建设集团',
      projectContractPriceType: '非现金价格',
      pCPaymentMethodList: ['银行承兑汇票', '以房抵款'],
      pCCalculationFormula: '暂定总价 × 0.95',
      pCTotalPrice: '1200000',
      pCTotalCashPrice: '1140000',
      depositProportion: '5',
      proportionOfPartyA: '39.7',
      proportionOfPartyB: '60.3',
      paymentOfGoodsB: 30.3,
      shareProportionPartyB: '35',
      partyBAmountTemp: '399000.00',
      partyBAmountCapital: '叁拾玖万玖仟点零零',
      jpintBusinessAddress: '金华市永康市科源路12号',
      agentOfPartB: '王海',
      agentIdOfPartB: knownCard,
      openingBankOfPartyB: '中国工商银行永康支行',
      accountNameOfPartyB: '金华宏远置业',
      accountNumberOfPartyB: '0120203309000123456',
    },
  },
  {
    contructTypeId: 5,
    status: 1,
    record: { ...intermediation, projectName: project.projectName, ...filing },
  },
  { contructTypeId: 12, record: intermediation },
  { contructTypeId: 6, status: 1, record: { ...letter, formHm: '1030', buildingHeight: '54.5' } },
  { contructTypeId: 7, status: 1, record: { ...letter, customerName } },
  { contructTypeId: 8, record: { ...letter, customerName } },
  {
    contructTypeId: 9,
    status: 1,
    record: { ...payment, customerName: '何晓芸', customerCompany: '何晓芸', customerIdcard: knownCard },
  },
  { contructTypeId: 11, record: { ...payment, customerName, customerCompany: '金华宏远置业' } },
  { contructTypeId: 16, status: 1, record: authorization },
  { contructTypeId: 17, record: authorization },
  {
    contructTypeId: 18,
    record: { ...authorization, ...Object.fromEntries(Object.keys(filing).map((name) => [name, ''])) },
  },
  {
    contructTypeId: 19,
    status: 1,
    record: {
      partyA: '杭州滨江建设集团',
      ourMainBody,
      customerName,
      ...project,
      crmChangeImageList: [],
      entranceDoorsUnit: '樘',
      entranceDoorsNum: '320',
      publicAreaUnit: '㎡',
      publicAreaNum: '86.4',
      otherUnit: '樘',
      otherNum: '0',
      totalMoney: '486000',
      attachment: [{ fileId: 'contract', fileName: '挂靠工程合同.docx' }],
    },
  },
  {
    contructTypeId: 22,
    status: 1,
    record: {
      agentParty: '何晓芸',
      customerName: '何晓芸',
      ourMainBody,
      idCardNo: knownCard,
      telephone: '13800001234',
      storeProvince: '浙江省',
      storeCity: '金华市',
      storeCounty: '永康市',
      storeAddress: '科源路12号',
      agencyAreaProvince: '浙江省',
      agencyAreaCity: '金华市',
      agencyAreaCounty: '永康市',
      agencyAreaAddress: '东城街道、西城街道',
      storeLocationImages: [{ fileId: 'site', fileName: '安装现场.jpg' }],
      storeNumber: 'MD0579012',
      storeImages: [
        { fileId: 'door', fileName: '防盗门样品.jpg' },
        { fileId: 'site', fileName: '安装现场.jpg' },
      ],
      productCategory: '铸铝门',
      otherProductCategory: '铸铝门',
      contractSigned: '首次代理签约',
      agencyPeriod: '3',
      agencySalesCycle1: '2026-03-01',
      agencySalesCycle2: '2027-02-28',
      agencySalesCycle3: '2027-03-01',
      agencySalesCycle4: '2028-02-29',
      agencySalesCycle5: '2028-03-01',
      agencySalesCycle6: '2029-02-28',
      targetTaskYear: '2026',
      targetTasks: [
        { id: 91, agentProductSeries: '铸铝门', salesVolumeMonth: '12.5', salesVolumeYear: 150 },
        { id: 92, agentProductSeries: '甲级防盗门', salesVolumeMonth: '20', salesVolumeYear: 240 },
      ],
      rewardStandards1: '完成年度任务的100%',
      rewardStandards2: '2',
      rewardStandards3: '3.5',
    },
  },
];
