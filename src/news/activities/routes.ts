/**
 * Pairs each route name with a screen that screens.ts exports.
 */
export const routes = {
  activity: 'Activity',
  activitydetail: 'ActivityDetail',
  activitylist: 'ActivityList',
} as const;
