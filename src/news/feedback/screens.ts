export { AboutIndex } from './AboutIndex';
export { FeedbackIndex } from './FeedbackIndex';
export { MyFeedbackList } from './MyFeedbackList';
export { PostDetail } from './PostDetail';
export { ReportIndex } from './ReportIndex';
