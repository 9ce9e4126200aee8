import { dailyReports } from './dailyReports.ts';
import { diary } from './diary.ts';

/** What was done on site. */
export const journal = [diary, dailyReports];
