/*
 * Holds example applications for project contracts, supplements and a collection on behalf of
 * others, built from shared pieces. Their project and main contract numbers are also found by the
 * searches of the contract service, so names, addresses and parties have to agree with the lists
 * there. Type 25, for example, repeats the filing with id 501, including its code BA20270001 and
 * its address. Sums are stored as finished texts and not calculated here, so quantity, price,
 * total and the amount in words must be changed together.
 */
import type { StoredApplication } from '../applications.ts';

/** On file, with its photos. */
const cardNo = '99010119900307004X';

/**
 * In types 23, 27 and 30 this is the other party that the list shows, because without ourMainBody
 * the customer goes before partyA and partyB.
 */
const customerName = '永康市恒达门业专卖店';

/**
 * This is the third entry of the project register: index 2 gives A2027003 and building 3. The
 * address below belongs to the same entry.
 */
const numbered = { projectSource: '项目序号管理', projectNo: 'A2027003', projectName: '城北安置房3号楼' };
const projectAddress = '浙江省金华市永康市科源路3号';
/**
 * The signing place is the one that the options give for this company. Type 23 has our company as
 * partyB, so it takes the two values one by one instead of spreading them.
 */
const ours = { partyA: '柘岭工程安装有限公司', signAddress: '浙江省杭州市' };
/**
 * Types 25 and 26 are listed under 何晓芸, not under their partyB, since this customerName comes
 * first in otherPartyOf. The name also fits the card number in the card lookup.
 */
const thirdParty = { partyC: '何晓芸', idCardNo: cardNo, customerName: '何晓芸' };

/**
 * The three product names follow one path through the product categories of the options: 进户门, 钢质门,
 * 甲级防盗门.
 */
const doors = {
  productType: '甲级防盗门',
  productClassifyI: '进户门',
  productClassifyIi: '钢质门',
  specifications: '960×2050',
  unit: '樘',
};

/**
 * Types 28 and 29 share this, including the one formList. The figures depend on each other: 10 ×
 * 113 = 1130, which is 1000 without tax plus 130 tax, and type 29 adds it to 86000.5 for 87130.50.
 * The contractContent of both repeats the total as text. As ourMainBody is set, otherPartyOf gives
 * partyA for both, ahead of the customer.
 */
const supplement = {
  mainContractNo: 'ZHT2027004',
  mainContractName: '滨江花园1期入户门采购合同',
  projectName: '滨江花园1期',
  partyA: '柘岭工程安装有限公司',
  ourMainBody: '浙江柘岭门业有限公司',
  formList: [{ id: 71, ...doors, quantity: '10', unitPrice: '113', sumOfMoney: '1130.00' }],
  totalAmount: '1130.00',
  totalAmountCapital: '壹仟壹佰叁拾',
  noTaxAmount: '1000.00',
  noTaxAmountCapital: '壹仟点零零',
  taxAmount: '130.00',
  taxAmountCapital: '壹佰叁拾点零零',
  specialRemark: '',
};

/** One of each form, and of each of its variants. */
export const projects: StoredApplication[] = [
  {
    contructTypeId: 23,
    status: 1,
    record: {
      ...numbered,
      projectAddress,
      partyA: '何晓芸',
      partyB: ours.partyA,
      signAddress: ours.signAddress,
      customerName,
      servicePrice: '十万元',
    },
  },
  {
    contructTypeId: 24,
    status: 1,
    record: { ...numbered, ...ours, partyB: '金华宏远置业', customerName: '金华宏远置业' },
  },
  {
    contructTypeId: 25,
    status: 1,
    record: {
      projectSource: '项目报备',
      projectNo: 'BA20270001',
      projectName: '滨江花园1期',
      projectAddress: '浙江省杭州市滨江区江南大道1号',
      projectReportId: '501',
      projectReportName: '滨江花园1期',
      projectReportNum: 'BA20270001',
      projectReportAddress: '浙江省杭州市滨江区江南大道1号',
      ...ours,
      partyB: '杭州滨江建设集团',
      ...thirdParty,
      formList: [
        {
          id: 72,
          ...doors,
          fireRating: '甲级',
          antiTheftLevel: '乙级',
          quantity: '3',
          unitPrice: '1200.5',
          sumOfMoney: '3601.50',
        },
      ],
      totalAmount: '3601.50',
      amountCapital: '叁仟陆佰零壹点伍',
      includeTaxes: '是',
      includeHardware: '锁体、铰链、把手',
      deliveryLocation: '永康市五金城仓库',
      transportWay: '汽运（合同单价含运费）',
      specialInstructions: '',
    },
  },
  {
    contructTypeId: 26,
    status: 1,
    record: {
      ...numbered,
      ...ours,
      partyB: '金华宏远置业',
      ...thirdParty,
      engineeringContractor: '永康市城建投资有限公司',
      otherContractName: '城北安置房施工总承包合同',
      otherContractNo: 'GC2027016',
      performanceBondType: '开立保函金额',
      performanceBondMoney: '5万',
      earnestMoney: '20000',
      marketDevelopment: '3000',
    },
  },
  {
    contructTypeId: 27,
    status: 1,
    record: {
      projectNo: numbered.projectNo,
      projectName: numbered.projectName,
      projectProvince: '浙江省',
      projectCity: '金华市',
      projectArea: '永康市',
      projectAddress,
      partyA: '何晓芸',
      idCardNo: cardNo,
      partyB: '永康市精工安装队',
      customerName,
      signAddress: '浙江省永康市',
      formList: [
        {
          id: 73,
          productName: '钢质入户防火门',
          constructionContent: '拆旧、安装、收口',
          unit: '樘',
          quantity: '48',
          unitPrice: '160',
          sumOfMoney: '7680.00',
        },
        {
          id: 74,
          productName: '天台检修门',
          constructionContent: '安装',
          unit: '㎡',
          quantity: '3.125',
          unitPrice: '88.8',
          sumOfMoney: '277.50',
        },
      ],
      totalAmount: '7957.50',
      amountCapital: '柒仟玖佰伍拾柒点伍',
      contractDurationStart: '2027-03-01',
      contractDurationEnd: '2027-03-31',
      contractDurationDay: '30',
      partyAAgent: '何晓芸',
      partyAAgentPhone: '13800001234',
      partyBAgent: '王海',
      partyBAgentPhone: '057986661234',
      includeTaxes: '',
    },
  },
  {
    contructTypeId: 28,
    status: 1,
    record: {
      ...supplement,
      partyB: '何晓芸',
      customerName: '何晓芸',
      idCardPartyB: cardNo,
      addOrUpdate: '调整',
      addOrAfterUpdate: '调整后',
      updateResultAmount: '1130.00',
      contractContent:
        '甲、乙双方完全同意对主合同基础清单进行调整，并一致同意按照调整后的清单总价    1130.00  （元）执行。',
    },
  },
  {
    contructTypeId: 29,
    status: 1,
    record: {
      ...supplement,
      customerName,
      addOrUpdate: '增加',
      addOrAfterUpdate: '新增',
      mainContractAmount: '86000.5',
      addResultAmount: '87130.50',
      contractContent:
        '甲、乙双方完全同意对主合同基础清单上增加以上清单，并一致同意按照增加后的总价： 86000.5 +  1130.00  =  87130.50  （元）（主合同价款+补充协议价款=总价）执行。',
    },
  },
  {
    contructTypeId: 30,
    status: 1,
    record: {
      mainContractNo: 'ZHT2027002',
      mainContractName: '江南府1期入户门采购合同',
      partyA: '柘岭工程安装有限公司',
      customerName,
      partyC: '金华宏远置业',
      partyB: '浙江柘岭门业有限公司',
      signAddress: '浙江省永康市',
      collectionAmount: '12000.5',
      collectionAmountCapital: '壹万贰仟点伍零',
    },
  },
];
