export { NoticeDetail } from './NoticeDetail';
export { NoticeIndex } from './NoticeIndex';
export { SearchNotice } from './SearchNotice';
