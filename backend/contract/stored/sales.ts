/*
 * Holds one stored application for each of eight contract types, put together from shared
 * fragments. Small objects for the project, bank, goods, totals and customer are spread into
 * larger ones, and those into the records of the exported list. The spreads are shallow, so the
 * records share one goods array, under a different field name from form to form. A change to a
 * fragment therefore reaches each record that spreads it.
 */
import type { StoredApplication } from '../applications.ts';

/**
 * Types 14 and 15 spread this alone and add only the project's name; the others with a project get
 * it through project.
 */
export const filing = {
  projectReportId: '501',
  projectReportName: '滨江花园1期',
  projectReportNum: 'BA20270001',
  projectReportAddress: '浙江省杭州市滨江区江南大道1号',
  projectReportPerson: '周敏',
  projectReportState: '已通过',
  projectReportMainEntity: '永康城西专卖店',
  projectReportEntityUnit: '浙江柘岭门业有限公司',
  projectReportBusinessPerson: '王海',
};

/**
 * The same project in split form: province, city, area and address joined give
 * projectReportAddress, and the name equals projectReportName. Nothing derives one from the other,
 * so change both together.
 */
export const project = {
  projectName: '滨江花园1期',
  projectProvince: '浙江省',
  projectCity: '杭州市',
  projectArea: '滨江区',
  projectAddress: '江南大道1号',
  ...filing,
};

/**
 * Spread into types 2 and 4 only.
 */
const bank = {
  openingBankOfPartyA: '中国工商银行杭州滨江支行',
  accountNameOfPartyA: '杭州滨江建设集团',
  accountNumberOfPartyA: '0120203309000123456',
};

/** On file, with its photos. */
const cardNo = '99010119900307004X';

/**
 * Numbers are kept as text, and amount is written out rather than computed: 12 × 1280.5 is
 * 15366.00 and 2.1 × 640 is 1344.00. The second row is sold by area, so its quantity is 1.0 × 2.1
 * metres.
 */
const goods = [
  {
    id: 81,
    productType: '甲级防盗门',
    productClassifyI: '进户门',
    productClassifyIi: '钢质门',
    guige: '960×2050',
    surfaceTreatment: '木纹转印',
    unit: '樘',
    quantity: '12',
    unitPrice: '1280.5',
    amount: '15366.00',
  },
  {
    id: 82,
    productType: '乙级防火门',
    productClassifyI: '防火门',
    productClassifyIi: '钢质防火门',
    guige: '1000×2100',
    surfaceTreatment: '喷塑',
    unit: '㎡',
    quantity: '2.1',
    unitPrice: '640',
    amount: '1344.00',
  },
];

/**
 * The sum of the goods, 15366.00 + 1344.00, once in figures and once in words. A changed amount
 * above means changing both by hand.
 */
const totals = { sumAmount: '16710.00', amountCapital: '壹万陆仟柒佰壹拾' };
export const ourMainBody = '浙江柘岭门业有限公司';
/**
 * Percentages as text without a sign, unlike depositProportion below, which carries its own.
 */
const rates = { invoicingManagementRate: '6', customerOutsourcingRate: '8', refundManagementRate: '2' };

/**
 * The part that the agency records and type 15 have in common.
 */
const customer = {
  customerName: '何晓芸',
  customerIdnum: cardNo,
  isIncludeTaxes: '是',
  ourMainBody,
  otherName: '金华宏远置业',
};

/**
 * Type 13 uses this as it stands, without a project; type 14 adds the project's name and its
 * filing.
 */
const agency = {
  ...customer,
  otherContractName: '云溪小镇入户门采购合同',
  otherContractNo: 'HY2027016',
  gzm: '68',
  agentSalesForms: goods,
  ...totals,
  deliveryLocation: '供方仓库',
  transportMode: '需方自提',
  ...rates,
};

/**
 * Shared by types 3 and 10, which get ourMainBody from here and name their own partyB.
 */
const sale = {
  ourMainBody,
  mshdGzm: '68',
  mbhdGzm: '0.8',
  mkhdGzm: '1.2',
  deliveryLocation: '项目地址',
  transport: '汽运（运费由需方承担）',
  freightPayer: '需方',
  includingAccessories: '锁体、铰链、把手',
  notIncludingAccessories: '猫眼',
  contractSalesForms: goods,
  ...totals,
};

/** One of each form, and of each of its variants. */
export const sales: StoredApplication[] = [
  {
    contructTypeId: 2,
    status: 1,
    record: {
      partyA: '杭州滨江建设集团',
      ourMainBody,
      customerName: '永康市恒达门业专卖店',
      businessRelation: '两方业务',
      isIncludeTaxes: '否',
      isCollectTaxes: '是',
      ...project,
      formRemarkMshd: '钢质门 68',
      ...bank,
      businessAddressOfPartyA: '杭州市滨江区江南大道88号',
      accProducts: [],
      contractInvoiceForms: goods,
      ...totals,
      deliveryMethod: '需方自提',
      crmChangeImageList: [],
    },
  },
  {
    contructTypeId: 3,
    status: 1,
    record: {
      partyB: '何晓芸',
      idcardPartyB: cardNo,
      customerName: '何晓芸',
      businessRelation: '两方业务',
      isRequireInvoicing: '否',
      ...project,
      ...sale,
    },
  },
  {
    contructTypeId: 10,
    status: 1,
    record: {
      partyB: '金华宏远置业',
      customerName: '永康市恒达门业专卖店',
      businessRelation: '两方业务',
      isIncludeTaxes: '是',
      ...project,
      ...sale,
      depositProportion: '30%',
      contactUserPartyB: '王海',
      contactPhonePartyB: '057986661234',
    },
  },
  {
    contructTypeId: 4,
    status: 1,
    record: {
      partyA: '杭州滨江建设集团',
      ourMainBody,
      customerName: '永康市恒达门业专卖店',
      ...project,
      contractSupplyForms: goods,
      ...totals,
      timeLimit: '90天',
      advanceCharge: '0.7',
      enterProportion: '88.4',
      installationAcceptance: '10.9',
      settlementFund: '0',
      qualityDeposit: '0',
      ...bank,
    },
  },
  { contructTypeId: 13, status: 1, record: agency },
  { contructTypeId: 14, record: { ...agency, projectName: project.projectName, ...filing } },
  {
    contructTypeId: 15,
    status: 1,
    record: {
      ...customer,
      otherContractName: '云溪小镇入户门工程合同',
      otherContractNo: 'HY2027021',
      projectName: project.projectName,
      ...filing,
      ...rates,
      customerProvince: '浙江省',
      customerCity: '金华市',
      customerArea: '永康市',
      customerLinkAddr: '科源路12号',
      customerLinkPhone: '13800001234',
    },
  },
  {
    contructTypeId: 20,
    status: 1,
    record: {
      partyA: '杭州滨江建设集团',
      ourMainBody,
      customerName: '永康市恒达门业专卖店',
      ...project,
      leafFhm: '48',
      leafPlateFhm: '0.8',
      productForms: goods,
      ...totals,
      duration: '60天',
      deposit: '30%',
      exFactoryPayment: '60%',
      settlementFunds: '5%',
      earnestMoney: '5%',
      consignee: '陈国强',
      contactInformation: '057986661234',
      email: 'chen@example.com',
      processInclude: '表面工艺：木纹转印；包装方式：纸箱',
      processNotInclude: '门扇填充',
    },
  },
];
