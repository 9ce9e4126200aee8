import { getfileManagerUrl } from '@/base/files/fileService';
import { settings } from '@/base/settings';
import type { FieldEvents, WorkflowUrls } from './records';

/** The calls of the workflow service, by their names in the endpoint table. */
const paths = {
  dropDown: '/api/template/getFields',
  preCheck: '/api/instance/preCheck',
  check: '/api/instance/check',
  branchCheck: '/api/instance/branchCheck',
  needToDoApp: '/api/instance/needToDoApp',
  queryPageListApp: '/api/instance/queryPageListApp',
  start: '/api/instance/start',
  saveForm: '/api/instance/saveForm',
  modifyForm: '/api/instance/modifyForm',
  getForm: '/api/instance/getForm',
  takeBack: '/api/instance/takeBack',
  transfer: '/api/instance/transfer',
  taskHistory: '/api/instance/taskHistory',
  detail: '/api/instance/detail',
  cancel: '/api/instance/cancel',
  urging: '/api/instance/urging',
  comment: '/api/instance/comment',
  statusList: '/api/instance/statusList',
  needToDo: '/api/instance/needToDo',
  needToDoCount: '/api/instance/needToDoCount',
  addressBook: '/api/comm/getDailyDeptPageList',
  sampleList: '/api/sample/pageListApp',
  taxList: '/api/tax/pageListApp',
  updateSupplementAttachment: '/api/tax/updateSupplementAttachment',
  getList: '/api/fileTransfer/pageListApp',
  getListNew: '/api/fileTransferNew/pageListApp',
  transFileChange: '/api/fileTransferNew/change',
  transFileType: '/api/fileTransfer/transferFileType',
  transFileTypeStatusList: '/api/fileTransfer/comm/stateList',
  forkliftRepairList: '/api/forkliftRepair/pageListApp',
  forkliftRepairTaskHistory: '/api/forkliftRepair/taskHistory',
  forkliftPartsList: '/api/forkliftRepair/accessoryPageListApp',
  forkliftScrapList: '/api/forkliftRepair/scrapPageListApp',
  afterSaleNewList: '/api/qualityAfterSales/doorPageListApp',
  afterSaleNewMiddleList: '/api/qualityAfterSales/middlePageListApp',
  afterSaleNewQueryOrderItems: '/api/qualityAfterSales/queryOrderItems',
  salesSubsidiesList: '/api/salesSubsidies/pageListApp',
  salesSubsidiesUpdateInnerInfo: '/api/salesSubsidies/updateInnerInfo',
  salesSubsidiesGetSysDict: '/api/common/getSysDict',
  customhouseList: '/api/customhouse/pageListApp',
  nonPurchaseList: '/api/nonPurchase/pageListApp',
  discountedList: '/api/discountScrap/pageListApp',
  tempGoodsReturnList: '/api/tempGoodsReturn/pageListApp',
  exitSlipList: '/api/exitSlip/pageListApp',
  electronicExitSlip: '/api/exitSlip/electronicExitSlip',
  allPageListApp: '/api/exitSlip/allPageListApp',
  workFlowHandler: '/api/httpHandler/exec',
  salesDiscountScrapPageList: '/api/salesDiscountScrap/pageListApp',
  salesDiscountScrapProDetail: '/api/salesDiscountScrap/productDetailApp',
};

/** Those of the service of daily sales. */
const goodsPaths = {
  goodsList: '/searchFileTransfer',
  goodsModifyList: '/modifyFileTransfer',
  goodsDetail: '/searchFileTransferDetail',
  goodsModifyDetail: '/modifyFileTransferDetail',
};

const under = (base: string, table: Record<string, string>) =>
  Object.fromEntries(Object.entries(table).map(([name, path]) => [name, base + path]));

export type WorkflowUrlTable = Record<
  keyof typeof paths | keyof typeof goodsPaths | keyof ReturnType<typeof getfileManagerUrl>,
  string
>;

/** The endpoint table of the workflow service at `base`, with the addresses of its neighbours. */
export const workflowUrls = (base: string) =>
  ({
    ...under(base, paths),
    ...under(`${settings.dailySalesUrl}/sales_daily_7011/api/quorvane/loadingList`, goodsPaths),
    ...getfileManagerUrl(),
  }) as WorkflowUrlTable;

/** Where the options of a field come from, as a form has put it into its table. */
export function addressIn(urls: WorkflowUrls = {}, fieldLabel = '') {
  const address = urls[fieldLabel];
  return typeof address === 'string' ? address : undefined;
}

/** What a field asks when something happens to it. */
export const eventsIn = (urls: WorkflowUrls, fieldLabel?: string) =>
  (urls[`${fieldLabel}event`] ?? {}) as FieldEvents;
