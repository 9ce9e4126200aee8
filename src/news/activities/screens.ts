export { Activity } from './Activity';
export { ActivityDetail } from './ActivityDetail';
export { ActivityList } from './ActivityList';
