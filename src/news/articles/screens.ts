export { NewsDetail } from './NewsDetail';
export { NewsListIndex } from './NewsListIndex';
