export { ProjectReportApproval } from './ProjectReportApproval';
export { ProjectReportConflict } from './ProjectReportConflict';
export { ProjectReportDetail } from './ProjectReportDetail';
export { ProjectReportForm } from './ProjectReportForm';
export { ProjectReportList } from './ProjectReportList';
