export const routes = {
  projectYwIndex: 'CooperationMenu',
  projectYwList: 'BidListScreen',
  projectYwDetail: 'BidDetailScreen',
  projectYwShare: 'BidShareScreen',
  projectYwInfoList: 'InfoPublicationScreen',
  projectYwNoticeDetail: 'PlatformNoticeDetail',
  fbsList: 'RatingScreen',
  fjScreDetail: 'ScoreSheet',
  fjDataList: 'InspectionLists',
  fjDetail: 'InspectionDetail',
  addEditFj: 'InspectionForm',
} as const;
