export const routes = {
  notice: 'NoticeIndex',
  noticedetail: 'NoticeDetail',
  searchNotice: 'SearchNotice',
} as const;
