/**
 * Pairs each route name with a name that screens.ts exports.
 */
export const routes = {
  achievements: 'AchievementList',
  AgencyInfoList: 'AgencyInfoList',
} as const;
