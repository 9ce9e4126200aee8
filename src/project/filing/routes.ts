export const routes = {
  projectReport: 'ProjectReportList',
  reportDetail: 'ProjectReportDetail',
  editReport: 'ProjectReportForm',
  approvalProjectReport: 'ProjectReportApproval',
  ProjectReportConflict: 'ProjectReportConflict',
} as const;
