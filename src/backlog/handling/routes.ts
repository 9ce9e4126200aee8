export const routes = {
  applicationList: 'ApplicationList',
  addApply: 'AddApply',
  addProducts: 'AddProducts',
  addedBox: 'AddedBox',
  PsczScanRecord: 'PsczScanRecord',
  applicationDetails: 'ApplicationDetails',
  applicationApproval: 'ApplicationApproval',
  addFuauditor: 'AddFuauditor',
} as const;
