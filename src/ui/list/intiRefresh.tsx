import { PullRefresh } from './PullRefresh';

/** The pull-to-refresh control that scroll views and lists take as their `refreshControl`. */
export const intiRefresh = (refreshing: boolean, onRefresh?: () => void) => (
  <PullRefresh refreshing={refreshing} onRefresh={onRefresh} />
);
