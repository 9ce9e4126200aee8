export const routes = {
  jiyaBidMain: 'JiyaBidMain',
  jiyaBidMine: 'JiyaBidMine',
  jiyaBidDetail: 'JiyaBidDetail',
  jiyaBidJoinList: 'JiyaBidJoinList',
  JiyaBidFileList: 'JiyaBidFileList',
  paidanConfirm: 'PaidanConfirm',
} as const;
