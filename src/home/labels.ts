import type { LabelEntry } from '@/base/labels';

/** The id of the home tab. */
export const homeTab = 'vkq';

/**
 * Every module of the home, in the order in which new ones join the user's own order: one without a line here is not
 * shown. A module without a `page` opens as `openings` says.
 */
export const homeLabels: Record<string, LabelEntry> = {
  ddfw: { title: '订单管理' },
  cpdq: { title: '产品大全' },
  gpzdj: { title: '指导价' },
  gpzdj_new: { title: '厂直指导价' },
  kcgl: { title: '仓储管理' },
  skfhjh: { title: '发货管理', page: 'FahuoIndex' },
  deliveryInfo: { title: '发货信息', page: 'WaybillList' },
  kuaidi: { title: '物流查询' },
  customer: { title: '客户档案' },
  customerManage: { title: '客户管理', page: 'CustomerManageList', img: 'customer' },
  afterSale: { title: '质量售后' },
  afterSaleNew: { title: '新质量售后', page: 'AfterSaleNewMenu', img: 'afterSale' },
  qvzknotic: { title: '通知公告' },
  salesNotice: { title: '销售必看', page: 'notice' },

  fundMngIndex: { title: '资金管理' },
  xjrjz: { title: '现金日记账' },
  transFile: { title: '文件传输', page: 'TransFileIndex' },
  transFileNew: { title: '文件传输', page: 'TransFileIndexNew', img: 'transFile' },
  hsyw: { title: '含税业务', page: 'taxBusiness' },
  taxArchives: { title: '含税档案', page: 'taxArchives' },
  receiptWorkflow: { title: '回单管理', page: 'receiptWorkflow' },
  salesSubsidies: { title: '销售补贴', page: 'SalesSubsidiesIndex' },
  declare: { title: '报关申请', page: 'DeclareIndex' },
  nonPurchase: { title: '非集采居间', page: 'NonCentralizedIndex' },
  cooperateCompany: { title: '合作公司', page: 'PartnerPaymentMenu' },
  exitNote: { title: '出门条', page: 'ExiteNoteIndex', img: 'receiptWorkflow' },
  takeBackGoods: { title: '暂存退货', page: 'TakeBackGoodsIndex', img: 'kcgl' },
  applyAttribute: { title: '属性申请', page: 'ApplyAttributeIndex', img: 'specialApply' },
  specialApply: { title: '特殊启动' },

  progdoor: { title: '工程门' },
  project_bid: { title: '项目合作' },
  projectReport: { title: '项目报备' },
  engBackendData: { title: '工程后台资料', page: 'ProjectBackOfficeMenu' },

  psczjy: { title: '积压处理' },
  kljysf: { title: '积压收费' },
  jycpjb: { title: '产品竞标' },
  zxkfkf: { title: '中心库房' },
  storeMngIndex: { title: '仓位管理' },
  kcbb: { title: '库存报表' },
  loadSample: { title: '无忧上样', page: 'LoadSampleIndex' },
  sampleManage: { title: '样品管理', page: 'SampleManageIndex', img: 'loadSample' },

  productIndex: { title: '产品中心' },
  azgpj: { title: '安装价格' },
  yfzdj: { title: '运费指导价' },
  fireQualify: { title: '资质匹配', page: 'fireQualifyMatch' },
  microLeaflet: { title: '微传单', page: 'MicroLeafletMenu' },
  promotionQRCode: { title: '推广二维码', page: 'promotionQRCode' },
  zsdt: { title: '招商大厅' },
  agencyInfo: { title: '代理信息公示', page: 'AgencyInfoList', img: 'cooperateCompany' },
  contractSysZhaoshang: {
    title: '招商包干',
    page: 'ContractSystemIndex',
    params: { menuType: 'zhaoshang' },
    img: 'zsdt',
  },
  contractSys: { title: '包干合作', page: 'ContractSystemIndex', img: 'project_bid' },
  zx: { title: '资讯' },
  newsDetail: { title: '企业动态' },
  huodong: { title: '活动' },
  lt: { title: '擂台' },

  visit: { title: '拜访记录' },
  risk: { title: '风险检索' },
  pyw: { title: '业务管理' },
  companyOa: { title: '公司OA' },
  fkjy: { title: '反馈建议' },
  searchAll: { title: '搜索' },
  sort_menu: { title: '模块排序' },
};
