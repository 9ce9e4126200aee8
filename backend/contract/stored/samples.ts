import type { StoredApplication } from '../applications.ts';

/** Of a type that no form of the app knows; the forms of the developers' page open them. */
export const samples: StoredApplication[] = [
  {
    contractNo: 'HT2027S0001',
    contructTypeId: 31,
    record: {
      sender: '杭州滨江建设集团',
      ccArr: ['滨江监理公司', '江南物业'],
      projectReportId: '501',
      projectReportName: '滨江花园1期',
      projectReportNum: 'BA20270001',
      projectReportAddress: '浙江省杭州市滨江区江南大道1号',
      ourMainBody: '浙江柘岭门业有限公司',
      dateOfIssue: '2027-02-01',
      buildingHeight: '54.5',
      contactPhone: '057986661234',
      specialInstructions: '',
    },
  },
  {
    contractNo: 'HT2027S0002',
    contructTypeId: 31,
    status: 1,
    record: {
      projectSource: '项目序号管理',
      projectNo: 'A2027003',
      projectName: '城北安置房3号楼',
      projectAddress: '浙江省金华市永康市科源路3号',
      partyA: '何晓芸',
      customerIdnum: '99010119900307004X',
      partyB: '柘岭工程安装有限公司',
      signAddress: '浙江省杭州市',
      formList: [
        {
          id: 71,
          contractNo: 'HT2027S0002',
          productType: '甲级防盗门',
          productClassifyI: '进户门',
          productClassifyIi: '钢质门',
          specifications: '960×2050',
          unit: '樘',
          quantity: '12',
          unitPrice: '1280.5',
          amount: '15366.00',
        },
        {
          id: 72,
          contractNo: 'HT2027S0002',
          productType: '定制拱形门',
          productClassifyI: '进户门',
          productClassifyIi: '定制门',
          specifications: '1200×2400',
          unit: '㎡',
          quantity: '2.88',
          unitPrice: '900',
          amount: '2592.00',
        },
      ],
      crmChangeImageList: [],
    },
  },
];
