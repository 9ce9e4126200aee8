export const routes = {
  fankui: 'FeedbackIndex',
  myfankui: 'MyFeedbackList',
  ReportIndex: 'ReportIndex',
  PostDetail: 'PostDetail',
  aboutus: 'AboutIndex',
} as const;
