export { AchievementList } from './AchievementList';
export { AgencyInfoList } from './AgencyInfoList';
