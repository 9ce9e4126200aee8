export const routes = {
  TransFileIndex: 'TransFileIndex',
  TransFileAdd: 'TransFileAdd',
  TransFileApproval: 'TransFileApproval',
  TransFileDetailNew: 'TransFileDetailNew',
  TransFileDetail: 'TransFileDetailNew',
  TransFileGoodsDetailNew: 'TransFileGoodsDetailNew',
} as const;
