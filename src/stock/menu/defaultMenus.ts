import type { MenuEntry } from '@/ui/menu/MenuEntry';

export interface StockMenuEntry extends MenuEntry {
  /** Its screen gets the data of the menu as well. */
  transmitMain?: true;
}

const orange = '#FFA74A';
const green = '#2BB673';
const teal = '#15C6F1';
const pink = '#FF6FB9';

/**
 * Everything that the stock has, in the order of somebody who has not sorted it. The ids are known to the server, which
 * tells who may open what, and to the user's own order on his phone.
 */
export const defaultMenus: StockMenuEntry[] = [
  { id: 'scanInput', title: '扫码录入', icon: 'saoma' },
  { id: 'operaRecord', title: '操作记录', icon: 'caozuojilu', bgColor: orange },
  { id: 'storage', title: '库存', icon: 'kucunbaobiao', bgColor: green, pageName: 'StockListPage' },
  {
    id: 'direct',
    title: '直发验收',
    icon: 'zhifayanshou',
    bgColor: teal,
    pageName: 'AcceptListIndex',
    params: { isDirect: true },
    transmitMain: true,
  },
  {
    id: 'transfer',
    title: '调拨验收',
    icon: 'diaoboguanli',
    pageName: 'AcceptListIndex',
    transmitMain: true,
  },
  {
    id: 'balance',
    title: '结存验收',
    icon: 'receipt-of-goods',
    bgColor: orange,
    pageName: 'BalanceAcceptIndex',
    transmitMain: true,
  },
  {
    id: 'trains',
    title: '车次列表',
    icon: 'huochezhuangche',
    bgColor: green,
    pageName: 'entrucklist',
    transmitMain: true,
  },
  {
    id: 'baseStore',
    title: '基地总库',
    icon: 'kufangguanli',
    bgColor: teal,
    pageName: 'BaseStore',
    transmitMain: true,
  },
  { id: 'discount', title: '折价报废', icon: 'zhangdiefu1', pageName: 'InvoicingDiscountList' },
  {
    id: 'saleDetail',
    title: '销售明细',
    icon: 'xiaoshoutongji',
    bgColor: orange,
    pageName: 'InvoicingRecordDetail',
    params: { pageType: 'sale' },
  },
  {
    id: 'inoutDetail',
    title: '收支明细',
    icon: 'zhanghuhuzhuan',
    bgColor: green,
    pageName: 'InvoicingRecordDetail',
    params: { pageType: 'inout' },
  },
  {
    id: 'opening',
    title: '期初数据',
    icon: 'jilu',
    bgColor: teal,
    pageName: 'ScanCacheDetail',
    params: { pageType: '期初' },
  },
  { id: 'cachedGoods', title: '商品缓存明细', icon: 'box', pageName: 'ScanCacheDetail' },
  {
    id: 'baseTransfer',
    title: '基地物流调拨明细',
    icon: 'car',
    bgColor: orange,
    pageName: 'BaseTransferDetail',
    params: { pageType: '明细' },
  },
  {
    id: 'transferDifference',
    title: '物流调拨差异',
    icon: 'huowufahuo',
    bgColor: green,
    pageName: 'BaseTransferDetail',
    params: { pageType: '差异' },
  },
  {
    id: 'storageDifference',
    title: '调拨价格差异',
    icon: 'jine',
    bgColor: teal,
    pageName: 'StockListPage',
    params: { isStorage: 0 },
  },
  {
    id: 'priceDifference',
    title: '价格差异明细',
    icon: 'feiyongmingxi',
    pageName: 'InvoicingPriceDiff',
    params: { pageType: '明细' },
  },
  {
    id: 'carInfo',
    title: '车辆档案',
    icon: 'folder',
    bgColor: orange,
    pageName: 'ArchivesInfoList',
    // What its records are called: "车辆档案", "新增车辆".
    params: { pageTitle: '车辆' },
  },
  {
    id: 'roadLine',
    title: '路线档案',
    icon: 'daohang',
    bgColor: green,
    pageName: 'ArchivesInfoList',
    params: { pageTitle: '路线' },
  },
  {
    id: 'locationSummary',
    title: '仓位汇总',
    icon: 'dizhiguanli',
    bgColor: teal,
    pageName: 'StorageLocationSummary',
  },
  { id: 'locationMove', title: '仓位移库', icon: 'gongxianghezi', pageName: 'LocationMoveScan' },
  { id: 'track', title: '条码追踪', icon: 'sousuo1', bgColor: orange, pageName: 'trackscan' },
  { id: 'sortMenu', title: '模块排序', icon: 'apps', bgColor: pink },
];
